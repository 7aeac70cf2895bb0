import type { DateObjectWithoutTime } from '@/core/time/calendarDays';

/** The controls, by the numbers that the server knows them by. */
export const inputTypeEnum = [
  'Text',
  'Textarea',
  'Checkbox',
  'Dropdown',
  'Radio',
  'DatePicker3Ddl',
  'File',
  'DatePickerNative',
] as const;

/** A form field as the park's server defines it. */
export type InputDefinition = {
  InputId: string;
  /** An index into `inputTypeEnum`. */
  Type: number;
  Label?: string;
  PlaceHolder?: string;
  Value?: string;
  IsEmail?: boolean;
  IsPassword?: boolean;
  MinLength?: number;
  MaxLength?: number;
  RegExClient?: string;
  Options?: { Title: string; Value: string; ImageUrl?: string }[];
  MinDate?: DateObjectWithoutTime | null;
  MaxDate?: DateObjectWithoutTime | null;
  DefaultDate?: DateObjectWithoutTime | null;
  RequiredErrorMessage?: string;
  MinLengthErrorMessage?: string;
  MaxLengthErrorMessage?: string;
  ErrorMessage?: string;
  RegExError?: string;
};

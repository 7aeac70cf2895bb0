import type { DateObjectWithoutTime } from '@/core/time/calendarDays';

/** The types of form fields. The index is the server's number. */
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

/** A form field as defined by the park's server. */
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

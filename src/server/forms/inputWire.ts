import type { Sent } from '@/server/records/sent';

type DateValuesWire = Sent<{ Year: number; Month: number; Day: number }>;

export type InputOptionWire = Sent<{ Title: string; Value: string; ImageUrl: string }>;

/** A form field, list "inputs". */
export type InputWire = Sent<{
  Id: string;
  InputId: string;
  /** 0 text, 1 long text, 2 checkbox, 3 dropdown, 4 radio, 5 three lists, 6 file, 7 date wheel. */
  InputType: number;
  /** May contain HTML tags and entities. */
  Label: string;
  PlaceHolder: string;
  ErrorMessage: string;
  RequiredErrorMessage: string;
  IsEmail: boolean;
  IsPassword: boolean;
  IsEanNumber: boolean;
  IsPhone: boolean;
  EmailValidationRules: unknown;
  MustBeSameAsId: string;
  MustBeSameAsErrorMessage: string;
  MaxLength: number;
  MaxLengthErrorMessage: string;
  MinLength: number;
  MinLengthErrorMessage: string;
  RegExClient: string;
  RegExError: string;
  PasswordShowLabel: string;
  PasswordHideLabel: string;
  Options: InputOptionWire[];
  MinDateValues: DateValuesWire;
  MaxDateValues: DateValuesWire;
  DefaultDateValues: DateValuesWire;
}>;

import { decodeEntities } from '@/platform/decodeEntities';
import { assembleRecords } from '@/server/cache/assembleData';
import type { InputModel } from '@/server/forms/inputSlice';
import type { InputOptionWire, InputWire } from '@/server/forms/inputWire';
import {
  day,
  flag,
  id,
  list,
  made,
  number,
  recordOf,
  text,
  toText,
} from '@/server/records/readers';

const toPlainText = (html: unknown) => decodeEntities((toText(html) ?? '').replace(/<[^>]*>/g, ''));

const readOption = recordOf<InputOptionWire>()({
  Title: text('Title', ''),
  Value: text('Value', ''),
  ImageUrl: text('ImageUrl'),
});

export const readInput = recordOf<InputWire>()({
  id: id('Id'),
  /**
   * A sign-up has a strict password and a login a plain one, but the server calls both "Password".
   */
  InputId: made(({ InputId, RegExClient }: InputWire) =>
    InputId === 'Password' && RegExClient ? 'PasswordStrict' : (InputId ?? ''),
  ),
  Type: number('InputType', 0),
  Label: { name: 'Label', read: toPlainText },
  PlaceHolder: text('PlaceHolder'),
  IsEmail: flag('IsEmail'),
  IsPassword: flag('IsPassword'),
  MinLength: number('MinLength'),
  MinLengthErrorMessage: text('MinLengthErrorMessage'),
  MaxLength: number('MaxLength'),
  MaxLengthErrorMessage: text('MaxLengthErrorMessage'),
  RegExClient: text('RegExClient'),
  RegExError: text('RegExError'),
  RequiredErrorMessage: text('RequiredErrorMessage'),
  ErrorMessage: text('ErrorMessage'),
  Options: list('Options', readOption),
  MinDate: day('MinDateValues'),
  MaxDate: day('MaxDateValues'),
  DefaultDate: day('DefaultDateValues'),
});

export type StoredInput = ReturnType<typeof readInput>;

export const assembleInputs = assembleRecords(readInput);

/** If two definitions have the same id, the later one is used. */
export const inputsToDict = (inputs: StoredInput[]): InputModel =>
  Object.fromEntries(inputs.map((input) => [input.InputId, input]));

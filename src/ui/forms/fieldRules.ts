import type { FieldValues, Path, RegisterOptions } from 'react-hook-form';

import type { InputDefinition } from '@/server/forms/inputDefinition';

/** The kinds of fields, by the numbers that the server knows them by; the others are not drawn. */
export const inputKinds: Partial<Record<number, 'Text' | 'Dropdown' | 'DatePickerNative'>> = {
  0: 'Text',
  3: 'Dropdown',
  7: 'DatePickerNative',
};

/** A password with a pattern comes as "PasswordStrict" and is "Password" in the form. */
export const toFieldName = <Values extends FieldValues>(inputId: string) =>
  inputId.replace('Strict', '') as Path<Values>;

const local = "[a-z0-9!#$%&'*+/=?^_{|}~`-]+";
const label = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
/** Some part of the text has to look like an e-mail; the park's server decides about the whole. */
const email = new RegExp(`${local}(?:\\.${local})*@(?:${label}\\.)+${label}`, 'i');

function clientPattern(text: string | undefined) {
  if (!text) return undefined;
  try {
    return new RegExp(text);
  } catch {
    // A pattern that cannot be read must not lock anybody out.
    return undefined;
  }
}

/** The rules of a field. They carry no messages: `InputError` finds those by the name of the rule. */
export const toRules = <Values extends FieldValues>(
  input: InputDefinition,
  requiredFields: readonly string[],
): RegisterOptions<Values, Path<Values>> => ({
  required: requiredFields.includes(toFieldName(input.InputId)),
  minLength: input.MinLength || undefined,
  maxLength: input.MaxLength || undefined,
  pattern: input.IsEmail ? email : clientPattern(input.RegExClient),
});

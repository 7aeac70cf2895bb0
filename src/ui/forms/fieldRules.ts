import type { FieldValues, Path, RegisterOptions } from 'react-hook-form';

import type { InputDefinition } from '@/server/forms/inputDefinition';

/** The kinds of fields that the app draws, by their numbers on the server. */
export const inputKinds: Partial<Record<number, 'Text' | 'Dropdown' | 'DatePickerNative'>> = {
  0: 'Text',
  3: 'Dropdown',
  7: 'DatePickerNative',
};

/** A password with a pattern comes as "PasswordStrict" and is called "Password" in the form. */
export const toFieldName = <Values extends FieldValues>(inputId: string) =>
  inputId.replace('Strict', '') as Path<Values>;

const local = "[a-z0-9!#$%&'*+/=?^_{|}~`-]+";
/** The names of sites may have letters of any language, as in "müller.de". */
const letter = 'a-z0-9\\u00a1-\\uffff';
const label = `[${letter}](?:[${letter}-]*[${letter}])?`;
/**
 * Only checks that the text contains something like an e-mail address; the server does the full
 * check.
 */
const email = new RegExp(`${local}(?:\\.${local})*@(?:${label}\\.)+${label}`, 'i');

function clientPattern(text: string | undefined) {
  if (!text) return undefined;
  try {
    return new RegExp(text);
  } catch {
    // The server sent an invalid pattern. Without a rule the user can still submit the form.
    return undefined;
  }
}

/**
 * The rules of a field, without messages: `InputError` finds the message by the name of the rule.
 */
export const toRules = <Values extends FieldValues>(
  input: InputDefinition,
  requiredFields: readonly string[],
): RegisterOptions<Values, Path<Values>> => {
  const required = requiredFields.includes(toFieldName(input.InputId));
  return {
    required,
    // A name of spaces is none, but a password may consist of them.
    validate: {
      required: (value: unknown) =>
        !required || input.IsPassword || typeof value !== 'string' || value.trim() !== '',
    },
    minLength: input.MinLength || undefined,
    maxLength: input.MaxLength || undefined,
    pattern: input.IsEmail ? email : clientPattern(input.RegExClient),
  };
};

import type { FieldError } from 'react-hook-form';

import type { InputModel } from '@/server/forms/inputSlice';

/**
 * What a broken rule says to the visitor. A new password is known as "Password" in the form, and has
 * its length and pattern, with their messages, in the definition "PasswordStrict".
 */
export function fieldMessage(
  field: string,
  error: Pick<FieldError, 'type' | 'message'> | undefined,
  inputModel: InputModel,
): string {
  if (!error) return '';
  const own = inputModel[field];
  const strict = field === 'Password' ? inputModel['PasswordStrict'] : undefined;
  const messages: Record<string, string | undefined> = {
    required: own?.RequiredErrorMessage,
    minLength: (strict ?? own)?.MinLengthErrorMessage,
    maxLength: own?.MaxLengthErrorMessage,
  };
  const message =
    error.type in messages ? messages[error.type] : strict ? strict.RegExError : own?.ErrorMessage;
  return message || error.message || '';
}

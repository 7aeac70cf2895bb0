import type { FieldError } from 'react-hook-form';

import type { InputModel } from '@/server/forms/inputSlice';

/**
 * The message for a broken rule. A new password is called "Password" in the form, but its length,
 * its pattern and their messages are in the definition "PasswordStrict".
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

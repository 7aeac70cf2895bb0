import type { FieldError } from 'react-hook-form';

import type { InputModel } from '@/server/forms/inputSlice';

/**
 * The message for a broken rule. A new password is called "Password" in the form, but its length,
 * its pattern and their messages are in the definition "PasswordStrict". The park does not fill in
 * every message, so another one may have to do.
 */
export function fieldMessage(
  field: string,
  error: Pick<FieldError, 'type' | 'message'> | undefined,
  inputModel: InputModel,
): string {
  if (!error) return '';
  const definition = inputModel[field];
  const strict = field === 'Password' ? inputModel['PasswordStrict'] : undefined;
  const messages: Record<string, string | undefined> = {
    required: definition?.RequiredErrorMessage,
    minLength: (strict ?? definition)?.MinLengthErrorMessage,
    maxLength: definition?.MaxLengthErrorMessage,
  };
  const { ErrorMessage, RegExError } = { ...(strict ?? definition) };
  const general = strict ? [RegExError, ErrorMessage] : [ErrorMessage, RegExError];
  return [messages[error.type], ...general, error.message].find(Boolean) ?? '';
}

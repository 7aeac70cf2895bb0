import { memo } from 'react';
import {
  useController,
  type Control,
  type FieldValues,
  type Path,
  type RegisterOptions,
} from 'react-hook-form';
import type { BlurEvent, FocusEvent, TextInputProps } from 'react-native';

import type { InputDefinition } from '@/server/forms/inputDefinition';

import { inputKinds, toFieldName, toRules } from './fieldRules';
import type { InputTheme } from './inputThemes';
import { getDefaultBirthday, UIDatePickerNative } from './UIDatePickerNative';
import { UIInput } from './UIInput';
import { UIPasswordInput } from './UIPasswordInput';
import { UISelect } from './UISelect';

export type ControlledInputProps<Values extends FieldValues> = Pick<
  TextInputProps,
  'autoComplete' | 'autoFocus' | 'keyboardType' | 'textContentType' | 'onSubmitEditing'
> & {
  control: Control<Values>;
  inputModel: InputDefinition;
  /** Form names of the required fields. */
  requiredFields: readonly string[];
  theme?: InputTheme;
  blocked?: boolean;
  /** Closes the list after a choice. */
  navigateOnChange?: boolean;
  /** Called with the definition's id: "PasswordStrict" for a password with a pattern. */
  onFocus?: (inputId: string, event: FocusEvent) => void;
  onBlur?: (event: BlurEvent) => void;
  validate?: RegisterOptions<Values, Path<Values>>['validate'];
};

function ControlledInputField<Values extends FieldValues>({
  control,
  inputModel: input,
  requiredFields,
  autoComplete,
  autoFocus,
  keyboardType,
  textContentType,
  theme,
  blocked = false,
  navigateOnChange = false,
  onFocus,
  onBlur,
  onSubmitEditing,
  validate,
}: ControlledInputProps<Values>) {
  const { field, fieldState } = useController({
    control,
    name: toFieldName<Values>(input.InputId),
    rules: { ...toRules<Values>(input, requiredFields), ...(validate && { validate }) },
  });
  const error = Boolean(fieldState.error?.type);
  const textField = {
    ref: field.ref,
    blocked,
    error,
    theme,
    label: input.Label,
    placeHolder: input.PlaceHolder,
    value: field.value || '',
    onChange: field.onChange,
    onFocus: (event: FocusEvent) => onFocus?.(input.InputId, event),
    onBlur: (event: BlurEvent) => {
      onBlur?.(event);
      field.onBlur();
    },
    onSubmitEditing,
  };
  switch (inputKinds[input.Type]) {
    case 'Text':
      return input.IsPassword ? (
        <UIPasswordInput
          {...textField}
          autoComplete={
            autoComplete ?? (input.InputId === 'Password' ? 'current-password' : 'new-password')
          }
        />
      ) : (
        <UIInput
          {...textField}
          type={input.IsEmail ? 'email' : 'text'}
          autoFocus={autoFocus}
          autoCompleteType={autoComplete}
          keyboardType={keyboardType}
          textContentType={textContentType}
        />
      );
    case 'DatePickerNative':
      return (
        <UIDatePickerNative
          error={error}
          label={input.Label}
          // Only shown: the form stays empty until the user turns the wheel.
          value={field.value || getDefaultBirthday()}
          onChange={field.onChange}
        />
      );
    case 'Dropdown':
      return (
        <UISelect
          headerTitle={input.Label}
          label={input.PlaceHolder}
          options={input.Options ?? []}
          value={field.value}
          theme={theme}
          navigateOnChange={navigateOnChange}
          onChange={field.onChange}
        />
      );
    default:
      return null;
  }
}

/** A form field that is built from its definition on the park's server. */
export const ControlledInput = memo(ControlledInputField) as typeof ControlledInputField;

import type { ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import type { TextInputProps } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useFocusedField } from '@/ui/forms/useFocusedField';
import { useSubmit } from '@/ui/forms/useSubmit';

import { EditorFrame } from './EditorFrame';

type Props<Field extends string> = Pick<TextInputProps, 'keyboardType' | 'textContentType'> & {
  titleId: TextId;
  /** Initial values of the fields, in the order shown. */
  startValues: Record<Field, string>;
  fields?: readonly Field[];
  requiredFields?: readonly Field[];
  /** Shown between the fields and the button. */
  children?: ReactNode;
  footer?: ReactNode;
  onSave: (values: Record<Field, string>) => unknown;
};

/** An editor with fields from the server's form. The input stays until it is saved. */
export function EditorForm<Field extends string>({
  titleId,
  startValues,
  fields = Object.keys(startValues) as Field[],
  requiredFields = fields,
  children,
  footer,
  onSave,
  ...textField
}: Props<Field>) {
  const inputModel = useAppSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm<Record<string, string>>({
    mode: 'onChange',
    // An editor may stay open for days: fields that the user has not changed follow the account.
    values: startValues,
    resetOptions: { keepDirtyValues: true },
  });
  const [focus, focusHandlers] = useFocusedField();
  const save = useSubmit(handleSubmit((values) => onSave(values as Record<Field, string>)));
  return (
    <EditorFrame
      titleId={titleId}
      footer={footer}
      overlay={<InputError control={control} focus={focus} inputModel={inputModel} />}
      onSave={save}
    >
      <FormFields
        navigateOnChange
        control={control}
        inputModel={inputModel}
        fields={fields}
        requiredFields={requiredFields}
        onSubmit={save}
        {...textField}
        {...focusHandlers}
      />
      {children}
    </EditorFrame>
  );
}

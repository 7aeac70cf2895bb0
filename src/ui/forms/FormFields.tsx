import type { FieldValues } from 'react-hook-form';

import type { InputModel } from '@/server/forms/inputSlice';

import { ControlledInput, type ControlledInputProps } from './ControlledInput';

type Hints = Pick<ControlledInputProps<FieldValues>, 'keyboardType' | 'textContentType'>;

type Props<Values extends FieldValues> = Omit<ControlledInputProps<Values>, 'inputModel'> & {
  /** The ids of the fields' definitions, in the order of the form. */
  fields: readonly string[];
  inputModel: InputModel;
  /** Keyboard and autofill settings of single fields. */
  hints?: Partial<Record<string, Hints>>;
};

/** The fields of a form. Fields without a definition from the park are left out. */
export const FormFields = <Values extends FieldValues>({
  fields,
  inputModel,
  hints,
  ...shared
}: Props<Values>) =>
  fields.map((field) => {
    const input = inputModel[field];
    return (
      input && <ControlledInput key={field} inputModel={input} {...shared} {...hints?.[field]} />
    );
  });

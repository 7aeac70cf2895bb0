import { useEffect } from 'react';
import { useController, type FieldValues } from 'react-hook-form';

import { useAppDispatch } from '@/core/store/hooks';
import { submitByKey } from '@/platform/keyControls';
import { reloadActions } from '@/server/cache/reloadActions';
import type { InputModel } from '@/server/forms/inputSlice';
import { TextPlain } from '@/ui/text/TextPlain';

import { ControlledInput, type ControlledInputProps } from './ControlledInput';
import { toFieldName } from './fieldRules';

type Hints = Pick<
  ControlledInputProps<FieldValues>,
  'autoComplete' | 'keyboardType' | 'textContentType'
>;

type Props<Values extends FieldValues> = Omit<
  ControlledInputProps<Values>,
  'inputModel' | 'onSubmitEditing'
> & {
  /** The ids of the fields' definitions, in the order of the form. */
  fields: readonly string[];
  inputModel: InputModel;
  /** Keyboard and autofill settings of single fields. */
  hints?: Partial<Record<string, Hints>>;
  /** Called by the Enter key in a browser, on touch screens only in the last field. */
  onSubmit?: () => unknown;
};

/**
 * The fields of a form. Fields without a definition from the park are left out. If there is none at
 * all, or a required one is missing, the definitions are loaded again.
 */
export function FormFields<Values extends FieldValues>({
  fields,
  inputModel,
  hints,
  onSubmit,
  ...shared
}: Props<Values>) {
  const dispatch = useAppDispatch();
  const missing = fields.filter((field) => !inputModel[field]);
  const isIncomplete =
    missing.length === fields.length ||
    missing.some((field) => shared.requiredFields.includes(toFieldName(field)));
  useEffect(() => {
    if (isIncomplete) dispatch(reloadActions.reloadForms());
  }, [dispatch, isIncomplete]);

  return fields.map((field) => {
    const input = inputModel[field];
    const byKey = onSubmit && submitByKey(onSubmit, field === fields.at(-1));
    return input ? (
      <ControlledInput key={field} inputModel={input} {...byKey} {...shared} {...hints?.[field]} />
    ) : (
      <MissingField key={field} id={field} {...shared} />
    );
  });
}

/**
 * Keeps the form from being sent without a required field that cannot be shown yet, and says so when
 * the user tries.
 */
function MissingField<Values extends FieldValues>({
  id,
  control,
  requiredFields,
}: { id: string } & Pick<Props<Values>, 'control' | 'requiredFields'>) {
  const name = toFieldName<Values>(id);
  const rules = { required: requiredFields.includes(name) };
  const { fieldState } = useController({ control, name, rules });
  return fieldState.error ? <TextPlain center textId="ErrorTextGeneric" /> : null;
}

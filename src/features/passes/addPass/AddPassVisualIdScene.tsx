import { useEffect } from 'react';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';

import { AddPassForm } from './AddPassForm';
import { addPassResetFlow } from './addPassSlice';

const fields = ['VisualId', 'FirstName'] as const;
const requiredFields = ['VisualId'] as const;

/** Adds a card by its printed number. */
export function AddPassVisualIdScene() {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(addPassResetFlow(false)), [dispatch]);
  const { inputModel, defaultValues } = useEqualSelector((state) =>
    inputSelector.inputModelWithDefaultValues(state, fields),
  );
  return (
    <AddPassForm
      texts="AddPassVisualIdFirstName"
      inputModel={inputModel}
      startValues={defaultValues}
      fields={fields}
      requiredFields={requiredFields}
    />
  );
}

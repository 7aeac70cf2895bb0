import { useEqualSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';

import { AddPassForm } from './AddPassForm';

const fields = ['FirstName', 'VisualId'] as const;
const shown = ['FirstName'] as const;

/** Adds the card whose number was scanned. */
export function AddPassFirstNameScene() {
  const { inputModel, defaultValues } = useEqualSelector((state) =>
    inputSelector.inputModelWithDefaultValuesVisualId(state, fields),
  );
  return (
    <AddPassForm
      texts="AddPassFirstName"
      inputModel={inputModel}
      startValues={defaultValues}
      fields={shown}
    />
  );
}

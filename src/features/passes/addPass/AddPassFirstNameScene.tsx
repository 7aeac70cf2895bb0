import { useEqualSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';

import { AddPassForm } from './AddPassForm';

const fields = ['FirstName', 'VisualId'] as const;
const visibleFields = ['FirstName'] as const;

/** Asks for the first name on the scanned card, then adds the card. */
export function AddPassFirstNameScene() {
  const { inputModel, defaultValues } = useEqualSelector((state) =>
    inputSelector.inputModelWithDefaultValuesVisualId(state, fields),
  );
  return (
    <AddPassForm
      texts="AddPassFirstName"
      inputModel={inputModel}
      startValues={defaultValues}
      fields={visibleFields}
    />
  );
}

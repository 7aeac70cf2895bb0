import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { addPurchaseLastNameRequest } from './buyerActions';
import { BuyerNameForm } from './BuyerNameForm';

export function PurchaseLastNameScene() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(purchaseSelectors.lastName);
  const firstName = useAppSelector(purchaseSelectors.firstName);
  const lastUsed = useStored(persistentStorage.purchaseLastName);
  // The stored names may belong to another buyer, if this one's first name is known from the account.
  const isSameBuyer = useStored(persistentStorage.purchaseFirstName) === firstName;
  return (
    <BuyerNameForm
      field="LastName"
      titleId="MitVeloraChoosePrimaryContactLastNameLabel"
      startValue={known || (isSameBuyer ? lastUsed : '')}
      onAnswer={(values) => dispatch(addPurchaseLastNameRequest(values))}
    />
  );
}

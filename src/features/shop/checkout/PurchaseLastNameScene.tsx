import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { addPurchaseLastNameRequest } from './buyerActions';
import { BuyerNameForm } from './BuyerNameForm';

export function PurchaseLastNameScene() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(purchaseSelectors.lastName);
  const lastUsed = useStored(persistentStorage.purchaseLastName);
  return (
    <BuyerNameForm
      field="LastName"
      titleId="MitVeloraChoosePrimaryContactLastNameLabel"
      startValue={known || lastUsed}
      onAnswer={(values) => dispatch(addPurchaseLastNameRequest(values))}
    />
  );
}

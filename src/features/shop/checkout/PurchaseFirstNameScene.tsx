import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { addPurchaseFirstNameRequest } from './buyerActions';
import { BuyerNameForm } from './BuyerNameForm';

export function PurchaseFirstNameScene() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(purchaseSelectors.firstName);
  const lastUsed = useStored(persistentStorage.purchaseFirstName);
  return (
    <BuyerNameForm
      field="FirstName"
      titleId="MitVeloraChoosePrimaryContactFirstNameLabel"
      startValue={known || lastUsed}
      onAnswer={(values) => dispatch(addPurchaseFirstNameRequest(values))}
    />
  );
}

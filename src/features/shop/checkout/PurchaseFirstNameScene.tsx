import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { addPurchaseFirstNameRequest } from './buyerActions';
import { BuyerNameForm } from './BuyerNameForm';

export function PurchaseFirstNameScene() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(purchaseSelectors.firstName);
  return (
    <BuyerNameForm
      field="FirstName"
      titleId="MitVeloraChoosePrimaryContactFirstNameLabel"
      startValue={known || persistentStorage.purchaseFirstName.get()}
      onAnswer={(values) => dispatch(addPurchaseFirstNameRequest(values))}
    />
  );
}

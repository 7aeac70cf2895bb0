import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { addPurchaseLastNameRequest } from './buyerActions';
import { BuyerNameForm } from './BuyerNameForm';

export function PurchaseLastNameScene() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(purchaseSelectors.lastName);
  return (
    <BuyerNameForm
      field="LastName"
      titleId="MitVeloraChoosePrimaryContactLastNameLabel"
      startValue={known || persistentStorage.purchaseLastName.get()}
      onAnswer={(values) => dispatch(addPurchaseLastNameRequest(values))}
    />
  );
}

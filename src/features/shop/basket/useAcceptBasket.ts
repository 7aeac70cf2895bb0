import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { upgradeProducts } from '@/engagement/tracking/commerceTexts';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { trackingSelector } from '@/engagement/tracking/trackingSlice';
import {
  continuePurchaseFlowRequest,
  startPurchaseFlowRequest,
} from '@/features/shop/checkout/purchaseFlowActions';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { trackBeginCheckoutRequest } from '@/features/shop/tracking/trackingActions';

import { basketLines } from './basketLines';

/** Continues to the payment. The purchase of a ride photo has already started at this point. */
export function useAcceptBasket() {
  const dispatch = useAppDispatch();
  const lines = useAppSelector(basketLines);
  const context = useAppSelector(purchaseSelectors.purchaseContext);
  const upgradeType = useAppSelector(trackingSelector.getTrackingUpgradeType);
  return () => {
    dispatch(trackBeginCheckoutRequest(false));
    if (context === PURCHASE_FLOW_CONTEXT.RIDE_PHOTO) {
      dispatch(continuePurchaseFlowRequest());
      return;
    }
    if (upgradeType) {
      const products = lines.map((line) => ({ ...line, price: line.unitPrice }));
      trackingServices.trackTourpassUpgradeInitiateCheckout(
        upgradeProducts(products),
        upgradeType,
        'Upsale',
      );
    }
    dispatch(startPurchaseFlowRequest());
  };
}

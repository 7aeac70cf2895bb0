import { useEffect, useState } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import {
  PaymentMethod,
  PURCHASE_FLOW_CONTEXT,
  type PurchaseContext,
} from '@/features/shop/purchase/purchaseContexts';
import {
  purchaseSelectors,
  setPaymentUrl,
  setPurchasePaymentMethod,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { paymentApp } from '@/platform/paymentApp';

import { quickPurchaseRequest, startPaymentRequest } from './paymentActions';

const { MEMBERSHIP, UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;
const subscriptions: PurchaseContext[] = [MEMBERSHIP, UPGRADE_CARD, UPGRADE_KVR_CARD];

const useIsSubscription = () =>
  subscriptions.includes(useAppSelector(purchaseSelectors.purchaseContext));

/** Whether to offer the payment app. It must be installed, except for subscription agreements. */
export function useMobilePayOffered() {
  const isSubscription = useIsSubscription();
  const allowsPayment = useAppSelector(settingsSelector.getAllowMobilePay);
  const allowsAgreement = useAppSelector(settingsSelector.getAllowMobilePaySubscription);
  const [isInstalled, setIsInstalled] = useState(false);
  useEffect(() => {
    void paymentApp.isInstalled().then(setIsInstalled);
  }, []);
  return Boolean(isSubscription ? allowsAgreement : allowsPayment && isInstalled);
}

/** The functions that start a payment with each payment method. */
export function usePaymentChoices() {
  const dispatch = useAppDispatch();
  const isSubscription = useIsSubscription();

  const payOnPage = (
    method: typeof PaymentMethod.CreditCard | typeof PaymentMethod.MobilePaySubscription,
    cardId?: string,
  ) => {
    // Otherwise the page of an earlier payment would open.
    dispatch(setPaymentUrl(''));
    dispatch(appLinkRequest(shopScenes.getAppShopPayingWebviewScene()));
    dispatch(setPurchasePaymentMethod(method));
    dispatch(startPaymentRequest(method, cardId));
  };
  return {
    payInApp: () => {
      if (isSubscription) {
        payOnPage(PaymentMethod.MobilePaySubscription);
        return;
      }
      dispatch(setPurchasePaymentMethod(PaymentMethod.MobilePayAppPayments));
      dispatch(startPaymentRequest(PaymentMethod.MobilePayAppPayments));
    },
    payWithNewCard: () => payOnPage(PaymentMethod.CreditCard),
    payWithCardOnPage: (cardId: string) => payOnPage(PaymentMethod.CreditCard, cardId),
    payAtOnce: (cardId: string, onError: () => void) => {
      dispatch(setPurchasePaymentMethod(PaymentMethod.SavedCreditCard));
      dispatch(quickPurchaseRequest(onError, cardId));
      firebaseLogEvent('payment_method_selected', { paymentMethod: PaymentMethod.SavedCreditCard });
    },
  };
}

/*
 * Connects the shared payment sheet to the season card payments: each choice becomes an action
 * that a saga carries out. The card being paid for is not passed along; it is the `visualId` in
 * the payment slice, which must be set before the sheet opens.
 */
import { settingsSelector } from '@/core/config/settingsSlice';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { PaymentSheet } from '@/features/shop/payment/PaymentSheet';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { setPaymentUrl, setPurchasePaymentMethod } from '@/features/shop/purchase/purchaseSlice';

import {
  membershipUseExistingCreditCardRequest,
  startAddMobilePaySubscriptionRequest,
  startAddNewCreditCardRequest,
} from './membershipPaymentActions';
import { membershipPaymentSelectors } from './membershipPaymentSlice';

/** Whether the season card can be paid by an agreement with MobilePay. */
const useAgreementOffered = () => {
  const isAllowed = useAppSelector(settingsSelector.getAllowMobilePaySubscription);
  const visualId = useAppSelector(membershipPaymentSelectors.visualId);
  const passes = useAppSelector(mitVeloraSelector.passes) ?? [];
  // The setting alone is not enough: the profile must hold the chosen card and allow the agreement
  // for it. While the passes are not loaded, MobilePay is not offered.
  const pass = passes.find((one) => one.visualId === visualId);
  return Boolean(isAllowed && pass?.details.canHaveMobilePaySubscription);
};

/** The sheet in which a member chooses how to pay for an existing season card. */
export function SeasonCardPayment() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const cards = useAppSelector(membershipPaymentSelectors.cards) ?? [];
  return (
    <PaymentSheet
      cards={cards.map((card) => ({ ...card, canQuickPurchase: true }))}
      hasMobilePay={useAgreementOffered()}
      swipeLabel={getText('PaymentQuickAddNewSubscriptionCardText')}
      choices={{
        payInApp: () => dispatch(startAddMobilePaySubscriptionRequest()),
        payWithNewCard: () => {
          // Otherwise the page of an earlier payment would open.
          dispatch(setPaymentUrl(''));
          // Set before the start action, and set again by the saga once the server has answered.
          dispatch(setPurchasePaymentMethod(PaymentMethod.CreditCard));
          dispatch(startAddNewCreditCardRequest());
        },
        // The sheet gives the card first, the action creator takes `onError` first.
        payAtOnce: (cardId, onError) =>
          dispatch(membershipUseExistingCreditCardRequest(onError, cardId)),
      }}
    />
  );
}

/*
 * Shows the payment sheet for a season card that already exists and turns each choice on it into
 * an action. The sagas of this folder answer those actions, talk to the server and open the
 * payment page where one is needed.
 */
import { settingsSelector } from '@/core/config/settingsSlice';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { PaymentSheet } from '@/features/shop/payment/PaymentSheet';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { setPaymentUrl, setPurchasePaymentMethod } from '@/features/shop/purchase/purchaseSlice';

import {
  membershipUseExistingCreditCardRequest,
  startAddMobilePaySubscriptionRequest,
  startAddNewCreditCardRequest,
} from './membershipPaymentActions';
import { membershipPaymentSelectors } from './membershipPaymentSlice';

/** Whether an agreement can pay for the season card at hand. */
const useAgreementOffered = () => {
  const isAllowed = useAppSelector(settingsSelector.getAllowMobilePaySubscription);
  const visualId = useAppSelector(membershipPaymentSelectors.visualId);
  const passes = useAppSelector(mitVeloraSelector.passes) ?? [];
  const pass = passes.find((one) => one.visualId === visualId);
  // The setting and the pass must both allow it; a pass that is not found, or passes not yet
  // loaded, offer no agreement.
  return Boolean(isAllowed && pass?.details.canHaveMobilePaySubscription);
};

/** How a season card that is there already is to be paid from now on. */
export function SeasonCardPayment() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const cards = useAppSelector(membershipPaymentSelectors.cards) ?? [];
  // Every saved card is marked for quick purchase, expired ones included. The agreement hook runs
  // while this is built, so it must stay outside any condition.
  return (
    <PaymentSheet
      cards={cards.map((card) => ({ ...card, canQuickPurchase: true }))}
      hasMobilePay={useAgreementOffered()}
      swipeLabel={getText('PaymentQuickAddNewSubscriptionCardText')}
      choices={{
        payInApp: () => dispatch(startAddMobilePaySubscriptionRequest()),
        payWithNewCard: () => {
          // The page of an earlier payment must not open.
          dispatch(setPaymentUrl(''));
          dispatch(setPurchasePaymentMethod(PaymentMethod.CreditCard));
          dispatch(startAddNewCreditCardRequest());
        },
        // The card's id becomes the payment id of the request, and the saga calls onError if the
        // change does not succeed.
        payAtOnce: (cardId, onError) =>
          dispatch(membershipUseExistingCreditCardRequest(onError, cardId)),
      }}
    />
  );
}

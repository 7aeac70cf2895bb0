import { mobilePay } from '../shop/savedCards';

import { changePass } from './changePass';
import type { Member } from './members';
import { renewal, subscription } from './seasonCards';

/** The number of the action that a card recommends after a failed payment. */
const RENEW_PAYMENT = 1;

/**
 * Sets how a season card is paid. Without a payment card, the member has an agreement with the payment
 * app. The card then renews itself, unless the member has cancelled it and only pays what is still due.
 */
export function setPayment(
  member: Member,
  visualId: string,
  now: number,
  paymentCardId = mobilePay.Id,
) {
  changePass(member, visualId, (pass) => {
    const details = pass.MembershipDetails;
    const started = details?.UserIsSubscriber ? undefined : subscription(now, now);
    const staysCancelled = details?.CanResubscribe === true && !pass.IsCancelled;
    return {
      ...pass,
      ...started,
      IsCancelled: false,
      PaymentMethodId: paymentCardId,
      MembershipDetails: {
        ...details,
        ...started?.MembershipDetails,
        ...renewal(!staysCancelled),
        RecommendedActionSale: 0,
        RecommendedActionFunctional: details?.RecommendedActionFunctional?.filter(
          (action) => action !== RENEW_PAYMENT,
        ),
        PaymentIsMobilePay: paymentCardId === mobilePay.Id,
      },
    };
  });
}

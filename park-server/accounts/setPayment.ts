import type { Park } from '../createPark';

import { changePass } from './changePass';
import type { Member } from './members';
import { mobilePay, renewal, subscription } from './seasonCards';

/** The number of the action that a card recommends after a failed payment. */
const RENEW_PAYMENT = 1;

/**
 * Sets how a season card is paid, and that it renews itself. Without a payment card, the member has
 * an agreement with the payment app.
 */
export function setPayment(
  { savedCards }: Pick<Park, 'savedCards'>,
  member: Member,
  visualId: string,
  paymentCardId = mobilePay.Id,
) {
  changePass(member, visualId, (pass) => {
    const details = pass.MembershipDetails;
    const started = details?.UserIsSubscriber ? undefined : subscription(Date.now());
    return {
      ...pass,
      ...started,
      IsCancelled: false,
      PaymentMethodId: paymentCardId,
      MembershipDetails: {
        ...details,
        ...started?.MembershipDetails,
        ...renewal(true),
        RecommendedActionSale: 0,
        RecommendedActionFunctional: details?.RecommendedActionFunctional?.filter(
          (action) => action !== RENEW_PAYMENT,
        ),
        PaymentIsMobilePay: paymentCardId === mobilePay.Id,
      },
    };
  });
  const saved = savedCards.of(member);
  const PaymentMethods = saved.map((card) => ({
    ...card,
    MaskedPanWithType: `${card.TypeName} ${card.MaskedPan}`,
  }));
  member.profile = { ...member.profile, PaymentMethods: [...PaymentMethods, mobilePay] };
}

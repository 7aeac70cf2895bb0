import { call, put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { restartMembershipShop } from '@/features/seasonCards/basket/restartMembershipShop';
import { acceptsNewsletters } from '@/features/shop/openPayments/acceptsNewsletters';
import { askAsBuyer, buyerEmail } from '@/features/shop/purchase/askAsBuyer';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors, setCreditCards } from '@/features/shop/purchase/purchaseSlice';
import { isWithoutLogin } from '@/server/requests/serverRequests';

import { askForBuyerAgain } from './askForBuyer';
import type { DeliveryInformationWire, DeliveryReplyWire } from './checkoutWire';

/** The buyer's details. Names that this purchase has not asked for are taken from the account. */
function readBuyer(state: AppState): DeliveryInformationWire['Form'] {
  const member = mitVeloraSelector.isLoggedIn(state) && mitVeloraSelector.primaryContact(state);
  const { firstName, lastName } = member || {};
  const email = buyerEmail(state);
  return {
    Email: email ?? '',
    FirstName: purchaseSelectors.firstName(state) || firstName || '',
    LastName: purchaseSelectors.lastName(state) || lastName || '',
    EmailPermission: acceptsNewsletters(state),
  };
}

/** Sends the buyer's details and receives the saved payment cards. Returns whether that worked. */
export function* setOrderInfo() {
  const before = yield* appSelect((state) => state);
  const Form = readBuyer(before);
  const answer = yield* askAsBuyer<DeliveryReplyWire>(
    '/AppShop/AppShopCheckout/PostDeliveryInformationApp',
    { Form },
  );
  if (answer.ok) {
    yield* put(setCreditCards(assembleCreditCards(answer.data?.CreditCards)));
    if (Form.EmailPermission) trackingServices.trackNewsletterSubscribe();
    return true;
  }
  if (isWithoutLogin(answer)) yield* call(askForBuyerAgain, before);
  else if (
    answer.why === 'refused' &&
    purchaseSelectors.purchaseContext(before) === PURCHASE_FLOW_CONTEXT.MEMBERSHIP
  ) {
    yield* call(restartMembershipShop);
  }
  return false;
}

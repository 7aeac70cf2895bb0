import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { setMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import { membershipPaymentBasketIdSet } from '@/features/membership/payment/membershipPaymentSlice';
import { loadMembershipBasket } from '@/features/membership/shop/loadMembershipBasket';
import { setUpgradeBasket } from '@/features/membership/upgrade/upgradeBasketSlice';
import { setBasket } from '@/features/shop/basket/basketSlice';
import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import { updateReduxBasket } from '@/features/shop/basket/updateReduxBasket';
import { basketIdFor } from '@/features/shop/purchase/purchaseBasket';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext, setPurchaseEmail } from '@/features/shop/purchase/purchaseSlice';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import type { OpenPayment } from './openPayment';

// A basket that is paid may no longer be there to be read; its order is known by its id.

function* restoreTickets(id: string) {
  yield* put(setBasket({ id }));
  const reply = yield* handleControllerRequest<BasketReplyWire>(
    '/appshop/appshopbasket/getbasketbyid',
    'post',
    { BasketId: id },
    { silentErrors: true },
  );
  yield* call(updateReduxBasket, reply);
}

function* restoreSeasonCards(id: string) {
  yield* put(setMembershipBasket({ id }));
  yield* call(loadMembershipBasket, id, { silentErrors: true });
}

function* restoreCardPayment(id: string) {
  yield* put(membershipPaymentBasketIdSet(id));
}

function* restoreUpgrade(EncryptedId: string) {
  yield* put(setUpgradeBasket({ EncryptedId, Entries: [] }));
}

/** All other purchases have the basket of tickets. */
const restorers: Partial<Record<PurchaseContext, (basketId: string) => Generator>> = {
  MEMBERSHIP: restoreSeasonCards,
  ADD_CARD: restoreCardPayment,
  UPGRADE_CARD: restoreUpgrade,
  UPGRADE_KVR_CARD: restoreUpgrade,
};

/** Brings back what the app knew of a purchase before the phone ended it. */
export function* restorePurchase(payment: OpenPayment) {
  const { basketId, purchaseContext, email, emailIsLoggedInProfile } = payment;
  if (!basketId || (yield* appSelect(basketIdFor(purchaseContext))) === basketId) return;
  yield* put(setPurchaseContext(purchaseContext));
  yield* put(setPurchaseEmail({ email, emailIsLoggedInProfile }));
  yield* call(restorers[purchaseContext] ?? restoreTickets, basketId);
}

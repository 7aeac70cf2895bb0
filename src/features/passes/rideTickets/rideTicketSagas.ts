import { call, put, spawn } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeEvery, takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { dispatchToStore } from '@/core/store/storeAccess';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { Contact } from '@/features/account/profile/assembleProfile';
import { assembleBasket } from '@/features/shop/basket/assembleBasket';
import { basketSelectors, resetBasket, setBasket } from '@/features/shop/basket/basketSlice';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setCreditCards,
  setPurchaseContext,
  setPurchaseEmail,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { askController } from '@/server/requests/serverRequests';

import { fetchRideTicket, keepRideTicket } from './fetchRideTicket';
import type {
  createRideTicketBasketForCheckout,
  rideTicketMarkUsageRequest,
} from './rideTicketActions';
import type { RideBasketReplyWire, RideTicketReplyWire } from './rideTicketWire';

function* markUsage({ visualId, resolve, reject }: ReturnType<typeof rideTicketMarkUsageRequest>) {
  const answer = yield* askController<RideTicketReplyWire>(
    '/appshop/appshoprideticket/MarkRideticketUsed',
    { visualId },
  );
  if (answer.ok) {
    yield* call(keepRideTicket, visualId, answer.data);
    return yield* call(resolve);
  }
  yield* call(reject);
  // The ticket may be used although the reply was lost. Check in the background.
  yield* spawn(fetchRideTicket, visualId);
}

type BasketRequest = ReturnType<typeof createRideTicketBasketForCheckout>;

/** Creates a separate basket for ride tickets. Returns true on success. */
function* createRideBasket({ productId, quantity }: BasketRequest, contact: Contact) {
  const { email = '', firstName, lastName } = contact;
  yield* put(setPurchaseEmail({ email, emailIsLoggedInProfile: true }));
  const answer = yield* askController<RideBasketReplyWire>(
    '/appshop/AppShopRideTicket/CreateRideTicketBasketForCheckout',
    {
      ProductId: productId,
      Quantity: quantity,
      Form: { Email: email, FirstName: firstName, LastName: lastName, EmailPermission: false },
    },
  );
  if (!answer.ok) return false;
  const valid = answer.data.CreditCards?.filter((card) => !card?.Expired);
  yield* put(setCreditCards(assembleCreditCards(valid)));
  const basket = assembleBasket(answer.data);
  if (!basket) return false;
  yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.SINGLE_RIDE));
  yield* put(setBasket(basket));
  return true;
}

function* createBasket(request: BasketRequest) {
  const contact = yield* appSelect(mitVeloraSelector.primaryContact);
  if (!contact) return yield* call(askForProfile);

  const previousBasket = yield* appSelect(basketSelectors.basket);
  yield* put(resetBasket());
  let isCreated = false;
  try {
    isCreated = yield* call(createRideBasket, request, contact);
  } finally {
    // Restore the previous basket if the new one could not be created.
    if (!isCreated) yield* put(setBasket(previousBasket));
  }
  if (isCreated) yield* put(appLinkRequest(shopScenes.getAppShopPayingScene()));
}

function* askForProfile() {
  void showAlert({
    title: 'AssignCardSelfProfileErrorTitle',
    text: 'AssignCardSelfProfileBody',
    onOk: () => dispatchToStore(appLinkRequest(mitVeloraScenes.getEditProfileScene())),
  });
}

export const rideTicketSagas: SagaGroup = () => [
  takeEvery(
    'RIDE_TICKET_MARK_AS_USED',
    showSpinner(catchErrorAndAlert(markUsage, 'Ride ticket mark usage failed')),
  ),
  takeLatest(
    'RIDE_TICKET_CREATE_BASKET',
    showSpinner(catchErrorAndAlert(createBasket, 'Ride ticket basket failed')),
  ),
];

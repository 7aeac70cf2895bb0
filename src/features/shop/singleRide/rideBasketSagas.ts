import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { dispatchToStore } from '@/core/store/storeAccess';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { resetRideBasket } from '@/features/shop/basket/basketSlice';
import { changeBasket } from '@/features/shop/basket/changeBasket';
import { keepRideBasket, rideBasket } from '@/features/shop/basket/ticketBasket';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setCreditCards,
  setPurchaseContext,
  setPurchaseEmail,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { paymentScenes } from '@/navigation/scenes/checkoutScenes';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { askController, isWithoutLogin } from '@/server/requests/serverRequests';

import type { createRideTicketBasketForCheckout } from './rideBasketActions';
import type { RideBasketReplyWire } from './rideBasketWire';

type BasketRequest = ReturnType<typeof createRideTicketBasketForCheckout>;

/** Creates a new basket with ride tickets only, and opens the payment. */
function* createBasket({ productId, quantity, onLoggedOut }: BasketRequest) {
  const contact = yield* appSelect(mitVeloraSelector.primaryContact);
  if (!contact) return yield* call(askForProfile);

  const { email = '', firstName, lastName } = contact;
  const Form = { Email: email, FirstName: firstName, LastName: lastName, EmailPermission: false };
  const answer = yield* changeBasket(rideBasket, {
    isNew: true,
    forMembers: true,
    send: () =>
      askController<RideBasketReplyWire>(
        '/appshop/AppShopRideTicket/CreateRideTicketBasketForCheckout',
        { ProductId: productId, Quantity: quantity, Form },
        { queryBasketId: '' },
      ),
    *keep(reply) {
      yield* put(resetRideBasket());
      return yield* call(keepRideBasket, reply);
    },
  });
  if (isWithoutLogin(answer)) onLoggedOut?.();
  // The payment cards belong to a member who may have logged out in the meantime.
  if (!answer.ok || !(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  yield* put(setCreditCards(assembleCreditCards(answer.data.CreditCards)));
  yield* put(setPurchaseEmail({ email, emailIsLoggedInProfile: true }));
  yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.SINGLE_RIDE));
  // The payment of another purchase may be open below, and would come to the front instead.
  navigationService.removeFromFlow(paymentScenes);
  yield* put(appLinkRequest(shopScenes.getAppShopPayingScene()));
}

const askForProfile = () =>
  void showAlert({
    title: 'AssignCardSelfProfileErrorTitle',
    text: 'AssignCardSelfProfileBody',
    onOk: () => dispatchToStore(appLinkRequest(mitVeloraScenes.getEditProfileScene())),
  });

export const rideBasketSagas: SagaGroup = () => [
  takeLatest(
    'RIDE_TICKET_CREATE_BASKET',
    showSpinnerAndErrors(createBasket, 'Ride ticket basket failed'),
  ),
];

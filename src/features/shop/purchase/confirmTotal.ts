import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { MINUTE } from '@/core/time/durations';
import { displayPrice } from '@/features/park/products/displayPrice';
import { alertBasketIsGone } from '@/features/shop/basket/alertBasketIsGone';
import {
  basketCertaintySelectors,
  basketLost,
  totalDoubted,
} from '@/features/shop/basket/basketCertaintySlice';
import { countProducts } from '@/features/shop/basket/basketSlice';
import { confirmBasket, readAgain } from '@/features/shop/basket/changeBasket';
import { hasBuyerAnswered } from '@/features/shop/openPayments/judgePayment';
import { findByBasketId } from '@/features/shop/openPayments/storedPayments';
import { navigationService } from '@/navigation/navigationService';
import { summaryScenes } from '@/navigation/scenes/checkoutScenes';
import { reloadActions } from '@/server/cache/reloadActions';
import type { Answer } from '@/server/requests/serverRequests';

import { basketFor } from './purchaseBasket';
import type { PurchaseContext } from './purchaseContexts';

/** The app can stay open for days, and the park changes its prices overnight. */
const TOTAL_LIFETIME_MS = 15 * MINUTE;

/** Goes back to the screen with the total, where the buyer can accept the new one. */
function closeCheckout() {
  navigationService.removeLoginFlow();
  navigationService.removeFromFlow(['APP_SHOP_PAYING_SCENE']);
}

/** Also closes the screens that show only the basket. An alert has said that it is gone. */
function leaveEmptyBasket() {
  closeCheckout();
  navigationService.removeFromFlow(summaryScenes);
  return false;
}

/**
 * Call this with the answer to a request of the checkout. After a refusal, `confirmTotal` loads the
 * basket at the next try, because the server may no longer have it.
 */
export function* checkRefusal(context: PurchaseContext, answer: Answer<unknown>) {
  const { server } = basketFor(context);
  // An upgrade cannot be loaded, only put into a new basket, which could be paid twice.
  if (answer.ok || answer.why !== 'refused' || !server || server.renew) return;
  yield* put(totalDoubted(server.name));
}

/**
 * Whether the buyer has seen the total that the server would charge now. If not, the buyer has seen
 * why. Asks the server only if a change got no answer or the total is old.
 */
export function* confirmTotal(context: PurchaseContext): SagaGenerator<boolean> {
  const { server, id, total, lines, hasOpenChanges } = basketFor(context);
  if (!server) return true;
  const heldId = yield* appSelect(id);
  const isGone = (state: AppState) => Boolean(heldId) && !id(state);
  if (!(yield* call(confirmBasket, server))) return false;
  if (server.check && !(yield* call(server.check))) return false;
  if (yield* appSelect(isGone)) return leaveEmptyBasket();
  // The buyer's own change also changes the total. The next screen shows the new one.
  if (hasOpenChanges && (yield* appSelect(hasOpenChanges))) return true;
  const totalAt = yield* appSelect(basketCertaintySelectors.totalAt(server.name));
  if (Date.now() - totalAt < TOTAL_LIFETIME_MS) return true;
  // The server may no longer return a paid basket. What became of the payment is found out first.
  const payment = findByBasketId(yield* appSelect(id));
  if (payment && !hasBuyerAnswered(payment, payment)) return true;

  const count = (state: AppState) => countProducts(lines?.(state));
  const held = yield* appSelect(count);
  const seen = (yield* appSelect(total)) ?? 0;
  const { name, read, renew = read } = server;
  if (!(yield* call(readAgain, { name, read: renew }, false))) {
    // The total of season cards is unknown now. The summary has a button that asks for it again.
    if (hasOpenChanges && (yield* appSelect(hasOpenChanges))) {
      yield* put(basketLost(name));
      closeCheckout();
    }
    return false;
  }
  if (yield* appSelect(isGone)) return leaveEmptyBasket();
  const left = yield* appSelect(count);
  if (held && !left) {
    alertBasketIsGone(heldId);
    return leaveEmptyBasket();
  }
  const current = (yield* appSelect(total)) ?? 0;
  if (current === seen && left < held) {
    // What the park has withdrawn was free, such as the first month of a season card. The summary shows
    // what is left.
    closeCheckout();
    return false;
  }
  if (current === seen) return true;
  // The price of each product is from the park's lists.
  yield* put(reloadActions.reloadShop(false));

  const getText = yield* appSelect(textSelector.getText);
  closeCheckout();
  const raw = getText('PriceChangedText')
    .replace('{old}', () => displayPrice(getText, seen))
    .replace('{new}', () => displayPrice(getText, current));
  yield* call(() => showAlert({ title: 'PriceChangedTitle', text: { raw } }));
  return false;
}

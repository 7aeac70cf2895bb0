import { call, put, spawn, take } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { normaliseProductId } from '@/features/park/products/productId';
import {
  basketCertaintySelectors,
  basketChangeEnded,
  basketFound,
} from '@/features/shop/basket/basketCertaintySlice';
import { basketSelectors, countProducts, resetBasket } from '@/features/shop/basket/basketSlice';
import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import { changeBasket, confirmBasket } from '@/features/shop/basket/changeBasket';
import { passUpgrades } from '@/features/shop/basket/passUpgrades';
import { ticketBasket } from '@/features/shop/basket/ticketBasket';
import { updateReduxBasket } from '@/features/shop/basket/updateReduxBasket';
import { isBasketPaid } from '@/features/shop/openPayments/judgePayment';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { readList, toText } from '@/server/records/readers';
import { askController, isWithoutLogin } from '@/server/requests/serverRequests';
import { forgetCode } from '@/ui/scanner/takeCode';

import type {
  addEntitlementToBasketRequest,
  getApplicableEntitlementOptionsRequest,
} from './tourpassUpgradeActions';
import { setTourPassEntitlementIds, setTourPassScanError } from './tourpassUpgradeSlice';
import type { EntitlementOptionsWire } from './tourpassUpgradeWire';

const controller = '/appshop/AppShopEntitlement';

function* getOptions({ visualId }: ReturnType<typeof getApplicableEntitlementOptionsRequest>) {
  const answer = yield* askController<EntitlementOptionsWire>(
    `${controller}/GetApplicableEntitlementOptions`,
    { VisualId: visualId },
    { mayBeEmpty: true },
  );
  if (answer.ok) {
    const entitlementIds = readList(answer.data?.EntitlementProductIds, toText);
    yield* put(setTourPassEntitlementIds({ visualId, entitlementIds }));
    return;
  }
  // After a new login, too, the member scans the same pass again.
  if (answer.why !== 'refused') forgetCode();
  if (answer.why === 'late') return;
  navigationService.removeFromFlow([
    'UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE',
    'TOURPASS_UPGRADE_SCENE',
  ]);
  yield* put(setTourPassScanError(`${visualId}${Date.now()}`));
}

const countInBasket = (id: string) => (state: AppState) =>
  countProducts(basketSelectors.orderLines(state).filter(({ productId }) => productId === id));

/** The passes for which this upgrade is in the basket. Nobody knows them after one was taken out. */
const upgradedPasses = (id: string) => (state: AppState) => {
  const passes = passUpgrades().get(id) ?? [];
  return countInBasket(id)(state) >= passes.length ? passes : [];
};

/** Waits until the basket shows what became of a request without an answer. */
function* whenBasketIsFound() {
  while (yield* appSelect(basketCertaintySelectors.isLost(ticketBasket.name))) {
    yield* take([basketFound.type, basketChangeEnded.type]);
  }
}

function* addToBasket({ visualId, productId }: ReturnType<typeof addEntitlementToBasketRequest>) {
  yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.REGULAR));
  // What is added to a paid basket belongs to a new one.
  if (isBasketPaid(yield* appSelect(basketSelectors.basketId))) yield* put(resetBasket());
  // An earlier try may have reached the server.
  if (!(yield* call(confirmBasket, ticketBasket))) return;
  const id = normaliseProductId(productId);
  const passes = yield* appSelect(upgradedPasses(id));
  if (passes.includes(visualId)) return;
  const before = yield* appSelect(countInBasket(id));
  const answer = yield* changeBasket(ticketBasket, {
    forMembers: true,
    *send() {
      const queryBasketId = (yield* appSelect(basketSelectors.basketId)) ?? '';
      return yield* askController<BasketReplyWire>(
        `${controller}/AddEntitlementToBasket`,
        { VisualId: visualId, EntitlementProductId: productId },
        { queryBasketId },
      );
    },
    keep: (reply) => updateReduxBasket(reply, 'Add-on'),
  });
  yield* spawn(function* () {
    yield* call(whenBasketIsFound);
    const isAdded = answer.ok || (yield* appSelect(countInBasket(id))) > before;
    if (isAdded) passUpgrades().set(id, [...passes, visualId].sort());
  });
  // The member may have to scan the same pass again.
  if (!answer.ok) forgetCode();
  if (!isWithoutLogin(answer)) return;
  // The scan screen offers the login. After that the member scans the pass again.
  void showAlert({ title: 'PurchaseLoginAgainTitle', text: 'PurchaseLoginAgainText' });
  yield* put(appLinkRequest(mitVeloraScenes.getTourpassUpgradeScanScene()));
}

export const tourpassUpgradeSagas: SagaGroup = () => [
  takeLatest(
    'TOURPASS_UPGRADE_GET_APPLICABLE_ENTITLEMENTS_OPTIONS_REQUEST',
    catchErrorAndAlert(showSpinner(getOptions), 'Failed to get applicable entitlement options'),
  ),
  takeLatest(
    'TOURPASS_UPGRADE_ADD_ENTITLEMENT_TO_BASKET_REQUEST',
    catchErrorAndAlert(showSpinner(addToBasket), 'Failed to add entitlement to basket'),
  ),
];

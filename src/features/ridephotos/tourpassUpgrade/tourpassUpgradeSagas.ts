import { put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import { updateReduxBasket } from '@/features/shop/basket/updateReduxBasket';
import { navigationService } from '@/navigation/navigationService';
import { readList, toText } from '@/server/records/readers';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import type {
  addEntitlementToBasketRequest,
  getApplicableEntitlementOptionsRequest,
} from './tourpassUpgradeActions';
import { setTourPassEntitlementIds, setTourPassScanError } from './tourpassUpgradeSlice';
import type { EntitlementOptionsWire } from './tourpassUpgradeWire';

const controller = '/appshop/AppShopEntitlement';

function* getOptions(action: ReturnType<typeof getApplicableEntitlementOptionsRequest>) {
  const { visualId } = action;
  yield* handleControllerRequest<EntitlementOptionsWire | undefined>(
    `${controller}/GetApplicableEntitlementOptions`,
    'post',
    { VisualId: visualId },
    {
      action,
      *success(reply) {
        const entitlementIds = readList(reply?.EntitlementProductIds, toText);
        yield* put(setTourPassEntitlementIds({ visualId, entitlementIds }));
      },
      *failure() {
        navigationService.removeFromFlow([
          'UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE',
          'TOURPASS_UPGRADE_SCENE',
        ]);
        yield* put(setTourPassScanError(`${visualId}${Date.now()}`));
      },
    },
  );
}

function* addToBasket(action: ReturnType<typeof addEntitlementToBasketRequest>) {
  yield* handleControllerRequest<BasketReplyWire | undefined>(
    `${controller}/AddEntitlementToBasket`,
    'post',
    { VisualId: action.visualId, EntitlementProductId: action.productId },
    { action, success: (reply) => updateReduxBasket(reply, 'Add-on') },
  );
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

import { call, put } from 'typed-redux-saga';

import { takeEvery, takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import {
  catchError,
  catchErrorAndAlert,
  showSpinner,
  showSpinnerAndErrors,
} from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { reloadLoyaltyData } from '@/features/zul/benefits/reloadLoyaltyData';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import { zombieModule } from '@/platform/zombieModule';

import type {
  handleShopLinkRequest,
  handleZombieSnapLinkRequest,
  zulBenefitDeepLinkRequest,
} from './specialLinkActions';

const ENTRY_TICKET = 'AdultAndKidsEntranceTickets';

/** Entrance tickets are on the first page of the shop. Other concepts have no page. */
function* handleShopLink({ config }: ReturnType<typeof handleShopLinkRequest>) {
  const concepts = persistentStorage.shopMenuConcepts.get() ?? [];
  const concept = concepts.find(({ id }) => id === config.id);
  if (concept?.['conceptType'] === ENTRY_TICKET) {
    yield* put(appLinkRequest(scenes.getShopProductsScene()));
  }
}

function* handleZombieSnapLink() {
  zombieModule.showZombieSnap();
}

/** Opens the loyalty tab and the benefit that the link names. */
function* zulBenefitDeepLink({ config }: ReturnType<typeof zulBenefitDeepLinkRequest>) {
  yield* put(appLinkRequest(scenes.getZulHomeScene()));
  const findBenefit = (state: AppState) =>
    zulSelector.getBenefitById(state, config.id) ?? zulSelector.getBenefitByCmsId(state, config.id);
  let benefit = yield* appSelect(findBenefit);
  if (!benefit && !(yield* appSelect(mitVeloraSelector.isLoggedIn))) {
    // Asks for the login, and then shows the benefit.
    if (config.id) yield* put(appLinkRequest(scenes.getZulDetailsScene(config.id)));
    return;
  }
  if (!benefit && config.id) {
    // A push message may be about a benefit that is newer than the data on the phone.
    yield* call(showSpinnerBriefly, 'ZUL_BENEFIT_DEEPLINK', reloadLoyaltyData);
    // On a slow line, the visitor may have opened a ticket in the meantime.
    if (!navigationService.getCurrentRoute().name.startsWith('ZUL_')) return;
    benefit = yield* appSelect(findBenefit);
  }
  if (benefit?.apiBenefitId) {
    yield* put(appLinkRequest(scenes.getZulDetailsScene(benefit.apiBenefitId)));
  }
}

export const shopSagas: SagaGroup = () => [
  takeEvery('HANDLE_SHOP_LINK_REQUEST', showSpinner(catchError(handleShopLink))),
];

export const zombieSnapSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof handleZombieSnapLinkRequest>>(
    'HANDLE_ZOMBIE_SNAP_LINK_REQUEST',
    showSpinnerAndErrors(handleZombieSnapLink, 'Failed to load zombie snap'),
  ),
];

export const zulLinkingSagas: SagaGroup = () => [
  takeEvery(
    'ZUL_BENEFIT_DEEPLINK_REQUEST',
    catchErrorAndAlert(zulBenefitDeepLink, 'Failed to open the loyalty benefit'),
  ),
];

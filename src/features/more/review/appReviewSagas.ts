import { call, delay, put, race, take } from 'typed-redux-saga';

import { buildValues, isIos } from '@/core/config/buildConfig';
import { isFree, mayOpenNow, occupy } from '@/core/interruptions/interruptions';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { findMissing } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { openDirectly } from '@/navigation/links/openOutside';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { watchScreen } from '@/navigation/watchScreen';
import { crashReporting } from '@/platform/crashReporting';
import { storeReview } from '@/platform/storeReview';
import { askController } from '@/server/requests/serverRequests';

import {
  commenceReviewFlow,
  type sendBadReview,
  type submitAppReview,
  type scheduleReviewFlowRequest,
} from './reviewActions';
import { isReviewDue, noteReview } from './reviewRules';

/**
 * Ask when the user has done nothing for this long. This also leaves time to see the result of what was
 * just done.
 */
const QUIET_SECONDS = 6;

/**
 * The first screen of each tab. On any other one the question could cover a code that the user shows,
 * or the next step of what the user is doing.
 */
const quietScreens: readonly string[] = [
  'HOME_SCENE',
  'MIT_VELORA_SCENE',
  'MORE_TAB_SCENE',
  'SHOP_PRODUCTS_SCENE',
  'ZUL_HOME_SCENE',
] satisfies SceneKey[];

const isAwaitingPurchase = (state: AppState) => findMissing(state).length > 0;

/** A purchase that has just arrived is too new: the user is looking at it. */
const isGoodMoment = (state: AppState) =>
  isFree() &&
  !isAwaitingPurchase(state) &&
  quietScreens.includes(navigationService.getCurrentRoute().name);

function* awaitGoodMoment() {
  let seconds = 0;
  while (seconds < QUIET_SECONDS || !mayOpenNow(QUIET_SECONDS)) {
    yield* delay(SECOND);
    seconds = (yield* appSelect(isGoodMoment)) ? seconds + 1 : 0;
  }
}

/**
 * Does not ask now if the user goes on to assign a purchased card. That flow asks when it is done.
 */
function* scheduleReview() {
  const { isBusy } = yield* race({
    isBusy: take(['ASSIGN_CARD_START_FLOW', 'CANCEL_REVIEW_FLOW_REQUEST']),
    over: call(awaitGoodMoment),
  });
  if (!isBusy) yield* put(commenceReviewFlow());
}

function* commenceReview() {
  try {
    if (!isReviewDue()) return;
    // Saved before the question is shown, so that it does not appear twice.
    void noteReview();
    yield* put(appLinkRequest(scenes.getReviewPopUpScene()));
  } catch (error) {
    crashReporting.recordError(error, 'Error in commenceReviewFlowSaga');
  }
}

/** Opens the store's page if the phone cannot show the rating dialog in the app. */
async function openStoreReview() {
  const storePage = (isIos() ? buildValues.APP_STORE_PAGE : buildValues.PLAY_STORE_PAGE) ?? '';
  if (!(await storeReview.ask().catch(() => false))) await openDirectly(storePage);
}

function* askForStars({ onSuccess }: ReturnType<typeof submitAppReview>) {
  // The store reports neither whether the user has rated the app, nor when its dialog closes.
  occupy('rating');
  void openStoreReview();
  yield* call(onSuccess);
}

/** If sending fails, an alert says why and the text stays in the form. */
function* sendComplaint({ comment, onSuccess }: ReturnType<typeof sendBadReview>) {
  const isStillOpen = watchScreen();
  const data = { Comment: comment };
  const answer = yield* askController('/AppShop/AppReviews/AddAppReview', data, {
    mayBeEmpty: true,
    unclearText: 'MessageUnclear',
  });
  if (answer.ok && isStillOpen()) yield* call(onSuccess);
}

export const appReviewSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof scheduleReviewFlowRequest>>(
    'SCHEDULE_REVIEW_FLOW_REQUEST',
    scheduleReview,
  ),
  takeLatest<ReturnType<typeof commenceReviewFlow>>('COMMENCE_REVIEW_FLOW_REQUEST', commenceReview),
  takeLatest(
    'SUBMIT_APP_REVIEW_REQUEST',
    showSpinnerAndErrors(askForStars, 'App review submission failed'),
  ),
  takeLatest(
    'SEND_BAD_REVIEW_REQUEST',
    showSpinnerAndErrors(sendComplaint, 'Failed submission of bad review'),
  ),
];

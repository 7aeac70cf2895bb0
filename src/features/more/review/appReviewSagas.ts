import { call, delay, put, race, take } from 'typed-redux-saga';

import { buildValues, isIos } from '@/core/config/buildConfig';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { openDirectly } from '@/navigation/links/openOutside';
import { scenes } from '@/navigation/scenes/scenes';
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

/** A visitor who has just succeeded gets to see that first. */
const PAUSE = 6000;

/** Whoever goes on to give a bought card its owner is busy, and is asked after that. */
function* scheduleReview() {
  const { isBusy } = yield* race({ isBusy: take('ASSIGN_CARD_START_FLOW'), over: delay(PAUSE) });
  if (!isBusy) yield* put(commenceReviewFlow());
}

function* commenceReview() {
  try {
    if (!isReviewDue()) return;
    // Before the question shows: it must not come twice.
    void noteReview();
    yield* put(appLinkRequest(scenes.getReviewPopUpScene()));
  } catch (error) {
    const known = error instanceof Error ? error : new Error(String(error));
    crashReporting.recordError(known, 'Error in commenceReviewFlowSaga');
  }
}

/** Where the store cannot ask over the app, its own page does. */
async function openStoreReview() {
  const storePage = (isIos() ? buildValues.APP_STORE_PAGE : buildValues.PLAY_STORE_PAGE) ?? '';
  if (!(await storeReview.ask().catch(() => false))) await openDirectly(storePage);
}

function* askForStars({ onSuccess }: ReturnType<typeof submitAppReview>) {
  // Nobody is told what comes of it.
  void openStoreReview();
  yield* call(onSuccess);
}

/** A complaint that did not arrive stays in its form, under the alert that says why. */
function* sendComplaint({ comment, onSuccess }: ReturnType<typeof sendBadReview>) {
  const data = { Comment: comment };
  const answer = yield* askController('/AppShop/AppReviews/AddAppReview', data, {
    mayBeEmpty: true,
  });
  if (answer.ok) yield* call(onSuccess);
}

export const appReviewSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof scheduleReviewFlowRequest>>(
    'SCHEDULE_REVIEW_FLOW_REQUEST',
    scheduleReview,
  ),
  takeLatest<ReturnType<typeof commenceReviewFlow>>('COMMENCE_REVIEW_FLOW_REQUEST', commenceReview),
  takeLatest(
    'SUBMIT_APP_REVIEW_REQUEST',
    showSpinner(catchErrorAndAlert(askForStars, 'App review submission failed')),
  ),
  takeLatest(
    'SEND_BAD_REVIEW_REQUEST',
    showSpinner(catchErrorAndAlert(sendComplaint, 'Failed submission of bad review')),
  ),
];

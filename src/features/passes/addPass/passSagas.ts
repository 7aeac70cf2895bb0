import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner, showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackAddPass } from '@/engagement/tracking/facebookServices';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';
import { changeAccount } from '@/features/member/profile/changeAccount';
import { preloadBarcodes } from '@/features/passes/barcode/preloadBarcodes';
import { noLoginRemovePass } from '@/features/passes/devicePasses/noLoginPasses';
import {
  loadAwaitedAccount,
  loadLinkedAccount,
  type AwaitedAccountRequest,
  type LinkedAccountRequest,
} from '@/features/passes/onTheirWay/awaitedAccount';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import {
  explainFailure,
  isWithoutLogin,
  type RequestFailure,
} from '@/server/requests/serverRequests';

import type { removePassRequest, simplifiedAddPassRequest } from './addPassActions';
import { addPassSelector } from './addPassSlice';

const controller = '/MitVelora/MitVeloraPassApp';

const errorCodes = {
  /** Business club cards are managed on the club's website. */
  businessClub: 413,
  /** The server has already informed the card holder, so show no alert. */
  silent: 1402,
};

/** Tells the user why the card was not added. Only reasons with code 0 are written for users. */
function* explainRefusal(failure: RequestFailure) {
  const { why, message, errorCode: code } = failure;
  if (why !== 'refused') yield* call(explainFailure, failure);
  else if (code === errorCodes.businessClub) navigationService.navigate('QOR_CARD_POP_UP_SCENE');
  else if (code === 0 && message) void showAlert({ text: { raw: message } });
  else if (code !== errorCodes.silent) void showAlert({ text: 'ErrorTextGeneric' });
}

const findCard = (state: AppState, number: string) =>
  mitVeloraSelector.passes(state)?.find(({ visualId }) => visualId === number.trim());

function* simplifiedAddPass({ values }: ReturnType<typeof simplifiedAddPassRequest>) {
  const { VisualId, FirstName = '' } = values;
  const { type: addMethod } = yield* appSelect(addPassSelector.flow);
  const report = (addResult: 'success' | 'failure') =>
    trackingServices.trackAddPass({ addMethod, addResult });
  if (!VisualId) {
    report('failure');
    throw new Error('VisualId missing');
  }
  const answer = yield* changeAccount(
    `${controller}/AddPass`,
    { VisualId, FirstName },
    (state) => Boolean(findCard(state, VisualId)),
    { explain: explainRefusal },
  );
  if (answer.ok) {
    trackAddPass();
    navigationService.navigate('MIT_VELORA_SCENE');
    report('success');
  } else if (!isWithoutLogin(answer)) {
    report('failure');
  }
}

function* removePass({ visualId, onSuccess }: ReturnType<typeof removePassRequest>) {
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) {
    yield* call(noLoginRemovePass, { visualId });
    return;
  }
  const isRemoved = (state: AppState) =>
    mitVeloraSelector.isLoggedIn(state) && !findCard(state, visualId);
  const answer = yield* changeAccount(
    `${controller}/RemovePass`,
    { VisualId: visualId },
    isRemoved,
  );
  if (!answer.ok) return;
  onSuccess?.();
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
  yield* put(appLinkRequest(scenes.getCardRemovalCompletedScene()));
}

export const passSagas: SagaGroup = () => [
  takeLatest(setProfile.type, preloadBarcodes),
  takeLeading<AwaitedAccountRequest>('AWAITED_ACCOUNT_REQUEST', loadAwaitedAccount),
  takeLatest<LinkedAccountRequest>('LINKED_ACCOUNT_REQUEST', loadLinkedAccount),
  takeLatest(
    'REMOVE_PASS_REQUEST',
    catchErrorAndAlert(showSpinner(removePass), 'Failed to remove pass'),
  ),
  takeLatest(
    'SIMPLIFIED_ADD_PASS_REQUEST',
    showSpinnerAndErrors(simplifiedAddPass, 'Failed to add pass'),
  ),
];

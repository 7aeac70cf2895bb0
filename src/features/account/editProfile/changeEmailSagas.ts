import { call, delay, put } from 'typed-redux-saga';

import { showAlertWithOkActionWithPromise } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { logIn } from '@/features/account/login/logIn';
import type { ConfirmedReplyWire } from '@/features/account/login/loginWire';
import type { confirmChangeEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { accountController } from '@/features/account/profile/accountController';
import { updateProfileFromServer } from '@/features/account/profile/updateProfileFromServer';
import { popRequest } from '@/navigation/links/linkActions';
import { reset } from '@/navigation/scenes/navigationSlice';
import { scenes } from '@/navigation/scenes/scenes';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import {
  handleControllerFormRequest,
  handleControllerRequest,
} from '@/server/requests/serverRequests';

import type { editProfileEmailRequest } from './editProfileActions';

function* tell(titleId: TextId, textId: TextId) {
  const getText = yield* appSelect(textSelector.getText);
  yield* call(() => showAlertWithOkActionWithPromise(getText, titleId, textId, 'Ok'));
}

/** The old address stays until the link in the mail to the new one is followed. */
function* requestChange({ values, isEditContact }: ReturnType<typeof editProfileEmailRequest>) {
  if (isEditContact) return;
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const idMapping = { Email: 'ChangeEmailFormEmail' };
  const form = convertToServerForm(values, inputModel, idMapping);
  yield* handleControllerFormRequest(`${accountController}/RequestEmailChange`, form, {
    idMapping,
    formErrors: (error) => {
      throw error;
    },
    *success() {
      yield* tell('MitVeloraEditProfileEmailAlertTitle', 'MitVeloraEditProfileEmailAlertText');
      yield* put(popRequest());
      trackingServices.trackProfileChange('Email');
    },
  });
}

/** Whoever followed the link may be logged out on this phone: then the link logs in too. */
function* finishChange({ MustAcceptTerms, LoginDetails }: ConfirmedReplyWire, isLoggedIn: boolean) {
  yield* tell('MitVeloraEmailChangedAlertTitle', 'MitVeloraEmailChangedAlertText');
  if (isLoggedIn) {
    yield* call(updateProfileFromServer);
  } else if (MustAcceptTerms) {
    // A login with the new address shows the terms.
    yield* delay(400);
    yield* put(startLoginRequest(MitVeloraFlowContexts.NORMAL));
  } else {
    yield* call(logIn, LoginDetails);
    yield* put(reset(scenes.getMitVeloraScene()));
  }
}

function* confirmChange({ token }: ReturnType<typeof confirmChangeEmailRequest>) {
  const isLoggedIn = yield* appSelect(mitVeloraSelector.isLoggedIn);
  yield* handleControllerRequest<ConfirmedReplyWire>(
    `${accountController}/ConfirmEmailChange`,
    'post',
    { Token: token, LoginOnSuccess: !isLoggedIn },
    { success: (reply) => finishChange(reply, isLoggedIn) },
  );
}

export const changeEmailSagas: SagaGroup = () => [
  takeEvery(
    'EDIT_PROFILE_EMAIL_REQUEST',
    showSpinner(catchErrorAndAlert(requestChange, 'Failed editing profile email')),
  ),
  takeEvery(
    'CONFIRM_CHANGE_EMAIL_REQUEST',
    showSpinner(catchErrorAndAlert(confirmChange, 'Failed on confirming email change')),
  ),
];

import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeEvery, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { explainOldLink } from '@/features/account/mailLinks/explainOldLink';
import type { confirmChangeEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import { redeemLink } from '@/features/account/mailLinks/redeemLink';
import { showStillLoggedIn } from '@/features/account/mailLinks/showStillLoggedIn';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { accountController } from '@/features/member/profile/accountController';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { popRequest } from '@/navigation/links/linkActions';
import { watchScreen } from '@/navigation/watchScreen';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import { askForm } from '@/server/requests/serverRequests';

import type { editProfileEmailRequest } from './editProfileActions';

/** The old address stays valid until the member opens the link in the mail to the new one. */
function* requestChange({ values, isEditContact }: ReturnType<typeof editProfileEmailRequest>) {
  if (isEditContact) return;
  const member = yield* appSelect(mitVeloraSelector.primaryContact);
  if (values.Email === member?.email) {
    yield* put(popRequest());
    return;
  }
  const isStillOpen = watchScreen();
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const form = convertToServerForm(values, inputModel, { Email: 'ChangeEmailFormEmail' });
  const answer = yield* askForm(`${accountController}/RequestEmailChange`, form, {
    unclearText: 'MailUnclear',
  });
  if (!answer.ok) return;
  yield* call(() =>
    showAlert({
      title: 'MitVeloraEditProfileEmailAlertTitle',
      text: 'MitVeloraEditProfileEmailAlertText',
    }),
  );
  if (isStillOpen()) yield* put(popRequest());
  trackingServices.trackProfileChange('Email');
}

/**
 * Loads the profile again. Returns whether the logged-in member has a new address; without an answer
 * nobody knows.
 */
function* hasNewEmail(): SagaGenerator<boolean | undefined> {
  const before = yield* appSelect(mitVeloraSelector.primaryEmail);
  const isLoaded = yield* call(updateProfileFromServer);
  const isNew = (yield* appSelect(mitVeloraSelector.primaryEmail)) !== before;
  return isLoaded ? isNew : undefined;
}

/**
 * The link confirms the new address. It does not log in, because anyone could have received the
 * link.
 */
function* confirmChange({ token = '' }: ReturnType<typeof confirmChangeEmailRequest>) {
  const redeemed = yield* redeemLink(`${accountController}/ConfirmEmailChange`, token, {
    Token: token,
    LoginOnSuccess: false,
  });
  if (!redeemed) return;
  const isLoggedIn = Boolean(yield* appSelect(mitVeloraSelector.loginToken));
  const isSeen = isLoggedIn ? yield* call(hasNewEmail) : undefined;
  if (redeemed.isSure && isSeen === false) {
    yield* showStillLoggedIn('NewEmailConfirmedTitle');
    return;
  }
  // Members who use Facebook or Apple go on logging in with that.
  const hasPassword = !isLoggedIn || (yield* appSelect(mitVeloraSelector.hasPassword));
  yield* call(() =>
    redeemed.isSure || isSeen
      ? showAlert({
          title: 'MitVeloraEmailChangedAlertTitle',
          text: hasPassword ? 'MitVeloraEmailChangedAlertText' : 'EmailChangedLoginStays',
        })
      : explainOldLink(),
  );
  if (!isLoggedIn) yield* put(startLoginRequest(MitVeloraFlowContexts.NORMAL));
}

export const changeEmailSagas: SagaGroup = () => [
  takeEvery(
    'EDIT_PROFILE_EMAIL_REQUEST',
    showSpinnerAndErrors(requestChange, 'Failed editing profile email'),
  ),
  // The link works only once, so a second tap is ignored while the first is being handled.
  takeLeading(
    'CONFIRM_CHANGE_EMAIL_REQUEST',
    showSpinnerAndErrors(confirmChange, 'Failed on confirming email change'),
  ),
];

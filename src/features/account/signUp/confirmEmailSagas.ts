import { call, put } from 'typed-redux-saga';

import { showAlertWithOkActionWithPromise } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { navigateForwardRequest } from '@/features/account/flow/flowActions';
import { startConfirmEmailFlow } from '@/features/account/flow/startFlow';
import { logIn } from '@/features/account/login/logIn';
import { loginController } from '@/features/account/login/loginController';
import type {
  ConfirmEmailReplyWire,
  EmailConfirmedReplyWire,
} from '@/features/account/login/loginWire';
import type { confirmEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import {
  mitVeloraSelector,
  setEmailIsVerified,
  setMustChooseContact,
  setMustChoosePass,
} from '@/features/account/mitVeloraSlice';
import { reset } from '@/navigation/scenes/navigationSlice';
import { scenes } from '@/navigation/scenes/scenes';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import type { checkForEmailConfirmedRequest } from './signUpActions';

/** The link in the welcome mail was followed, on this phone or at some other time. */
function* confirmEmail({ token }: ReturnType<typeof confirmEmailRequest>) {
  yield* handleControllerRequest<ConfirmEmailReplyWire>(
    `${loginController}/ConfirmEmail`,
    'post',
    { ConfirmEmailToken: token },
    {
      retry: 2,
      *success({ HasMultipleContacts, HasMultiplePasses, LoginDetails }) {
        yield* call(startConfirmEmailFlow);
        yield* put(setMustChooseContact(HasMultipleContacts ?? false));
        yield* put(setMustChoosePass(HasMultiplePasses ?? false));
        yield* call(logIn, LoginDetails);
        yield* put(navigateForwardRequest());
      },
      *failure(_message, errorCode) {
        if (errorCode) yield* put(reset(scenes.getMitVeloraScene()));
      },
    },
  );
}

/** The mail may be lost. */
function* offerNewMail() {
  const getText = yield* appSelect(textSelector.getText);
  const wantsNewMail = yield* call(() =>
    showAlertWithOkActionWithPromise(
      getText,
      'ResendEmailTitle',
      'ResendEmailText',
      'ResendEmailAccept',
      'ResendEmailDecline',
    ).then(
      () => true,
      () => false,
    ),
  );
  if (!wantsNewMail) return;
  const ResendConfirmEmailToken = yield* appSelect(mitVeloraSelector.resendToken);
  yield* handleControllerRequest(
    `${loginController}/ResendConfirmEmail`,
    'post',
    { ResendConfirmEmailToken },
    {
      success: () =>
        showAlertWithOkActionWithPromise(
          getText,
          'ResendEmailSuccessTitle',
          'ResendEmailSuccessText',
          'Ok',
        ),
    },
  );
}

function* checkForEmailConfirmed() {
  yield* handleControllerRequest<EmailConfirmedReplyWire>(
    `${loginController}/VerifyEmailConfirmed`,
    'post',
    null,
    {
      tempLogin: true,
      *success({ EmailConfirmed, LoginDetails }) {
        if (!EmailConfirmed) {
          yield* call(offerNewMail);
          return;
        }
        yield* call(logIn, LoginDetails);
        yield* put(setEmailIsVerified(true));
        yield* put(navigateForwardRequest());
      },
    },
  );
}

export const confirmEmailSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof checkForEmailConfirmedRequest>>(
    'CHECK_FOR_EMAIL_CONFIRMED_REQUEST',
    showSpinner(catchErrorAndAlert(checkForEmailConfirmed, 'Failed to check for email confirmed')),
  ),
  takeLatest(
    'CONFIRM_EMAIL_REQUEST',
    showSpinner(catchErrorAndAlert(confirmEmail, 'Failed to confirm email')),
  ),
];

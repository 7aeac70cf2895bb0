import { call, put } from 'typed-redux-saga';

import { ask, showAlert } from '@/core/alerts/alerts';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { navigateForwardRequest } from '@/features/account/flow/flowActions';
import { startConfirmEmailFlow, startLoginOfNewMember } from '@/features/account/flow/startFlow';
import { logIn } from '@/features/account/login/logIn';
import { loginController } from '@/features/account/login/loginController';
import type {
  ConfirmEmailReplyWire,
  EmailConfirmedReplyWire,
  LoginDetailsWire,
} from '@/features/account/login/loginWire';
import type { confirmEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import { redeemLink } from '@/features/account/mailLinks/redeemLink';
import {
  mitVeloraSelector,
  setEmailIsVerified,
  setMustChooseContact,
  setMustChoosePass,
} from '@/features/account/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { askController } from '@/server/requests/serverRequests';

import type { checkForEmailConfirmedRequest } from './signUpActions';

const askWhetherConfirmed = () =>
  askController<EmailConfirmedReplyWire>(`${loginController}/VerifyEmailConfirmed`, null, {
    tempLogin: true,
  });

/** A login that is there stays: the link has only confirmed the address. */
function* explainToMember(details: LoginDetailsWire | null | undefined) {
  const member = yield* appSelect(mitVeloraSelector.profile);
  if (details && details.Profile?.Id !== member?.profileId) {
    yield* call(() =>
      showAlert({ title: 'MailLinkConfirmedTitle', text: 'MailLinkConfirmedOther' }),
    );
  }
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
}

/** The login of a new account that was made on this phone; nothing for any other account. */
function* findOwnLogin(details: LoginDetailsWire | null | undefined) {
  const email = details?.Profile?.PrimaryContact?.Email;
  if (email) return email === persistentStorage.signUpEmail.get() ? details : undefined;
  // The answer to the link got lost; the sign-up has a login of its own to ask with.
  if (!(yield* appSelect(mitVeloraSelector.tempLoginToken))) return undefined;
  const answer = yield* call(askWhetherConfirmed);
  return answer.ok ? answer.data.LoginDetails : undefined;
}

/**
 * The link in the welcome mail confirms the address. It logs in where the account was made; on any
 * other phone the new member needs the password, since a link can reach anybody.
 */
function* confirmEmail({ token = '' }: ReturnType<typeof confirmEmailRequest>) {
  const redeemed = yield* redeemLink<ConfirmEmailReplyWire>(
    `${loginController}/ConfirmEmail`,
    token,
    { ConfirmEmailToken: token },
  );
  if (!redeemed) return;
  const details = redeemed.data?.LoginDetails;
  if (yield* appSelect(mitVeloraSelector.loginToken)) {
    yield* call(explainToMember, details);
    return;
  }
  const ownLogin = yield* call(findOwnLogin, details);
  if (!ownLogin) {
    yield* call(() =>
      showAlert({ title: 'MailLinkConfirmedTitle', text: 'MailLinkConfirmedLogIn' }),
    );
    yield* call(startLoginOfNewMember, details?.Profile?.PrimaryContact?.Email);
    return;
  }
  yield* call(startConfirmEmailFlow);
  yield* put(setMustChooseContact(redeemed.data?.HasMultipleContacts ?? false));
  yield* put(setMustChoosePass(redeemed.data?.HasMultiplePasses ?? false));
  yield* call(logIn, ownLogin, { isByLink: true });
  yield* put(navigateForwardRequest());
}

/** The mail may be lost. */
function* offerNewMail() {
  const wantsNewMail = yield* call(() =>
    ask({
      title: 'ResendEmailTitle',
      text: 'ResendEmailText',
      ok: 'ResendEmailAccept',
      cancel: 'ResendEmailDecline',
    }),
  );
  if (!wantsNewMail) return;
  const ResendConfirmEmailToken = yield* appSelect(mitVeloraSelector.resendToken);
  const answer = yield* askController(
    `${loginController}/ResendConfirmEmail`,
    { ResendConfirmEmailToken },
    { mayBeEmpty: true },
  );
  if (!answer.ok) return;
  yield* call(() =>
    showAlert({ title: 'ResendEmailSuccessTitle', text: 'ResendEmailSuccessText' }),
  );
}

function* checkForEmailConfirmed() {
  const answer = yield* call(askWhetherConfirmed);
  if (!answer.ok) return;
  const { EmailConfirmed, LoginDetails } = answer.data;
  if (!EmailConfirmed) {
    yield* call(offerNewMail);
    return;
  }
  yield* call(logIn, LoginDetails);
  yield* put(setEmailIsVerified(true));
  yield* put(navigateForwardRequest());
}

export const confirmEmailSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof checkForEmailConfirmedRequest>>(
    'CHECK_FOR_EMAIL_CONFIRMED_REQUEST',
    showSpinner(catchErrorAndAlert(checkForEmailConfirmed, 'Failed to check for email confirmed')),
  ),
  // The link serves once: a second tap waits for nothing new.
  takeLeading(
    'CONFIRM_EMAIL_REQUEST',
    showSpinner(catchErrorAndAlert(confirmEmail, 'Failed to confirm email')),
  ),
];

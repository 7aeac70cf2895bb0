import { call, put, race, take } from 'typed-redux-saga';

import { ask, hideAlert, showAlert } from '@/core/alerts/alerts';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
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
import { explainOldLink } from '@/features/account/mailLinks/explainOldLink';
import type { confirmEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import { redeemLink } from '@/features/account/mailLinks/redeemLink';
import {
  mitVeloraSelector,
  setEmailIsVerified,
  setMustChooseContact,
  setMustChoosePass,
} from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { askController } from '@/server/requests/serverRequests';

import type { checkForEmailConfirmedRequest } from './signUpActions';

const askWhetherConfirmed = () =>
  askController<EmailConfirmedReplyWire>(`${loginController}/VerifyEmailConfirmed`, null, {
    tempLogin: true,
    isLogin: true,
  });

/** The user is already logged in and stays so; the link has only confirmed an address. */
function* showConfirmedToMember(details: LoginDetailsWire | null | undefined) {
  const member = yield* appSelect(mitVeloraSelector.profile);
  if (details && details.Profile?.Id !== member?.profileId) {
    yield* call(() =>
      showAlert({ title: 'MailLinkConfirmedTitle', text: 'MailLinkConfirmedOther' }),
    );
  }
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
}

/** The login details if the account was created on this phone, otherwise undefined. */
function* findLoginOfThisPhone(details: LoginDetailsWire | null | undefined) {
  const email = details?.Profile?.PrimaryContact?.Email;
  if (email) return email === persistentStorage.signUpEmail.get() ? details : undefined;
  // The answer to the link was lost. The sign-up has a temporary token for asking again.
  if (!(yield* appSelect(mitVeloraSelector.tempLoginToken))) return undefined;
  const answer = yield* call(askWhetherConfirmed);
  return answer.ok ? answer.data.LoginDetails : undefined;
}

/**
 * The link in the welcome mail confirms the address. It also logs in if the account was created on
 * this phone. On other phones the new member must enter the password, because anyone could have
 * received the link.
 */
function* confirmEmail({ token = '' }: ReturnType<typeof confirmEmailRequest>) {
  const redeemed = yield* redeemLink<ConfirmEmailReplyWire>(
    `${loginController}/ConfirmEmail`,
    token,
    { ConfirmEmailToken: token },
    true,
  );
  if (!redeemed) return;
  const details = redeemed.data?.LoginDetails;
  if (yield* appSelect(mitVeloraSelector.loginToken)) {
    if (redeemed.isSure) yield* call(showConfirmedToMember, details);
    else yield* call(() => explainOldLink());
    return;
  }
  const ownLogin = yield* call(findLoginOfThisPhone, details);
  if (!ownLogin) {
    yield* call(() =>
      redeemed.isSure
        ? showAlert({ title: 'MailLinkConfirmedTitle', text: 'MailLinkConfirmedLogIn' })
        : explainOldLink(),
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

/** Offers to send the mail again, as it may not have arrived. */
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
    { mayBeEmpty: true, unclearText: 'MailUnclear' },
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
    const { isOpened } = yield* race({
      isAnswered: call(offerNewMail),
      isOpened: take('CONFIRM_EMAIL_REQUEST'),
    });
    // The member has found the mail, and opened its link.
    if (isOpened) hideAlert();
    return;
  }
  // Stored before the login, because open screens react to both.
  yield* put(setEmailIsVerified(true));
  yield* call(logIn, LoginDetails);
  yield* put(navigateForwardRequest());
}

export const confirmEmailSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof checkForEmailConfirmedRequest>>(
    'CHECK_FOR_EMAIL_CONFIRMED_REQUEST',
    showSpinnerAndErrors(checkForEmailConfirmed, 'Failed to check for email confirmed'),
  ),
  // The link works only once, so a second tap is ignored while the first is being handled.
  takeLeading(
    'CONFIRM_EMAIL_REQUEST',
    showSpinnerAndErrors(confirmEmail, 'Failed to confirm email'),
  ),
];

import { call, delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { whileDialogIsOpen } from '@/core/interruptions/interruptions';
import type { TextId } from '@/core/language/textIds';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { navigateForwardRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { startResetPasswordFlow } from '@/features/account/flow/startFlow';
import { finishLink } from '@/features/account/mailLinks/finishLink';
import type { startResetPasswordRequest } from '@/features/account/mailLinks/mailLinkActions';
import { showStillLoggedIn } from '@/features/account/mailLinks/showStillLoggedIn';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { FLOW_METHOD } from '@/features/member/flowMethods';
import {
  mitVeloraSelector,
  setFlowMethod,
  setMailLink,
  setResetPasswordToken,
  setTermsAccepted,
  type LoginData,
} from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { watchScreen } from '@/navigation/watchScreen';
import { facebookLogin } from '@/platform/facebookLogin';
import { incomingUrls } from '@/platform/incomingUrls';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import { TIMEOUT } from '@/server/requests/deadline';
import {
  askController,
  askForm,
  explainFailure,
  type RequestOptions,
} from '@/server/requests/serverRequests';

import { askApple } from './askApple';
import { finishLogin } from './finishLogin';
import { logIn } from './logIn';
import type {
  forgotPasswordRequest,
  loginEmailRequest,
  resetPasswordRequest,
  startLoginWithMethodRequest,
  loginTermsAcceptedRequest,
} from './loginActions';
import { loginController } from './loginController';
import type { ConfirmedReplyWire, LoginReplyWire } from './loginWire';

function* postEmailLogin(email = '', password = '') {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const idMapping = { Email: 'LoginFormEmail', Password: 'LoginFormPassword' };
  const form = convertToServerForm({ Email: email, Password: password }, inputModel, idMapping, {
    HasAcceptedTermsAndConditions: yield* appSelect(mitVeloraSelector.termsAccepted),
  });
  const answer = yield* askForm<LoginReplyWire>(`${loginController}/LoginEmail`, form, {
    isLogin: true,
  });
  if (answer.ok) yield* call(finishLogin, answer.data, { email, password });
}

/** Facebook and Apple send a token instead of a password. */
function* postServiceLogin(path: string, credentials: object, loginData: LoginData = {}) {
  const HasAcceptedTermsAndConditions = yield* appSelect(mitVeloraSelector.termsAccepted);
  const answer = yield* askController<LoginReplyWire>(
    `${loginController}/${path}`,
    { HasAcceptedTermsAndConditions, ...credentials },
    { isLogin: true },
  );
  if (answer.ok) yield* call(finishLogin, answer.data, loginData);
}

const postFacebookLogin = ({ token, isLimitedLogin = false }: LoginData) =>
  postServiceLogin(
    'LoginFacebook',
    { Token: token, IsLimitedLogin: isLimitedLogin },
    { token, isLimitedLogin },
  );

function* logInWithFacebook() {
  const answer = yield* call(() => whileDialogIsOpen(facebookLogin()));
  if (answer.token) yield* postFacebookLogin(answer);
}

/** Apple's code can be used only once, so each attempt requests a new one. */
function* logInWithApple() {
  const SigninData = yield* call(askApple);
  if (SigninData) yield* postServiceLogin('LoginApple', { SigninData });
}

function* startLoginWithMethod({ method }: ReturnType<typeof startLoginWithMethodRequest>) {
  yield* put(setFlowMethod(method));
  yield* method === FLOW_METHOD.APPLE ? logInWithApple() : logInWithFacebook();
}

function* logInWithEmail({ values }: ReturnType<typeof loginEmailRequest>) {
  yield* put(setFlowMethod(FLOW_METHOD.EMAIL));
  yield* postEmailLogin(values.Email, values.Password);
}

/** Repeats the login after the member has accepted the new terms. */
function* acceptTerms() {
  yield* put(setTermsAccepted());
  const { method, login } = yield* appSelect(mitVeloraSelector.flow);
  if (method === FLOW_METHOD.APPLE) yield* logInWithApple();
  else if (method === FLOW_METHOD.FACEBOOK) yield* postFacebookLogin(login);
  else yield* postEmailLogin(login.email, login.password);
}

function* forgotPassword({ values }: ReturnType<typeof forgotPasswordRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const form = convertToServerForm(values, inputModel, { Email: 'ForgotPasswordFormEmail' });
  const answer = yield* askForm(`${loginController}/ForgotPassword`, form, {
    unclearText: 'MailUnclear',
  });
  if (!answer.ok) return;
  yield* call(() =>
    showAlert({
      title: 'MitVeloraForgotPasswordAlertTitle',
      text: 'MitVeloraForgotPasswordAlertText',
    }),
  );
  yield* put(navigateForwardRequest());
}

function showAccount() {
  navigationService.popToTab();
  navigationService.navigate('MIT_VELORA_SCENE');
}

const isMemberHere = (state: AppState) => Boolean(mitVeloraSelector.loginToken(state));

/** Opens the login for the new password. It also shows new terms, if there are any. */
function* askForNewPassword() {
  navigationService.removeFromFlow(['RESET_PASSWORD_SCENE']);
  yield* delay(400);
  yield* put(startLoginRequest(MitVeloraFlowContexts.NORMAL));
}

/** After a lost answer, a refused link means that the new password may be saved. */
function* explainRefusedLink(title: TextId = 'MailLinkOverTitle') {
  incomingUrls.forgetLaunchUrl();
  yield* call(() => showAlert({ title, text: 'ResetPasswordOver' }));
  if (yield* appSelect(isMemberHere)) navigationService.removeFromFlow(['RESET_PASSWORD_SCENE']);
  else yield* call(askForNewPassword);
}

/** Whether the server still accepts the link. It does so until a new password is saved. */
const verifyLink = (Token: string, options: Pick<RequestOptions, 'retry' | 'timeout'>) =>
  askController(
    `${loginController}/VerifyResetPasswordToken`,
    { Token },
    { ...options, silentErrors: true, outlivesLogin: true, mayBeEmpty: true },
  );

/** Opens the screen for a new password if the link is still valid. */
function* startResetPassword({ token = '' }: ReturnType<typeof startResetPasswordRequest>) {
  const link = yield* appSelect((state) => mitVeloraSelector.mailLink(state, token));
  if (link === 'served') return showAccount();
  const answer = yield* verifyLink(token, { retry: 2 });
  if (!answer.ok) {
    const isRefused = answer.why === 'refused';
    if (isRefused && link === 'unanswered') return yield* call(explainRefusedLink);
    if (isRefused) incomingUrls.forgetLaunchUrl();
    return yield* call(explainFailure, answer);
  }
  yield* call(startResetPasswordFlow);
  yield* put(setResetPasswordToken(token));
}

/** Continues after the server has saved the new password. */
function* finishReset({ MustAcceptTerms, LoginDetails }: ConfirmedReplyWire, isStillOpen: boolean) {
  if (yield* appSelect(isMemberHere)) {
    navigationService.removeFromFlow(['RESET_PASSWORD_SCENE']);
    yield* showStillLoggedIn('NewPasswordKeptTitle');
  } else if (MustAcceptTerms || !LoginDetails) {
    yield* call(askForNewPassword);
  } else {
    yield* call(logIn, LoginDetails, { isByLink: true });
    if (isStillOpen) showAccount();
  }
}

function* resetPassword({ values }: ReturnType<typeof resetPasswordRequest>) {
  const isStillOpen = watchScreen();
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const token = yield* appSelect(mitVeloraSelector.resetPasswordToken);
  const idMapping = { Password: 'ResetPasswordFormPassword' };
  const form = convertToServerForm(values, inputModel, idMapping, {
    ResetPasswordToken: token,
    LoginOnSuccess: !(yield* appSelect(isMemberHere)),
  });
  const answer = yield* askForm<ConfirmedReplyWire>(`${loginController}/ResetPassword`, form, {
    silentErrors: true,
    outlivesLogin: true,
    unclearText: 'ResetPasswordUnclear',
  });
  if (answer.ok) {
    yield* call(finishLink, token);
    yield* call(finishReset, answer.data ?? {}, isStillOpen());
    return;
  }
  if (answer.why === 'unclear') yield* put(setMailLink({ token, state: 'unanswered' }));
  const isUnanswered =
    (yield* appSelect((state) => mitVeloraSelector.mailLink(state, token))) === 'unanswered';
  const link = isUnanswered ? yield* verifyLink(token, { timeout: 10 * SECOND }) : undefined;
  if (link && !link.ok && link.why === 'refused') {
    // The member has just tapped "Save", and does not think of the link.
    yield* explainRefusedLink('ChangeUnclearTitle');
    return;
  }
  // After a timeout, the server may still be working on it.
  const isUnused = answer.why === 'unclear' && link?.ok && answer.message !== TIMEOUT;
  const why = isUnused ? 'notMade' : answer.why;
  yield* explainFailure({ ...answer, why }, 'ResetPasswordUnclear');
}

export const loginSagas: SagaGroup = () => [
  takeLatest(
    'START_LOGIN_WITH_METHOD_REQUEST',
    showSpinnerAndErrors(startLoginWithMethod, 'Failed starting login with method'),
  ),
  takeLatest(
    'LOGIN_EMAIL_REQUEST',
    showSpinnerAndErrors(logInWithEmail, 'Failed logging in with email'),
  ),
  takeLatest<ReturnType<typeof loginTermsAcceptedRequest>>(
    'LOGIN_TERMS_ACCEPTED_REQUEST',
    showSpinnerAndErrors(acceptTerms, 'Failed to accept terms'),
  ),
  takeLatest(
    'FORGOT_PASSWORD_REQUEST',
    showSpinnerAndErrors(forgotPassword, 'Failed to handle forgot password'),
  ),
  takeLatest(
    'START_RESET_PASSWORD_REQUEST',
    showSpinnerAndErrors(startResetPassword, 'Failed to handle start reset password'),
  ),
  takeLatest(
    'RESET_PASSWORD_REQUEST',
    showSpinnerAndErrors(resetPassword, 'Failed to handle reset password'),
  ),
];

import { call, delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { navigateForwardRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { FLOW_METHOD } from '@/features/account/flow/flowMethods';
import { startResetPasswordFlow } from '@/features/account/flow/startFlow';
import { finishLink } from '@/features/account/mailLinks/finishLink';
import type { startResetPasswordRequest } from '@/features/account/mailLinks/mailLinkActions';
import { showStillLoggedIn } from '@/features/account/mailLinks/showStillLoggedIn';
import {
  mitVeloraSelector,
  setFlowMethod,
  setMailLink,
  setResetPasswordToken,
  setTermsAccepted,
  type LoginData,
} from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { appleSignIn } from '@/platform/appleSignIn';
import { facebookLogin } from '@/platform/facebookLogin';
import { incomingUrls } from '@/platform/incomingUrls';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import { askController, askForm, explainFailure } from '@/server/requests/serverRequests';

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
import type { ConfirmedReplyWire, LoginDetailsWire, LoginReplyWire } from './loginWire';

function* postEmailLogin(email = '', password = '') {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const idMapping = { Email: 'LoginFormEmail', Password: 'LoginFormPassword' };
  const form = convertToServerForm({ Email: email, Password: password }, inputModel, idMapping, {
    HasAcceptedTermsAndConditions: yield* appSelect(mitVeloraSelector.termsAccepted),
  });
  const answer = yield* askForm<LoginReplyWire>(`${loginController}/LoginEmail`, form);
  if (answer.ok) yield* call(finishLogin, answer.data, { email, password });
}

/** Facebook and Apple send a token instead of a password. */
function* postServiceLogin(path: string, credentials: object, loginData: LoginData = {}) {
  const HasAcceptedTermsAndConditions = yield* appSelect(mitVeloraSelector.termsAccepted);
  const answer = yield* askController<LoginReplyWire>(`${loginController}/${path}`, {
    HasAcceptedTermsAndConditions,
    ...credentials,
  });
  if (answer.ok) yield* call(finishLogin, answer.data, loginData);
}

const postFacebookLogin = ({ token, isLimitedLogin = false }: LoginData) =>
  postServiceLogin(
    'LoginFacebook',
    { Token: token, IsLimitedLogin: isLimitedLogin },
    { token, isLimitedLogin },
  );

function* logInWithFacebook() {
  const answer = yield* call(facebookLogin);
  if (answer.token) yield* postFacebookLogin(answer);
}

/** Apple's code can be used only once, so each attempt requests a new one. */
function* logInWithApple() {
  const SigninData = yield* call(appleSignIn.ask);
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
  const answer = yield* askForm(`${loginController}/ForgotPassword`, form);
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

/** Opens the screen for a new password if the link is still valid. */
function* startResetPassword({ token = '' }: ReturnType<typeof startResetPasswordRequest>) {
  const link = yield* appSelect((state) => mitVeloraSelector.mailLink(state, token));
  if (link === 'served') return showAccount();
  const answer = yield* askController(
    `${loginController}/VerifyResetPasswordToken`,
    { Token: token },
    { retry: 2, outlivesLogin: true, mayBeEmpty: true },
  );
  if (!answer.ok) {
    if (answer.why === 'refused') incomingUrls.forgetLaunchUrl();
    return;
  }
  yield* call(startResetPasswordFlow);
  yield* put(setResetPasswordToken(token));
}

/** Continues after the server has saved the new password. */
function* finishReset(details: LoginDetailsWire | null | undefined, wasLoggedIn: boolean) {
  if (details && !wasLoggedIn) yield* call(logIn, details, { isByLink: true });
  navigationService.removeFromFlow(['RESET_PASSWORD_SCENE']);
  if (wasLoggedIn) {
    yield* showStillLoggedIn('NewPasswordKeptTitle');
    return;
  }
  if (!details) {
    // Logging in with the new password also shows new terms, if there are any.
    yield* delay(400);
    yield* put(startLoginRequest(MitVeloraFlowContexts.NORMAL));
    return;
  }
  showAccount();
}

function* resetPassword({ values }: ReturnType<typeof resetPasswordRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const isLoggedIn = Boolean(yield* appSelect(mitVeloraSelector.loginToken));
  const token = yield* appSelect(mitVeloraSelector.resetPasswordToken);
  const link = yield* appSelect((state) => mitVeloraSelector.mailLink(state, token));
  const idMapping = { Password: 'ResetPasswordFormPassword' };
  const form = convertToServerForm(values, inputModel, idMapping, {
    ResetPasswordToken: token,
    LoginOnSuccess: !isLoggedIn,
  });
  const answer = yield* askForm<ConfirmedReplyWire>(`${loginController}/ResetPassword`, form, {
    silentErrors: true,
    outlivesLogin: true,
  });
  if (answer.ok) {
    yield* call(finishLink, token);
    const { MustAcceptTerms, LoginDetails } = answer.data ?? {};
    yield* call(finishReset, MustAcceptTerms ? null : LoginDetails, isLoggedIn);
  } else if (answer.why === 'refused' && answer.errorCode && link === 'unanswered') {
    // The password was saved earlier, but the answer did not arrive.
    yield* call(finishLink, token);
    if (!isLoggedIn) {
      yield* call(() => showAlert({ title: 'NewPasswordKeptTitle', text: 'NewPasswordKeptText' }));
    }
    yield* call(finishReset, null, isLoggedIn);
  } else {
    if (answer.why === 'unknown') yield* put(setMailLink({ token, state: 'unanswered' }));
    yield* call(explainFailure, answer);
  }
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

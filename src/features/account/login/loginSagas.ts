import { call, delay, put } from 'typed-redux-saga';

import { showAlertWithOkActionWithPromise, showErrorRawText } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { navigateForwardRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { FLOW_METHOD } from '@/features/account/flow/flowMethods';
import { startResetPasswordFlow } from '@/features/account/flow/startFlow';
import type { startResetPasswordRequest } from '@/features/account/mailLinks/mailLinkActions';
import {
  mitVeloraSelector,
  setFlowMethod,
  setResetPasswordToken,
  setTermsAccepted,
  type LoginData,
} from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { appleSignIn } from '@/platform/appleSignIn';
import { facebookLogin } from '@/platform/facebookLogin';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm, type FieldTexts } from '@/server/forms/serverForms';
import {
  handleControllerFormRequest,
  handleControllerRequest,
} from '@/server/requests/serverRequests';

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

const fail = (error: Error) => {
  throw error;
};

function* postEmailLogin(email = '', password = '') {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const idMapping = { Email: 'LoginFormEmail', Password: 'LoginFormPassword' };
  const form = convertToServerForm({ Email: email, Password: password }, inputModel, idMapping, {
    HasAcceptedTermsAndConditions: yield* appSelect(mitVeloraSelector.termsAccepted),
  });
  yield* handleControllerFormRequest<LoginReplyWire>(`${loginController}/LoginEmail`, form, {
    idMapping,
    formErrors: fail,
    success: (reply) => finishLogin(reply, { email, password }),
  });
}

/** Facebook and Apple: their token in place of a password. */
function* postServiceLogin(path: string, credentials: object, loginData: LoginData = {}) {
  const HasAcceptedTermsAndConditions = yield* appSelect(mitVeloraSelector.termsAccepted);
  yield* handleControllerRequest<LoginReplyWire>(
    `${loginController}/${path}`,
    'post',
    { HasAcceptedTermsAndConditions, ...credentials },
    { success: (reply) => finishLogin(reply, loginData) },
  );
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

/** Apple's code serves once: a second attempt asks for a new one. */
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

/** Sends the login again that was answered with new terms. */
function* acceptTerms() {
  yield* put(setTermsAccepted());
  const { method, login } = yield* appSelect(mitVeloraSelector.flow);
  if (method === FLOW_METHOD.APPLE) yield* logInWithApple();
  else if (method === FLOW_METHOD.FACEBOOK) yield* postFacebookLogin(login);
  else yield* postEmailLogin(login.email, login.password);
}

function* forgotPassword({ values }: ReturnType<typeof forgotPasswordRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const idMapping = { Email: 'ForgotPasswordFormEmail' };
  const form = convertToServerForm(values, inputModel, idMapping);
  yield* handleControllerFormRequest(`${loginController}/ForgotPassword`, form, {
    idMapping,
    formErrors: fail,
    failure: (message) => fail(new Error(message)),
    *success() {
      const getText = yield* appSelect(textSelector.getText);
      yield* call(() =>
        showAlertWithOkActionWithPromise(
          getText,
          'MitVeloraForgotPasswordAlertTitle',
          'MitVeloraForgotPasswordAlertText',
          'Ok',
        ),
      );
      yield* put(navigateForwardRequest());
    },
  });
}

/** The link of a mail asks for a new password; an old link opens nothing. */
function* startResetPassword({ token = '' }: ReturnType<typeof startResetPasswordRequest>) {
  yield* handleControllerRequest(
    `${loginController}/VerifyResetPasswordToken`,
    'post',
    { Token: token },
    {
      retry: 2,
      *success() {
        yield* call(startResetPasswordFlow);
        yield* put(setResetPasswordToken(token));
      },
    },
  );
}

function* finishReset({ MustAcceptTerms, LoginDetails }: ConfirmedReplyWire, wasLoggedIn: boolean) {
  if (!wasLoggedIn && !MustAcceptTerms) yield* call(logIn, LoginDetails);
  navigationService.removeFromFlow(['RESET_PASSWORD_SCENE']);
  if (wasLoggedIn) return;
  if (MustAcceptTerms) {
    // The new password is good: a login with it shows the terms.
    yield* delay(400);
    yield* put(startLoginRequest(MitVeloraFlowContexts.NORMAL));
    return;
  }
  navigationService.popToTab();
  navigationService.navigate('MIT_VELORA_SCENE');
}

function* resetPassword({ values }: ReturnType<typeof resetPasswordRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const isLoggedIn = yield* appSelect(mitVeloraSelector.isLoggedIn);
  const idMapping = { Password: 'ResetPasswordFormPassword' };
  const form = convertToServerForm(values, inputModel, idMapping, {
    ResetPasswordToken: yield* appSelect(mitVeloraSelector.resetPasswordToken),
    LoginOnSuccess: !isLoggedIn,
  });
  yield* handleControllerFormRequest<ConfirmedReplyWire>(`${loginController}/ResetPassword`, form, {
    idMapping,
    success: (reply) => finishReset(reply, isLoggedIn),
    *formErrors(_: Error, errors: FieldTexts) {
      const getText = yield* appSelect(textSelector.getText);
      showErrorRawText(getText, Object.values(errors)[0] ?? getText('ErrorTextGeneric'));
    },
  });
}

export const loginSagas: SagaGroup = () => [
  takeLatest(
    'START_LOGIN_WITH_METHOD_REQUEST',
    showSpinner(catchErrorAndAlert(startLoginWithMethod, 'Failed starting login with method')),
  ),
  takeLatest(
    'LOGIN_EMAIL_REQUEST',
    showSpinner(catchErrorAndAlert(logInWithEmail, 'Failed logging in with email')),
  ),
  takeLatest<ReturnType<typeof loginTermsAcceptedRequest>>(
    'LOGIN_TERMS_ACCEPTED_REQUEST',
    showSpinner(catchErrorAndAlert(acceptTerms, 'Failed to accept terms')),
  ),
  takeLatest(
    'FORGOT_PASSWORD_REQUEST',
    showSpinner(catchErrorAndAlert(forgotPassword, 'Failed to handle forgot password')),
  ),
  takeLatest(
    'START_RESET_PASSWORD_REQUEST',
    showSpinner(catchErrorAndAlert(startResetPassword, 'Failed to handle start reset password')),
  ),
  takeLatest(
    'RESET_PASSWORD_REQUEST',
    showSpinner(catchErrorAndAlert(resetPassword, 'Failed to handle reset password')),
  ),
];

import { call, put } from 'typed-redux-saga';

import { whileDialogIsOpen } from '@/core/interruptions/interruptions';
import { forgetMember } from '@/core/member/forgetMember';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { postSignupHandling } from '@/features/account/events/accountEventActions';
import { navigateForwardRequest } from '@/features/account/flow/flowActions';
import { askApple } from '@/features/account/login/askApple';
import { finishLogin } from '@/features/account/login/finishLogin';
import { loginController } from '@/features/account/login/loginController';
import type { LoginReplyWire, SignUpReplyWire } from '@/features/account/login/loginWire';
import { FLOW_METHOD } from '@/features/member/flowMethods';
import {
  mitVeloraSelector,
  removeTermsAccepted,
  setAskForPermission,
  setFlowMethod,
  setResendEmailToken,
  setTempEmail,
  setTempLoginToken,
  setTermsAccepted,
  setTermsData,
  type LoginData,
} from '@/features/member/mitVeloraSlice';
import { facebookLogin } from '@/platform/facebookLogin';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import type { Parameters } from '@/server/requests/serverApi';
import { askController, askForm } from '@/server/requests/serverRequests';

import type {
  createEmailRequest,
  startCreateAccountWithMethodRequest,
  createGetTermsAndConditions,
  createTermsAcceptedRequest,
} from './signUpActions';

/** Loads the terms; returns whether that worked. */
function* loadTerms() {
  const answer = yield* askController<{ TermsAndConditions: string }>(
    `${loginController}/TermsAndConditions`,
  );
  if (answer.ok) yield* put(setTermsData(answer.data.TermsAndConditions));
  return answer.ok;
}

/** Loads the terms again, because they may have changed since the screen was opened. */
function* startWithMethod({ method }: ReturnType<typeof startCreateAccountWithMethodRequest>) {
  yield* put(setFlowMethod(method));
  if (yield* loadTerms()) yield* put(navigateForwardRequest(method));
}

/**
 * Facebook and Apple have already confirmed the address, so the new member is logged in at once.
 */
function* postServiceSignUp(path: string, credentials: Parameters, loginData: LoginData = {}) {
  const answer = yield* askController<LoginReplyWire>(`${loginController}/${path}`, credentials, {
    isLogin: true,
    unclearText: 'SignUpUnclear',
  });
  if (!answer.ok) return;
  yield* call(finishLogin, answer.data, loginData);
  yield* put(postSignupHandling());
}

function* signUpWithFacebook() {
  const { token, isLimitedLogin = false } = yield* call(() => whileDialogIsOpen(facebookLogin()));
  if (!token) return;
  const credentials = { Token: token, IsLimitedLogin: isLimitedLogin };
  yield* postServiceSignUp('SignupFacebook', credentials, { token, isLimitedLogin });
}

function* signUpWithApple() {
  const SigninData = yield* call(askApple);
  if (SigninData) yield* postServiceSignUp('SignupApple', { SigninData });
}

function* acceptTerms() {
  yield* put(setTermsAccepted());
  const method = yield* appSelect(mitVeloraSelector.flowMethod);
  if (method === FLOW_METHOD.EMAIL) {
    yield* put(navigateForwardRequest());
    return;
  }
  try {
    yield* method === FLOW_METHOD.APPLE ? signUpWithApple() : signUpWithFacebook();
  } finally {
    // Whether this attempt worked or not, the terms must be accepted again for the next one.
    yield* put(removeTermsAccepted());
  }
}

function* signUpWithEmail({ values }: ReturnType<typeof createEmailRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const form = convertToServerForm(values, inputModel, {
    Email: 'Email',
    PasswordStrict: 'Password',
  });
  const answer = yield* askForm<SignUpReplyWire>(`${loginController}/SignupEmail`, form, {
    unclearText: 'MailUnclear',
  });
  if (!answer.ok) return;
  if (!answer.data) throw new Error('Sign-up without data');
  const { data: reply } = answer;
  const { isLoggedIn, hasLogin } = mitVeloraSelector;
  // The app has asked a member for an expired login, and now has a new member instead.
  if ((yield* appSelect(isLoggedIn)) && !(yield* appSelect(hasLogin)))
    yield* forgetMember('expired');
  const email = reply.Email ?? null;
  persistentStorage.signUpEmail.set(email);
  // Stored so that the purchase can fill them in.
  persistentStorage.purchaseFirstName.set(values.FirstName);
  persistentStorage.purchaseLastName.set(values.LastName);
  yield* put(setAskForPermission(!reply.HasEmailPermission));
  yield* put(setTempLoginToken(reply.TempLoginToken ?? null));
  yield* put(setTempEmail(email));
  yield* put(setResendEmailToken(reply.ResendConfirmEmailToken ?? null));
  const known = { firstName: reply.FirstName ?? undefined, email: reply.Email ?? undefined };
  yield* put(navigateForwardRequest(undefined, known));
  yield* put(postSignupHandling());
}

export const createAccountSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof createGetTermsAndConditions>>(
    'CREATE_LOGIN_GET_TERMS_AND_CONDITIONS',
    showSpinnerAndErrors(loadTerms, 'Failed to get terms and conditions'),
  ),
  takeLatest(
    'START_CREATE_ACCOUNT_WITH_METHOD_REQUEST',
    showSpinnerAndErrors(startWithMethod, 'Failed create account with method'),
  ),
  takeLatest<ReturnType<typeof createTermsAcceptedRequest>>(
    'CREATE_TERMS_ACCEPTED_REQUEST',
    showSpinnerAndErrors(acceptTerms, 'Failed to handle terms accepted'),
  ),
  takeLatest(
    'CREATE_EMAIL_REQUEST',
    showSpinnerAndErrors(signUpWithEmail, 'Failed to create with email'),
  ),
];

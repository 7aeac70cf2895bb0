import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { introNavigateNextRequest } from '@/core/start/introActions';
import { appSelect } from '@/core/store/select';
import {
  endFlow,
  mitVeloraSelector,
  resetFlow,
  setInitialEmail,
} from '@/features/account/mitVeloraSlice';
import { createTermsAcceptedRequest } from '@/features/account/signUp/signUpActions';
import { receiveCardTokenRequest } from '@/features/passes/assignCard/assignCardActions';
import { assignCardSelectors } from '@/features/passes/assignCard/assignCardSlice';
import { handleRidePhotosLinkRequest } from '@/features/ridephotos/ridePhotoActions';
import { onMitVeloraPurchaseFlowSuccess } from '@/features/shop/checkout/onMitVeloraPurchaseFlowSuccess';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import type {
  navigateForwardRequest,
  startCreateRequest,
  startLoginRequest,
  LoginFinishedRequest,
} from './flowActions';
import { MitVeloraFlowContexts } from './flowContexts';
import { FLOW_METHOD } from './flowMethods';

type Start = ReturnType<typeof startLoginRequest | typeof startCreateRequest>;
type Forward = ReturnType<typeof navigateForwardRequest>;

function* startFlow({ type, context, email }: Start) {
  const asLogin = type === 'START_LOGIN_REQUEST';
  // A purchase may have asked for the buyer's address already.
  const initialEmail = email || (yield* appSelect(mitVeloraSelector.initialEmail));
  yield* put(resetFlow({ asLogin, context }));
  if (initialEmail) yield* put(setInitialEmail(initialEmail));
  const { getLoginMethodScene } = mitVeloraScenes;
  const { getCreateAccountMethodScene } = shopScenes;
  yield* put(appLinkRequest((asLogin ? getLoginMethodScene : getCreateAccountMethodScene)()));
}

/** The purchase takes over once, however many ask for it. */
function* handBackToPurchase() {
  if ((yield* appSelect(mitVeloraSelector.flowContext)) !== MitVeloraFlowContexts.PURCHASE) {
    return false;
  }
  yield* put(endFlow());
  yield* call(onMitVeloraPurchaseFlowSuccess);
  return true;
}

/** What started the login goes on. */
function* finishLoginFlow() {
  if (yield* call(handBackToPurchase)) return;
  const context = yield* appSelect(mitVeloraSelector.flowContext);
  if (context === MitVeloraFlowContexts.INTRO) {
    yield* put(introNavigateNextRequest(true));
  } else if (context === MitVeloraFlowContexts.RIDEPHOTOS) {
    yield* put(popRequest());
    yield* delay(400);
    yield* put(handleRidePhotosLinkRequest());
  } else if (context === MitVeloraFlowContexts.RECEIVECARD) {
    const token = yield* appSelect(assignCardSelectors.receiveCardToken);
    yield* put(receiveCardTokenRequest(token ?? ''));
  }
}

/** The new account's address is confirmed: what is still unknown of the member is asked for. */
function* askForPersonalData() {
  yield* delay(0);
  navigationService.removeFromFlow(['EMAIL_SENT_SCENE']);
  navigationService.popToTab();
  navigationService.navigate('UPDATE_PERSONAL_DATA_SCENE');
}

function* tellOfMail({ payload }: Forward) {
  if (yield* call(handBackToPurchase)) return;
  navigationService.removeFromFlow([
    'CREATE_ACCOUNT_SCENE',
    'CREATE_ACCOUNT_METHOD_SCENE',
    'LOGIN_METHOD_SCENE',
  ]);
  const { firstName = '', email = '' } = payload ?? {};
  yield* put(appLinkRequest(mitVeloraScenes.getEmailSentScene(firstName, email)));
}

function* leaveSignUpMethod() {
  const { termsAccepted, method } = yield* appSelect(mitVeloraSelector.flow);
  if (!termsAccepted) yield* put(createTermsAcceptedRequest());
  else if (method === FLOW_METHOD.EMAIL) {
    yield* put(appLinkRequest(mitVeloraScenes.getCreateAccountScene()));
  }
}

type Steps = Partial<Record<string, (forward: Forward) => Generator>>;

/** The step that follows each screen, also when the visitor looked at the sign-up before. */
const loginSteps: Steps = {
  *LOGIN_SCENE({ forwardType }) {
    if (forwardType !== 'forgotPassword') return;
    yield* put(appLinkRequest(mitVeloraScenes.getForgotPasswordScene()));
  },
  *FORGOT_PASSWORD_SCENE() {
    yield* put(popRequest());
  },
};

const createSteps: Steps = {
  CREATE_ACCOUNT_METHOD_SCENE: leaveSignUpMethod,
  CREATE_ACCOUNT_SCENE: tellOfMail,
};

function* navigateForward(forward: Forward) {
  const { name } = navigationService.getCurrentRoute();
  const { emailIsVerified } = yield* appSelect(mitVeloraSelector.flow);
  // Whoever has just become a member is done with all other steps, whatever is on the screen.
  const isNewMember = emailIsVerified && (yield* appSelect(mitVeloraSelector.isLoggedIn));
  const step = isNewMember ? askForPersonalData : (loginSteps[name] ?? createSteps[name]);
  if (step) yield* call(step, forward);
}

export const flowSagas: SagaGroup = () => [
  takeLatest(['START_LOGIN_REQUEST', 'START_CREATE_REQUEST'], startFlow),
  takeLatest('NAVIGATE_FORWARD_REQUEST', navigateForward),
  takeLeading<ReturnType<typeof LoginFinishedRequest>>('LOGIN_FINISHED', finishLoginFlow),
];

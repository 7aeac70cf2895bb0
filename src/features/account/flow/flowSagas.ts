/*
 * Leads a visitor through login and sign-up and back to whatever asked for them. A start request
 * resets the flow in the store and opens the first screen. From there, each forward request looks
 * up the next step by the name of the current screen. The context stored at the start decides
 * where the visitor goes once the login is finished; a purchase also continues right after a
 * sign-up, before the mail is confirmed.
 */
import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { introNavigateNextRequest } from '@/core/start/introActions';
import { appSelect } from '@/core/store/select';
import { createTermsAcceptedRequest } from '@/features/account/signUp/signUpActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { FLOW_METHOD } from '@/features/member/flowMethods';
import {
  endFlow,
  mitVeloraSelector,
  resetFlow,
  setInitialEmail,
} from '@/features/member/mitVeloraSlice';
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

type Start = ReturnType<typeof startLoginRequest | typeof startCreateRequest>;
type Forward = ReturnType<typeof navigateForwardRequest>;

function* startFlow({ type, context, email }: Start) {
  const asLogin = type === 'START_LOGIN_REQUEST';
  // The purchase may already know the buyer's address.
  const initialEmail = email || (yield* appSelect(mitVeloraSelector.initialEmail));
  // The address is read before this reset and put back after it, as the reset begins a new flow.
  // An address given with the request wins over the stored one.
  yield* put(resetFlow({ asLogin, context }));
  if (initialEmail) yield* put(setInitialEmail(initialEmail));
  const { getLoginMethodScene } = mitVeloraScenes;
  const { getCreateAccountMethodScene } = shopScenes;
  yield* put(appLinkRequest((asLogin ? getLoginMethodScene : getCreateAccountMethodScene)()));
}

const continuePurchase = showSpinner(function* () {
  yield* call(onMitVeloraPurchaseFlowSuccess);
});

/**
 * Continues the purchase that asked for the login. Does so only once, even if called several times.
 */
function* handBackToPurchase() {
  // The result tells the caller whether the purchase has taken over. On false, the caller goes on
  // with its own next step.
  if ((yield* appSelect(mitVeloraSelector.flowContext)) !== MitVeloraFlowContexts.PURCHASE) {
    return false;
  }
  // Ending the flow first removes the purchase context, so a second call stops at the check above
  // and doesn't continue the purchase again.
  yield* put(endFlow());
  yield* call(continuePurchase);
  return true;
}

/** Continues what the visitor was doing before the login. */
function* finishLoginFlow() {
  if (yield* call(handBackToPurchase)) return;
  // A context without a branch below, such as NORMAL, needs no further step.
  const context = yield* appSelect(mitVeloraSelector.flowContext);
  if (context === MitVeloraFlowContexts.INTRO) {
    yield* put(introNavigateNextRequest(true));
  } else if (context === MitVeloraFlowContexts.RIDEPHOTOS) {
    yield* put(popRequest());
    // Gives the closing screen 400 ms to go away before the link to the ride photos is handled.
    yield* delay(400);
    yield* put(handleRidePhotosLinkRequest());
  } else if (context === MitVeloraFlowContexts.RECEIVECARD) {
    const token = yield* appSelect(assignCardSelectors.receiveCardToken);
    yield* put(receiveCardTokenRequest(token ?? ''));
  }
}

/** After a new member has confirmed the e-mail address, asks for the missing details. */
function* askForPersonalData() {
  // Lets the work that is already under way finish before the screens change.
  yield* delay(0);
  navigationService.removeFromFlow(['EMAIL_SENT_SCENE']);
  // The server's answer may be late, and the member may be paying by now.
  if (navigationService.isPaying()) return;
  // Closes the screens above the tabs first, so that going back from the personal details leads to
  // a tab and not into the finished sign-up.
  navigationService.popToTab();
  navigationService.navigate('UPDATE_PERSONAL_DATA_SCENE');
}

function* showEmailSent({ payload }: Forward) {
  // A buyer skips the screen about the mail and returns to the purchase at once.
  if (yield* call(handBackToPurchase)) return;
  // Going back from the screen about the mail must not lead to the form of an account that has
  // already been made.
  navigationService.removeFromFlow([
    'CREATE_ACCOUNT_SCENE',
    'CREATE_ACCOUNT_METHOD_SCENE',
    'LOGIN_METHOD_SCENE',
  ]);
  const { firstName = '', email = '' } = payload ?? {};
  yield* put(appLinkRequest(mitVeloraScenes.getEmailSentScene(firstName, email)));
}

function* continueSignUp() {
  const { termsAccepted, method } = yield* appSelect(mitVeloraSelector.flow);
  // The terms come first for every method. Once they are accepted, only the sign-up by e-mail has
  // a form to open here.
  if (!termsAccepted) yield* put(createTermsAcceptedRequest());
  else if (method === FLOW_METHOD.EMAIL) {
    yield* put(appLinkRequest(mitVeloraScenes.getCreateAccountScene()));
  }
}

/**
 * The keys are names of screens. A screen without an entry has no next step, and a forward request
 * from it does nothing.
 */
type Steps = Partial<Record<string, (forward: Forward) => Generator>>;

/** What follows after each screen. These also apply if the visitor opened the sign-up first. */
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
  CREATE_ACCOUNT_METHOD_SCENE: continueSignUp,
  CREATE_ACCOUNT_SCENE: showEmailSent,
};

function* navigateForward(forward: Forward) {
  const { name } = navigationService.getCurrentRoute();
  const { emailIsVerified } = yield* appSelect(mitVeloraSelector.flow);
  // A new member who has just confirmed the address goes straight to the personal details, from any
  // screen.
  const isNewMember = emailIsVerified && (yield* appSelect(mitVeloraSelector.isLoggedIn));
  // A new member comes before the tables, so the personal details open even from a screen that has
  // a step of its own.
  const step = isNewMember ? askForPersonalData : (loginSteps[name] ?? createSteps[name]);
  if (step) yield* call(step, forward);
}

/**
 * A new start or forward request replaces one that is still running. `LOGIN_FINISHED` is instead
 * ignored while an earlier one is being handled, so the visitor is not sent on twice.
 */
export const flowSagas: SagaGroup = () => [
  takeLatest(['START_LOGIN_REQUEST', 'START_CREATE_REQUEST'], startFlow),
  takeLatest('NAVIGATE_FORWARD_REQUEST', navigateForward),
  takeLeading<ReturnType<typeof LoginFinishedRequest>>('LOGIN_FINISHED', finishLoginFlow),
];

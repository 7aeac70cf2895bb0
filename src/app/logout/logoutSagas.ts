import { eventChannel } from 'redux-saga';
import { call, delay, put, race, take } from 'typed-redux-saga';

import { whenNotOccupied } from '@/core/interruptions/interruptions';
import { forgetMember } from '@/core/member/forgetMember';
import { memberLeft, type MemberLeft } from '@/core/member/memberLeft';
import { takeEvery, takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { DAY } from '@/core/time/durations';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import type {
  logOutOnTokenExpiredRequest,
  logOutRequest,
} from '@/features/account/login/loginActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { mitVeloraSelector, setIsLoggedIn, setLoginToken } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationRef, navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { OVERLAY_SHOWN_MS } from '@/ui/spinner/overlayTimes';

function* logOut() {
  // Otherwise the visitor sees the login for a moment, because the account turns into it.
  if (navigationService.isMemberScreenOpen()) {
    yield* delay(OVERLAY_SHOWN_MS);
    navigationService.navigate('HOME_SCENE');
  }
  yield* forgetMember('loggedOut');
  yield* delay(1000);
  // Twice, because the usage statistics count the account page twice at a logout.
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
  yield* put(appLinkRequest(scenes.getHomeScene()));
}

/** The screens of a login, and of a sign-up that the user started from there. */
const loginScreens: SceneKey[] = [
  'LOGIN_METHOD_SCENE',
  'LOGIN_SCENE',
  'TERMS_SCENE',
  'FORGOT_PASSWORD_SCENE',
  'RESET_PASSWORD_SCENE',
  'CREATE_ACCOUNT_METHOD_SCENE',
  'CREATE_ACCOUNT_SCENE',
  'EMAIL_SENT_SCENE',
];

/** Waits until one of these screens is open, or until all are closed. */
function* waitUntil(isOpen: boolean, screens: SceneKey[]) {
  const moves = eventChannel<true>((emit) => navigationRef.addListener('state', () => emit(true)));
  // The phone can replace the app's window. Until the new one is ready, no screen is open.
  const isReached = () =>
    navigationRef.isReady() && navigationService.isOpenAboveTabs(screens) === isOpen;
  try {
    // `moves` does not report from the new window, so this also looks every 100 ms.
    while (!isReached()) yield* race([take(moves), delay(100)]);
  } finally {
    moves.close();
  }
}

/** Returns when the login has closed again, or is not needed any more. */
function* openLogin(email: string | undefined) {
  // If the member has just tapped to pay, the purchase closes the payment and opens the login by itself.
  // An iPhone would close a login that is already open above the payment.
  const isPurchaseBusy = (state: AppState) =>
    navigationService.isPaying() && spinnerSelector.isTapAwaited(state);
  // Without a window, the login cannot open.
  while (!navigationRef.isReady() || (yield* appSelect(isPurchaseBusy))) yield* delay(100);
  if (canAskForLogin()) yield* put(startLoginRequest(MitVeloraFlowContexts.NORMAL, email));
  // A link may have closed the member's screens in the meantime.
  else if (!navigationService.isOpenAboveTabs(loginScreens)) return;
  yield* waitUntil(true, loginScreens);
  yield* waitUntil(false, loginScreens);
}

/** Waits for a tap that the server refuses, because the member must log in for it. */
function* waitForRefusedTap() {
  while (!(yield* appSelect(spinnerSelector.isTapAwaited))) {
    yield* take('LOG_OUT_TOKEN_EXPIRED_REQUEST');
  }
}

/**
 * Lets members finish: they may be showing a code at the gate, which needs no server. A day later the
 * login opens in any case, so that nobody's data stays on a phone that was put away.
 */
const waitForGoodMoment = () => race([call(whenNotOccupied), call(waitForRefusedTap), delay(DAY)]);

/**
 * Whether the login may open: a member's data is open, and no login, sign-up or form for a new password
 * is. The link to that form works only once.
 */
const canAskForLogin = () =>
  navigationService.isMemberScreenOpen() && !navigationService.isOpenAboveTabs(loginScreens);

/**
 * The server no longer accepts the login. If their own data is open, members are asked to log in again
 * and then continue there. Otherwise they are logged out without a message.
 */
function* logOutTokenExpired() {
  const login = yield* appSelect(mitVeloraSelector.loginToken);
  if (canAskForLogin()) yield* waitForGoodMoment();
  // The member has logged out in the meantime, or in again by a link.
  if ((yield* appSelect(mitVeloraSelector.loginToken)) !== login) return;
  const isCovered = yield* appSelect(mainSelector.showLoading);
  if (!isCovered && canAskForLogin()) {
    const email = yield* appSelect(mitVeloraSelector.primaryEmail);
    // The expired login must not be sent with the requests of the new one.
    yield* put(setLoginToken(null));
    const { isOver } = yield* race({
      // Somebody else may log in or sign up instead, which ends the old login.
      isOver: take([setIsLoggedIn.type, memberLeft.type]),
      isGivenUp: call(openLogin, email ?? undefined),
    });
    if (isOver) return;
  }
  yield* forgetMember('expired');
}

function* closeMemberScreens(): Generator {
  // An iPhone cannot close a screen below the bank's page without loading that page again.
  yield* waitUntil(false, ['APP_SHOP_PAYING_WEBVIEW_SCENE']);
  navigationService.closeMemberScreens();
}

export const logoutSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof logOutRequest>>(
    'LOG_OUT_REQUEST',
    showSpinnerAndErrors(logOut, 'Failed to log out'),
  ),
  // Every request with an expired login puts this action, but one logout is enough.
  takeLeading<ReturnType<typeof logOutOnTokenExpiredRequest>>(
    'LOG_OUT_TOKEN_EXPIRED_REQUEST',
    logOutTokenExpired,
  ),
  takeEvery<MemberLeft>('MEMBER_LEFT', closeMemberScreens),
];

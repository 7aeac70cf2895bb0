import { delay, put } from 'typed-redux-saga';

import {
  hideApp,
  hideLoading,
  hideStandInNavigation,
  setAppContentReady,
  setOverlayForApp,
  setOverlayForStandIn,
  setShowAndroidKillSwitch,
  setShowKillSwitch,
  showApp,
  showLoading,
} from '@/core/start/mainSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

/** The animation plays on over what comes next for a moment. */
const CURTAIN = 1000;

/** Raises the loading screen. It mounts anew and asks for a load of its own. */
export function* doShowLoading() {
  yield* put(showLoading());
  yield* put(hideApp());
  yield* put(setShowKillSwitch(false));
  yield* put(setOverlayForApp({ show: false, fade: true }));
  yield* put(setOverlayForStandIn({ show: false, fade: true }));
  yield* put(hideStandInNavigation());
  yield* put(setAppContentReady(false));
  yield* delay(500);
  yield* put(appLinkRequest(scenes.getHomeScene()));
}

export function* doShowApp() {
  yield* put(showApp());
  yield* put(setShowKillSwitch(false));
  yield* put(setAppContentReady(true));
  yield* delay(CURTAIN);
  yield* put(hideLoading());
}

function* coverApp() {
  yield* put(setAppContentReady(true));
  yield* delay(CURTAIN);
  yield* put(hideApp());
  yield* put(hideLoading());
}

export function* doShowKillSwitch() {
  yield* put(setShowKillSwitch(true));
  yield* coverApp();
}

export function* doShowAndroidKillSwitch() {
  yield* put(setShowAndroidKillSwitch(true));
  yield* coverApp();
}

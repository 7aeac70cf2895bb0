import { delay, put } from 'typed-redux-saga';

import {
  hideApp,
  hideLoading,
  setAppContentReady,
  setShowAndroidKillSwitch,
  setShowKillSwitch,
  showApp,
  showLoading,
} from '@/core/start/mainSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

/** The loading screen stays this long above what comes next, while that is rendered. */
const HIDE_LOADING_AFTER_MS = 1000;

/** Shows the loading screen. When it is mounted, it loads the data again. */
export function* doShowLoading() {
  yield* put(showLoading());
  yield* put(hideApp());
  yield* put(setShowKillSwitch(false));
  yield* put(setAppContentReady(false));
  yield* delay(500);
  yield* put(appLinkRequest(scenes.getHomeScene()));
}

export function* doShowApp() {
  yield* put(showApp());
  yield* put(setShowKillSwitch(false));
  yield* put(setAppContentReady(true));
  yield* delay(HIDE_LOADING_AFTER_MS);
  yield* put(hideLoading());
}

function* coverApp() {
  yield* put(setAppContentReady(true));
  yield* delay(HIDE_LOADING_AFTER_MS);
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

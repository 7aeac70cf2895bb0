import type { Task } from 'redux-saga';
import { call, cancelled, delay, fork, join, put, race, take } from 'typed-redux-saga';

import { trackStartScreen } from '@/app/links/sceneTracking';
import { hideAlert, showAlert } from '@/core/alerts/alerts';
import { buildConfig, getAppVersionNoBuildNumber, isIos } from '@/core/config/buildConfig';
import { setAppLanguage } from '@/core/config/settingsSlice';
import { isFree, mayOpenNow } from '@/core/interruptions/interruptions';
import { getCurrentTexts, textsFromStorage } from '@/core/language/assembleTexts';
import {
  getCurrentLanguage,
  isLanguageNew,
  keepLanguage,
  restoreLanguage,
} from '@/core/language/languageService';
import { setAllTexts } from '@/core/language/textSlice';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import {
  LOAD_FINISHED,
  loadRequest,
  type startupRequest,
  type switchEnvironmentRequest,
  type switchLanguageRequest,
} from '@/core/start/loadingActions';
import { mainSelector, setInitialLoadCompleted } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import {
  hasUnreadData,
  setupData,
  setupSwitchEnvironment,
  setupSwitchLanguage,
} from '@/core/storage/startData';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { getStoreState } from '@/core/store/storeAccess';
import { DAY, SECOND } from '@/core/time/durations';
import { adobeCampaignCollectPII } from '@/engagement/push/campaignIdentity';
import { logOutRequest } from '@/features/account/login/loginActions';
import { tryToLogInFromPersistedState } from '@/features/account/login/tryToLogInFromPersistedState';
import { setupHauntedHouse } from '@/features/dormant/hauntedHouse/setupHauntedHouse';
import { resetMembershipBasket } from '@/features/seasonCards/basket/membershipBasketSlice';
import { appStateService } from '@/platform/appStateService';
import { crashReporting } from '@/platform/crashReporting';
import { deviceFacts } from '@/platform/deviceFacts';
import { splash } from '@/platform/splash';
import {
  dataSaga,
  needsRequiredData,
  resetDataSagas,
  shouldShowLoadingScene,
  LATE_AFTER_MS,
} from '@/server/cache/dataSaga';
import { handleAppVersionHistory } from '@/server/cache/dataTypeVersionHistory';
import { thisRun } from '@/server/cache/thisRun';
import { setDeviceInformation } from '@/server/requests/deviceInfo';

import {
  doShowAndroidKillSwitch,
  doShowApp,
  doShowKillSwitch,
  doShowLoading,
} from './displaySteps';
import { introNavigateNext } from './introNavigateNext';

const { lastUpdatedProfile, reloadOnStartup } = persistentStorage;

/** Runs a step of the start. An error is logged, but the app still opens. */
function* runSafely(name: string, step: () => unknown) {
  try {
    yield* call(step);
  } catch (error) {
    console.error(`${name} failed`, error);
  }
}

async function storeDeviceId() {
  const { deviceId } = persistentStorage;
  if (!deviceId.get()) deviceId.set(await deviceFacts.getUniqueId());
}

/**
 * Reads what is stored. A push message may start the app in the background, on thousands of phones at
 * the same moment. The start then goes on, with its requests, when the visitor opens the app. A locked
 * phone also gives its secrets only then.
 */
async function readStore() {
  await setupData();
  if (!appStateService.isInBackground() && !hasUnreadData()) return;
  await appStateService.waitForFront();
  await setupData();
}

function* startupSaga() {
  yield* runSafely('Reading the store', readStore);
  // After a second start, everything that is stored is shown again.
  thisRun().typesShown.clear();
  thisRun().typesAsked.clear();
  yield* runSafely('Storing the time', () => persistentStorage.lastTimeAppLoaded.set(Date.now()));
  yield* runSafely('Version history', handleAppVersionHistory);
  yield* runSafely('Storing the device id', storeDeviceId);
  setDeviceInformation();
  if (buildConfig.enableMitVelora) yield* runSafely('Saved login', tryToLogInFromPersistedState);
  yield* runSafely('Marketing identity', adobeCampaignCollectPII);
  yield* runSafely('Haunted house', setupHauntedHouse);

  yield* put(loadRequest());
  yield* take(LOAD_FINISHED);
  yield* put(setInitialLoadCompleted());
  // The phone's push token may have arrived after the load had asked for it.
  yield* fork(() => resetDataSagas(['device']));
  yield* runSafely('First screen view', trackStartScreen);

  const { appStartedNumberOfTimes } = persistentStorage;
  appStartedNumberOfTimes.set((appStartedNumberOfTimes.get() ?? 0) + 1);
  yield* call(introNavigateNext, { clearIntroOnDone: false });
}

/** Whether the server requires a newer Android than the phone has. */
function needsNewerAndroid(): boolean {
  const wanted = persistentStorage.targetAndroidApiVersion.get() ?? 0;
  return !isIos() && deviceFacts.androidApiLevel !== null && wanted > deviceFacts.androidApiLevel;
}

/** Says that data is missing and waits until the visitor tries again. */
function* explainMissingData(missing: string[]) {
  // In a browser the splash picture may still cover the app.
  splash.hide();
  const isRead = showAlert({
    title: 'DataLoaderMissingDataAlertTitle',
    text: 'DataLoaderMissingDataAlertText',
    ok: 'DataLoaderMissingDataAlertButtonOk',
    animation: 'NO_DATA',
  });
  const shown = mainSelector.showErrorModal(getStoreState());
  try {
    yield* call(() => isRead);
  } finally {
    // Only if a newer load has cancelled this one: close the alert, unless another one has replaced
    // it.
    const isOurs = mainSelector.showErrorModal(getStoreState()) === shown;
    if ((yield* cancelled()) && isOurs) hideAlert();
  }
  const message = `Missing required data ${missing.join(', ')}`;
  crashReporting.recordError(new Error(message), 'Missing required data');
}

function* loadData() {
  yield* runSafely('dataSaga', () => dataSaga({}));
  // Also after an error: the next load must not fetch everything again.
  reloadOnStartup.set(false);
}

/**
 * If the data of a new language is late, the app waits this much longer and then returns to the old
 * language: the visitor may need a card or ticket.
 */
const LANGUAGE_TIMEOUT_MS = 25 * SECOND;

/**
 * If there is no answer after some seconds, continues with the stored data, provided it is
 * complete.
 */
function* waitForData(loading: Task) {
  yield* race({ ended: join(loading), silent: delay(LATE_AFTER_MS) });
  if (!loading.isRunning()) return;
  reloadOnStartup.set(false);
  if (!needsRequiredData().hasMissingData) return;
  if (isLanguageNew()) yield* race({ ended: join(loading), silent: delay(LANGUAGE_TIMEOUT_MS) });
  else yield* join(loading);
}

/** What covers the app if the server no longer supports this version of the app or of Android. */
function findCover() {
  const isClosed = persistentStorage.killedVersions.get()?.includes(getAppVersionNoBuildNumber());
  if (isClosed) return doShowKillSwitch;
  return needsNewerAndroid() ? doShowAndroidKillSwitch : undefined;
}

const isCovered = (state: AppState) =>
  mainSelector.showLoading(state) || mainSelector.showKillSwitch(state);

const closeLaterRequest = () => ({ type: 'CLOSE_LATER_REQUEST' as const });

/**
 * Covers an unsupported app with a message. Returns whether it did: if the app is already open, visitors
 * can finish first, such as a payment.
 */
function* closeIfUnwanted() {
  const cover = findCover();
  if (!cover) return false;
  if (!(yield* appSelect(isCovered))) {
    yield* put(closeLaterRequest());
    return false;
  }
  yield* call(cover);
  return true;
}

/**
 * The visitor must be free for this long: at the gate, members look for their tickets, and buyers read
 * where theirs are.
 */
const FREE_SECONDS = 10;

/**
 * Covers the app when the visitor has finished. A day later it does so in any case: somebody may always
 * put the phone away with a ticket in front.
 */
function* closeLater() {
  const start = Date.now();
  let seconds = 0;
  const isBusy = () => seconds < FREE_SECONDS || !mayOpenNow(FREE_SECONDS);
  while (findCover() && Date.now() - start < DAY && isBusy()) {
    yield* delay(SECOND);
    seconds = isFree() ? seconds + 1 : 0;
  }
  // The server may have opened the version again.
  const cover = findCover();
  if (cover) yield* call(cover);
}

/** Shows the texts and lists that are stored in the current language. */
function* showLanguage() {
  // The names of cards and tickets are still in the other language, also if the next load fails.
  lastUpdatedProfile.set(null);
  yield* call(setupSwitchLanguage);
  yield* put(setAllTexts(textsFromStorage()));
  yield* put(setAppLanguage(getCurrentLanguage()));
  // Without stored lists, the old ones stay under the loading screen until the new ones arrive.
  if (needsRequiredData().hasMissingData) return;
  yield* runSafely('Showing the stored lists', () => dataSaga({ resetup: true }));
}

/**
 * When the data of a newly chosen language cannot be loaded, returns to the old language and says
 * so. Returns false if the old one has no data either.
 */
function* returnToOldLanguage() {
  if (!restoreLanguage()) return false;
  yield* call(showLanguage);
  if (needsRequiredData().hasMissingData) return false;
  void showAlert({ text: 'LanguageNotLoaded', animation: 'NO_DATA' });
  return true;
}

/** Asks again for the park's lists if their requests were lost, with longer and longer pauses. */
function* loadLostLists() {
  let isAnswered = thisRun().listsLost.size === 0;
  for (let pause = 10 * SECOND; !isAnswered; pause *= 2) {
    yield* delay(pause);
    yield* call(appStateService.waitForFront);
    // The events come first: if the request for the other lists fails, they would count as old, too.
    isAnswered = yield* resetDataSagas(['events', 'main']);
    reloadOnStartup.set(false);
    if (yield* call(closeIfUnwanted)) return;
  }
}

/** Loads the data once. Returns true if the app cannot open because data is still missing. */
function* load() {
  if (shouldShowLoadingScene() && !(yield* appSelect(mainSelector.showLoading))) {
    yield* call(doShowLoading);
  }
  const loading = yield* fork(loadData);
  yield* call(waitForData, loading);
  if (yield* call(closeIfUnwanted)) return false;

  let isLanguageRestored = false;
  if (yield* appSelect(isCovered)) {
    const { hasMissingData, missingDataList } = needsRequiredData();
    isLanguageRestored = hasMissingData && (yield* call(returnToOldLanguage));
    if (hasMissingData && !isLanguageRestored) {
      yield* call(explainMissingData, missingDataList);
      return true;
    }
    yield* call(doShowApp);
  }
  keepLanguage();
  yield* put({ type: LOAD_FINISHED });
  // The member's cards may have arrived in the new language.
  if (isLanguageRestored) yield* put(loadRequest());

  if (loading.isRunning()) {
    yield* join(loading);
    if (yield* call(closeIfUnwanted)) return false;
  }
  yield* call(loadLostLists);
  return false;
}

function* loadSaga() {
  while (yield* call(load)) reloadOnStartup.set(true);
}

/** Loads the lists and texts of the new language. */
function* switchLanguageSaga() {
  yield* call(showLanguage);
  yield* put(resetMembershipBasket());
  reloadOnStartup.set(true);
  yield* put(loadRequest());
}

/** The new environment has already been stored; this removes all data of the old one. */
function* switchEnvironmentSaga() {
  yield* put(logOutRequest());
  yield* runSafely('Switch environment', setupSwitchEnvironment);
  yield* put(setAllTexts(getCurrentTexts()));
  reloadOnStartup.set(true);
  yield* runSafely('Switch environment', () => dataSaga({ resetup: true }));
  yield* call(doShowLoading);
}

export const loadingSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof startupRequest>>('STARTUP_REQUEST', startupSaga),
  takeLatest<ReturnType<typeof switchLanguageRequest>>(
    'SWITCH_LANGUAGE_REQUEST',
    switchLanguageSaga,
  ),
  takeLatest<ReturnType<typeof loadRequest>>('LOAD_REQUEST', loadSaga),
  takeLeading<ReturnType<typeof closeLaterRequest>>('CLOSE_LATER_REQUEST', closeLater),
  takeLatest<ReturnType<typeof switchEnvironmentRequest>>(
    'SWITCH_ENVIRONMENT_REQUEST',
    switchEnvironmentSaga,
  ),
];

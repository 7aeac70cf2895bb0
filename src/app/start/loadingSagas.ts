import type { Task } from 'redux-saga';
import { call, cancelled, delay, fork, join, put, race, take } from 'typed-redux-saga';

import { trackStartScreen } from '@/app/links/sceneTracking';
import { getInitialUrl, handleInitialUrl } from '@/app/links/urlListener';
import { hideAlert, showAlert } from '@/core/alerts/alerts';
import { buildConfig, getAppVersionNoBuildNumber, isIos } from '@/core/config/buildConfig';
import { setAppLanguage } from '@/core/config/settingsSlice';
import { getCurrentTexts, textsFromStorage } from '@/core/language/assembleTexts';
import { getCurrentLanguage } from '@/core/language/languageService';
import { setAllTexts } from '@/core/language/textSlice';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import {
  LOAD_FINISHED,
  loadRequest,
  type LoadFinished,
  type startupRequest,
  type switchEnvironmentRequest,
  type switchLanguageRequest,
} from '@/core/start/loadingActions';
import { mainSelector, setInitialLoadCompleted } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { setupData, setupSwitchEnvironment, setupSwitchLanguage } from '@/core/storage/startData';
import { appSelect } from '@/core/store/select';
import { getStoreState } from '@/core/store/storeAccess';
import { adobeCampaignCollectPII } from '@/engagement/push/campaignIdentity';
import { logOutRequest } from '@/features/account/login/loginActions';
import { tryToLogInFromPersistedState } from '@/features/account/login/tryToLogInFromPersistedState';
import { resetMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import { setupHauntedHouse } from '@/features/ridephotos/hauntedHouse/setupHauntedHouse';
import { crashReporting } from '@/platform/crashReporting';
import { deviceFacts } from '@/platform/deviceFacts';
import {
  dataSaga,
  needsRequiredData,
  shouldShowLoadingScene,
  SILENCE,
} from '@/server/cache/dataSaga';
import { handleAppVersionHistory } from '@/server/cache/dataTypeVersionHistory';
import { setDeviceInformation } from '@/server/requests/deviceInfo';

import {
  doShowAndroidKillSwitch,
  doShowApp,
  doShowKillSwitch,
  doShowLoading,
} from './displaySteps';
import { introNavigateNext } from './introNavigateNext';

const { reloadOnStartup } = persistentStorage;

/** One step that fails must not keep the visitor at the gate. */
function* attempt(name: string, step: () => unknown) {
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

function* startupSaga() {
  yield* attempt('Reading the store', setupData);
  yield* attempt('Storing the time', () => persistentStorage.lastTimeAppLoaded.set(Date.now()));
  yield* attempt('Version history', handleAppVersionHistory);
  yield* attempt('Storing the device id', storeDeviceId);
  setDeviceInformation();
  if (buildConfig.enableMitVelora) yield* attempt('Saved login', tryToLogInFromPersistedState);
  yield* attempt('Marketing identity', adobeCampaignCollectPII);
  yield* attempt('Haunted house', setupHauntedHouse);

  yield* put(loadRequest());
  yield* take(LOAD_FINISHED);
  yield* put(setInitialLoadCompleted());
  yield* attempt('First screen view', trackStartScreen);

  const { appStartedNumberOfTimes } = persistentStorage;
  appStartedNumberOfTimes.set((appStartedNumberOfTimes.get() ?? 0) + 1);
  yield* call(introNavigateNext, { clearIntroOnDone: false });
}

/** The server may ask for a newer Android than the phone has. */
function needsNewerAndroid(): boolean {
  const wanted = persistentStorage.targetAndroidApiVersion.get() ?? 0;
  return !isIos() && deviceFacts.androidApiLevel !== null && wanted > deviceFacts.androidApiLevel;
}

/** Says what is missing and waits until the visitor wants another try. */
function* explainMissingData(missing: string[]) {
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
    // A newer load has taken over: the question belongs to this one.
    const isOurs = mainSelector.showErrorModal(getStoreState()) === shown;
    if ((yield* cancelled()) && isOurs) hideAlert();
  }
  const message = `Missing required data ${missing.join(', ')}`;
  crashReporting.recordError(new Error(message), 'Missing required data');
}

function* loadData() {
  yield* attempt('dataSaga', () => dataSaga({}));
  // However it ended: the next load must not ask for everything again.
  reloadOnStartup.set(false);
}

/** A network that keeps silent counts as a failed one when the phone holds what the app needs. */
function* waitForData(loading: Task) {
  yield* race({ ended: join(loading), silent: delay(SILENCE) });
  if (!loading.isRunning()) return;
  reloadOnStartup.set(false);
  if (needsRequiredData().hasMissingData) yield* join(loading);
}

/** Shows a closed door where the server wants this version, or this phone, no more. */
function* closeIfUnwanted() {
  const isClosed = persistentStorage.killedVersions.get()?.includes(getAppVersionNoBuildNumber());
  if (isClosed) yield* call(doShowKillSwitch);
  else if (needsNewerAndroid()) yield* call(doShowAndroidKillSwitch);
  else return false;
  return true;
}

/** One round of loading; true when the app cannot open on what the phone holds after it. */
function* load() {
  if (shouldShowLoadingScene() && !(yield* appSelect(mainSelector.showLoading))) {
    yield* call(doShowLoading);
  }
  const loading = yield* fork(loadData);
  yield* call(waitForData, loading);
  if (yield* call(closeIfUnwanted)) return false;

  const covered =
    (yield* appSelect(mainSelector.showLoading)) || (yield* appSelect(mainSelector.showKillSwitch));
  if (covered) {
    const { hasMissingData, missingDataList } = needsRequiredData();
    if (hasMissingData) {
      yield* call(explainMissingData, missingDataList);
      return true;
    }
    yield* call(doShowApp);
  }
  yield* put({ type: LOAD_FINISHED });

  if (loading.isRunning()) {
    yield* join(loading);
    yield* call(closeIfUnwanted);
  }
  return false;
}

function* loadSaga() {
  while (yield* call(load)) reloadOnStartup.set(true);
}

/** The new language is stored already: what remains are its lists and texts. */
function* switchLanguageSaga() {
  yield* call(setupSwitchLanguage);
  yield* put(resetMembershipBasket());
  yield* put(setAllTexts(textsFromStorage()));
  reloadOnStartup.set(true);
  yield* put(setAppLanguage(getCurrentLanguage()));
  yield* put(loadRequest());
}

/** The new environment is stored already: everything of the old one goes. */
function* switchEnvironmentSaga() {
  yield* put(logOutRequest());
  yield* attempt('Switch environment', setupSwitchEnvironment);
  yield* put(setAllTexts(getCurrentTexts()));
  reloadOnStartup.set(true);
  yield* attempt('Switch environment', () => dataSaga({ resetup: true }));
  yield* call(doShowLoading);
}

/** The link that opened the app, once there is something to open it in. */
function* checkAndHandleInitialUrl() {
  const url = yield* call(getInitialUrl);
  if (url) yield* call(handleInitialUrl, url);
}

export const loadingSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof startupRequest>>('STARTUP_REQUEST', startupSaga),
  takeLatest<ReturnType<typeof switchLanguageRequest>>(
    'SWITCH_LANGUAGE_REQUEST',
    switchLanguageSaga,
  ),
  takeLatest<ReturnType<typeof loadRequest>>('LOAD_REQUEST', loadSaga),
  takeLatest<ReturnType<typeof switchEnvironmentRequest>>(
    'SWITCH_ENVIRONMENT_REQUEST',
    switchEnvironmentSaga,
  ),
  takeLeading<LoadFinished>(LOAD_FINISHED, checkAndHandleInitialUrl),
];

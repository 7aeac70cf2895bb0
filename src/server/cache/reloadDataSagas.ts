import { all, call, delay, fork } from 'typed-redux-saga';

import { takeEvery, takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { haptic } from '@/core/start/haptic';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { crashReporting } from '@/platform/crashReporting';

import { dataSaga, resetDataSagas, type DataRunFlags } from './dataSaga';
import type { loadListRequest, ReloadAction, ReloadActionTypes } from './reloadActions';

const { lastUpdatedProfile, lastUpdatedSettingsData, reloadOnStartup } = persistentStorage;

/** A reload often follows a change, which the server needs a moment to process. */
const SERVER_DELAY_MS = 1000;

function* reloadArea(flags: DataRunFlags) {
  yield* delay(SERVER_DELAY_MS);
  yield* call(dataSaga, flags);
}

/** The server may close this version of the app, or open it again, without a change of the settings. */
const askForSettingsInFull = () => lastUpdatedSettingsData.set(null);

/**
 * The park's lists and the visitor's benefits. Separate reloads would each end with a vibration. In the
 * background, only the lists that have changed are sent.
 */
function* reloadAll(inFull: boolean) {
  // The events come first, because while `reloadOnStartup` is set, unchanged lists are sent, too.
  yield* fork(() => resetDataSagas(['events'], { events: true }));
  reloadOnStartup.set(inFull);
  askForSettingsInFull();
  try {
    yield* all([resetDataSagas(['main'], { all: true }), resetDataSagas(['loyalty'])]);
  } finally {
    // Also after an error: the next load must not fetch everything again.
    reloadOnStartup.set(false);
  }
}

function* reloadSettings() {
  askForSettingsInFull();
  yield* call(dataSaga, { settings: true, refresh: true });
  // Also after an error: the next load must not fetch everything.
  reloadOnStartup.set(false);
}

function* reloadProfile() {
  yield* delay(SERVER_DELAY_MS);
  yield* call(lastUpdatedProfile.delete);
  yield* call(dataSaga, { passInfo: true, passPriceInfo: false, profile: true });
}

type Reload = (withSpinner: boolean) => Generator;

/** Runs a reload and then vibrates. Errors are only reported, not shown. */
const withVibration = (name: string, reload: Reload) =>
  function* (withSpinner: boolean) {
    try {
      yield* call(reload, withSpinner);
      yield* call(haptic);
    } catch (error) {
      crashReporting.recordError(error, `Error reloading ${name}`);
    }
  };

/** A new request of the same kind cancels the one before. */
const watch = (type: keyof typeof ReloadActionTypes, name: string, reload: Reload) => {
  const run = withVibration(name, reload);
  return takeLatest<ReloadAction>(type, function* ({ withSpinner }) {
    if (withSpinner === false) yield* call(run, false);
    else yield* call(showSpinnerBriefly, type, () => run(true));
  });
};

const listsOnMap = { events: true, rides: true, food: true, locations: true };

/** Says whether the server has answered, so that "not there" differs from "not known". */
function* loadList({ list, onEnd }: ReturnType<typeof loadListRequest>) {
  if (list === 'places') onEnd(yield* resetDataSagas(['events', 'main'], listsOnMap));
  else onEnd(yield* resetDataSagas([list === 'events' ? 'events' : 'main'], { [list]: true }));
}

const area = (flags: DataRunFlags) => () => reloadArea(flags);

export const reloadDataSagas: SagaGroup = () => [
  watch('RELOAD_DATA', 'data', reloadAll),
  watch('RELOAD_FOOD_DATA', 'food data', area({ food: true, foodCategories: true, refresh: true })),
  watch(
    'RELOAD_ZUL_GENERAL_DATA',
    'zul general data',
    area({ zulMasterBenefits: true, refresh: true }),
  ),
  watch('RELOAD_PROFILE_DATA', 'profile data', reloadProfile),
  watch('RELOAD_RIDE_DATA', 'rides', area({ rides: true, refresh: true })),
  watch(
    'RELOAD_SHOP_DATA',
    'shop data',
    area({
      shopMenuItems: true,
      shopMenuProducts: true,
      shopMenuConcepts: true,
      shopMenuMemberships: true,
      shopCategoryLinks: true,
      shopCategories: true,
      shopCarousel: true,
      shopPrices: true,
      refresh: true,
      shopUpsellRules: true,
    }),
  ),
  watch('RELOAD_SETTINGS', 'settings', reloadSettings),
  watch('RELOAD_EVENTS_DATA', 'events data', area({ events: true })),
  watch('RELOAD_FORM_DATA', 'forms', area({ inputs: true, refresh: true })),
  takeEvery('LOAD_LIST_REQUEST', loadList),
];

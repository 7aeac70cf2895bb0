import type { SagaGenerator } from 'typed-redux-saga';

import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { isTimeSince, isTimeSinceTypeQuantity, type TimePeriod } from '@/core/time/dates';
import { dataSource } from '@/server/requests/serverApi';

import { dataTypeUpdatedForVersion, isAtLeastVersion } from './dataTypeVersionHistory';
import { thisRun } from './thisRun';

/** Rules for when a type is fetched, and whether the app can open without it. */
export type DataRules = {
  lastUpdated: Pick<StorageEntry<number | null>, 'get' | 'set'>;
  /** The first screens need this type, so the app opens only after it has been received once. */
  requiredForShowingApp: boolean;
  /** Fetched again when the last update is older than this. */
  timeToLoadInBackground: () => TimePeriod;
  /** Fetched again when the app has started or returned to the foreground since the last update. */
  reloadAfterToForeground: boolean;
  loggedInOnly: boolean;
  /** Only for members of the loyalty programme. */
  hasZulOnly: boolean;
  /** Fetched once after each start of the app, even if the data is new. */
  loadOnStartup: boolean;
  /** Fetched again once the app runs in this version or a newer one. */
  reloadDataAfterAppVersion: string | null;
  /** Fetched again after every update of the app. */
  reloadDataAfterVersionUpdate: boolean;
  /** Part of the bulk data: flags can force or forbid it. */
  isList: boolean;
};

export type DataType<Answer = never> = DataRules & {
  name: string;
  /**
   * Stores the server's answer. Returns the time of the update, or undefined if there was none.
   */
  receive: (answer: Answer) => number | undefined | SagaGenerator<number | undefined>;
  /** Puts the stored data into the store. */
  setup: () => SagaGenerator<void>;
};

/** By data name: true fetches the type even if it is new, false skips it. */
export type DataFlags = Partial<Record<string, boolean>>;

export const plainRules: Omit<DataRules, 'lastUpdated'> = {
  requiredForShowingApp: false,
  timeToLoadInBackground: () => ({ type: 'day', quantity: 1 }),
  reloadAfterToForeground: false,
  loggedInOnly: false,
  hasZulOnly: false,
  loadOnStartup: false,
  reloadDataAfterAppVersion: null,
  reloadDataAfterVersionUpdate: false,
  isList: false,
};

const storage = persistentStorage;

const isLoggedOut = () => !storage.loginToken.get();
const isMember = () => Boolean(storage.loginToken.get() && storage.profile.get()?.['hasZul']);
const speaksEnglish = () => getCurrentLanguage() === 'en';

/** Whether an update of the app requires the type again. */
function isOutdated({ name, ...rules }: DataType): boolean {
  const from = rules.reloadDataAfterAppVersion;
  if (from && isAtLeastVersion(from) && !dataTypeUpdatedForVersion(name, from)) return true;
  const running = getAppVersionNoBuildNumber();
  return rules.reloadDataAfterVersionUpdate && !dataTypeUpdatedForVersion(name, running);
}

/** A visitor who returns from a payment app must not wait for data. */
function isBackFromPayment(): boolean {
  const left = storage.appPaymentsRequestSentTime.get();
  return Boolean(left) && !isTimeSinceTypeQuantity(left, 'minute', 7);
}

function isDue(type: DataType): boolean {
  const { typesAsked } = thisRun();
  if (type.loadOnStartup && !typesAsked.has(type.name)) {
    typesAsked.add(type.name);
    if (type.loggedInOnly && isLoggedOut()) return false;
    return !type.hasZulOnly || (isMember() && !speaksEnglish());
  }
  if (storage.disableDataSync.get()) return false;
  if (type.loggedInOnly && isLoggedOut()) return false;
  if (type.hasZulOnly && !isMember()) return false;
  if (storage.reloadOnStartup.get()) return true;

  const updated = type.lastUpdated.get();
  if (!updated || isOutdated(type)) return true;
  // After a lost request `updated` may still be new, because some lists share it.
  if (thisRun().listsLost.get(type.name) === dataSource()) return true;
  if (type.reloadAfterToForeground) {
    if (isBackFromPayment()) return false;
    const seen = [storage.lastTimeAppLoaded.get(), storage.lastTimeAppForeground.get()];
    if (seen.some((time) => time && time > updated)) return true;
  }
  return isTimeSince(type.timeToLoadInBackground(), updated);
}

/** Whether the type is part of its group's next request. */
export function shouldFetchData(type: DataType, flags: DataFlags = {}): boolean {
  // Always call this, because it notes the first request after the start.
  const due = isDue(type);
  if (!type.isList) return due;
  if (type.loggedInOnly && isLoggedOut()) return false;
  return flags[type.name] ?? (flags['all'] || due);
}

/** Whether the app cannot be shown, because the phone has never received this type. */
export const shouldLoadInForeground = ({ requiredForShowingApp, lastUpdated }: DataType) =>
  requiredForShowingApp && !lastUpdated.get() && !storage.disableDataSync.get();

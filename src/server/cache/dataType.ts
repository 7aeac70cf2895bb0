import type { SagaGenerator } from 'typed-redux-saga';

import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { dateAdd, isTimeSince, type TimePeriod } from '@/core/time/dates';

import {
  dataTypeReceivedAnyVersion,
  dataTypeUpdatedForVersion,
  isAtLeastVersion,
} from './dataTypeVersionHistory';
import { thisRun } from './thisRun';

/** What decides when a type is asked for, and whether the app may be shown without it. */
export type DataRules = {
  lastUpdated: Pick<StorageEntry<number | null>, 'get' | 'set'>;
  /** The app does not open before the type has been received once. */
  requiredForShowingApp: boolean;
  /** So long after its last update the type is asked for again, behind the visitor's back ... */
  timeToLoadInBackground: () => TimePeriod;
  /** ... and behind the loading screen. */
  timeToLoadInForeground: () => TimePeriod;
  /** Asked for again when the app has started or come to the front since the last update. */
  reloadAfterToForeground: boolean;
  loggedInOnly: boolean;
  /** Only for members of the loyalty programme. */
  hasZulOnly: boolean;
  /** Asked for once in every process, however new it is. */
  loadOnStartup: boolean;
  /** Asked for again once the app runs in this version. */
  reloadDataAfterAppVersion: string | null;
  /** Asked for again after every update of the app. */
  reloadDataAfterVersionUpdate: boolean;
  /** A list of the bulk data: flags force or forbid it, and its age never brings the loading screen. */
  isList: boolean;
};

export type DataType<Answer = never> = DataRules & {
  name: string;
  /** Keeps the server's answer; gives the time of the update, or nothing when there was none. */
  receive: (answer: Answer) => number | undefined | SagaGenerator<number | undefined>;
  /** Hands what the phone holds to the slice that shows it. */
  setup: () => SagaGenerator<void>;
};

/** By data name: true asks for the type whatever its age, false leaves it out. */
export type DataFlags = Partial<Record<string, boolean>>;

export const plainRules: Omit<DataRules, 'lastUpdated'> = {
  requiredForShowingApp: false,
  timeToLoadInBackground: () => ({ type: 'day', quantity: 1 }),
  timeToLoadInForeground: () => ({ type: 'year', quantity: 100 }),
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

/** A newer version of the app wants the type again. */
function isOutdated({ name, ...rules }: DataType): boolean {
  const from = rules.reloadDataAfterAppVersion;
  if (from && isAtLeastVersion(from) && !dataTypeUpdatedForVersion(name, from)) return true;
  const running = getAppVersionNoBuildNumber();
  return rules.reloadDataAfterVersionUpdate && !dataTypeUpdatedForVersion(name, running);
}

/** A visitor who has just been to a payment app must not wait for data now. */
function isBackFromPayment(): boolean {
  const left = storage.appPaymentsRequestSentTime.get();
  return Boolean(left) && dateAdd(left, 'minute', 7).getTime() > Date.now();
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
  if (type.reloadAfterToForeground) {
    if (isBackFromPayment()) return false;
    const seen = [storage.lastTimeAppLoaded.get(), storage.lastTimeAppForeground.get()];
    if (seen.some((time) => time && time > updated)) return true;
  }
  return (
    isTimeSince(type.timeToLoadInBackground(), updated) ||
    isTimeSince(type.timeToLoadInForeground(), updated)
  );
}

/** Whether the next request of its group asks for the type. */
export function shouldFetchData(type: DataType, flags: DataFlags = {}): boolean {
  // Asked in every case: the first ask of the process has to be noted.
  const due = isDue(type);
  if (!type.isList) return due;
  if (type.loggedInOnly && isLoggedOut()) return false;
  return flags[type.name] ?? due;
}

/** Less than an hour away, and the type was there before. */
function wasJustHere({ name }: DataType): boolean {
  const left = storage.lastTimeAppBackground.get();
  const loaded = storage.lastTimeAppLoaded.get();
  if (!left || !loaded || left <= loaded) return false;
  return dateAdd(left, 'minute', 60).getTime() > Date.now() && dataTypeReceivedAnyVersion(name);
}

/** Whether the loading screen stays until the type is here. */
export function shouldLoadInForeground(type: DataType): boolean {
  if (storage.disableDataSync.get()) return false;
  if (type.loggedInOnly && isLoggedOut()) return false;
  if (type.hasZulOnly && (speaksEnglish() || !isMember())) return false;
  if (storage.reloadOnStartup.get()) return true;
  if (wasJustHere(type)) return false;

  const updated = type.lastUpdated.get();
  if (type.isList) return updated ? isOutdated(type) : type.requiredForShowingApp;
  if (!updated) return type.requiredForShowingApp || isOutdated(type);
  return isOutdated(type) || isTimeSince(type.timeToLoadInForeground(), updated);
}

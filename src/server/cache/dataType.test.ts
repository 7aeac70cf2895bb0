import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';

import {
  plainRules,
  shouldFetchData,
  shouldLoadInForeground,
  type DataFlags,
  type DataRules,
} from './dataType';
import { handleAppVersionHistory } from './dataTypeVersionHistory';

const thisVersion = getAppVersionNoBuildNumber();
const minute = 60_000;
const ago = (minutes: number) => Date.now() - minutes * minute;

type Case = {
  rules?: Partial<DataRules>;
  /** Minutes since the last update. */
  age?: number;
  /** The version of the app that received the type. */
  version?: string;
  phone?: () => unknown;
  flags?: DataFlags;
};

let count = 0;

/** A data type that this version of the app has received, unless the case says otherwise. */
function createType({ rules, age, version = thisVersion, phone }: Case) {
  for (const entry of Object.values(storage)) entry.set(null, true);
  const name = `type-${++count}`;
  storage.appDataTypeVersionHistory.set({ [name]: version }, true);
  phone?.();
  const time = age === undefined ? null : ago(age);
  const lastUpdated = { get: () => time, set: async () => {} };
  const steps = { receive: () => undefined, *setup() {} };
  return { ...plainRules, ...steps, ...rules, name, lastUpdated };
}

const isList = {
  isList: true,
  requiredForShowingApp: true,
  reloadDataAfterVersionUpdate: true,
  timeToLoadInBackground: () => ({ type: 'minute', quantity: 15 }) as const,
};
const logIn = (hasZul: boolean) => () => {
  storage.loginToken.set('token', true);
  storage.profile.set({ hasZul } as never, true);
  storage.language.set('da', true);
};
const forMembers = { loggedInOnly: true, hasZulOnly: true, loadOnStartup: true };
const noSync = () => storage.disableDataSync.set(true, true);
const fromPayment = () => {
  storage.lastTimeAppForeground.set(ago(0), true);
  storage.appPaymentsRequestSentTime.set(ago(5), true);
};

test.each<[string, Case, boolean, boolean]>([
  ['a list that never came', { rules: isList }, true, true],
  ['a fresh list', { rules: isList, age: 14 }, false, false],
  ['an old list', { rules: isList, age: 16 }, true, false],
  ['a list from a day when the phone’s clock was ahead', { rules: isList, age: -999 }, true, false],
  ['a fresh list from before an update', { rules: isList, age: 1, version: '0.10.0' }, true, false],
  ['a fresh list that is asked for', { rules: isList, age: 1, flags: {} }, false, false],
  ['any list without data exchange', { rules: isList, phone: noSync }, false, false],
  ['member data of a guest', { rules: forMembers }, false, false],
  ['member data at the start', { rules: forMembers, age: 1, phone: logIn(true) }, true, false],
  ['loyalty data of others', { rules: forMembers, phone: logIn(false) }, false, false],
  [
    'a type that 0.9 needs again, received by 0.10',
    { rules: { reloadDataAfterAppVersion: '0.9.0' }, age: 1, version: '0.10.0' },
    false,
    false,
  ],
  ['a plain type after a day', { age: 24 * 60 + 61 }, true, false],
  [
    'what belongs to the front, right after a payment',
    { rules: { reloadAfterToForeground: true }, age: 6, phone: fromPayment },
    false,
    false,
  ],
])('%s', (_, given, isFetched, isAwaited) => {
  const type = createType(given);
  expect(shouldLoadInForeground(type)).toBe(isAwaited);
  expect(shouldFetchData(type, given.flags)).toBe(isFetched);
});

test('flags can force or skip a list, but never force member data for a guest', () => {
  const fetch = (rules: Partial<DataRules>, age: number, flag: boolean) => {
    const type = createType({ rules: { ...isList, ...rules }, age });
    return shouldFetchData(type, { [type.name]: flag });
  };
  expect(fetch({}, 1, true)).toBe(true);
  expect(fetch({}, 99, false)).toBe(false);
  expect(fetch({ loggedInOnly: true }, 1, true)).toBe(false);
});

test('each newer version of the app is stored once', () => {
  storage.appVersionHistory.set([{ appVersion: '0.10.0', firstRun: 1 }], true);
  handleAppVersionHistory();
  handleAppVersionHistory();
  expect(storage.appVersionHistory.get()?.map(({ appVersion }) => appVersion)).toEqual([
    '0.10.0',
    thisVersion,
  ]);
});

import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';

/** The first start of the app in a newer version. */
export type AppVersionPoint = { appVersion: string; firstRun: number };

/** The newest app version that has received each type, by data name. */
export type DataTypeVersions = Record<string, string>;

const { appVersionHistory, appDataTypeVersionHistory } = persistentStorage;

/** Makes versions comparable: "5.10.0" is newer than "5.9.0". Returns NaN for other texts. */
function getAppVersionValue(version: string): number {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map((part) => parseInt(part, 10));
  return major * 1_000_000 + minor * 1000 + patch;
}

/** Called at each start; remembers when the app was updated. */
export function handleAppVersionHistory() {
  const appVersion = getAppVersionNoBuildNumber();
  const history = appVersionHistory.get() ?? [];
  const last = history.at(-1);
  if (last && !(getAppVersionValue(last.appVersion) < getAppVersionValue(appVersion))) return;
  appVersionHistory.set([...history, { appVersion, firstRun: Date.now() }]);
}

const receivedVersion = (dataName: string) => appDataTypeVersionHistory.get()?.[dataName];

export function dataTypeUpdatedForVersion(dataName: string, version: string): boolean {
  const received = receivedVersion(dataName);
  return Boolean(received) && getAppVersionValue(received ?? '') >= getAppVersionValue(version);
}

export const isAtLeastVersion = (version: string) =>
  getAppVersionValue(getAppVersionNoBuildNumber()) >= getAppVersionValue(version);

/** The stored version never decreases. */
export function setDataTypeLastVersionReceived(dataName: string) {
  const running = getAppVersionNoBuildNumber();
  if (dataTypeUpdatedForVersion(dataName, running)) return;
  appDataTypeVersionHistory.set({ ...appDataTypeVersionHistory.get(), [dataName]: running });
}

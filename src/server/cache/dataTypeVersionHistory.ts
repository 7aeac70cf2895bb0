import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';

/** The first start of the app in a newer version. */
export type AppVersionPoint = { appVersion: string; firstRun: number };

/** Data names, each with the newest app version that has received the type. */
export type DataTypeVersions = Record<string, string>;

const { appVersionHistory, appDataTypeVersionHistory } = persistentStorage;

/** "5.10.0" ranks above "5.9.0"; a text that is no version ranks nowhere. */
function getAppVersionValue(version: string): number {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map((part) => parseInt(part, 10));
  return major * 1_000_000 + minor * 1000 + patch;
}

/** Notes at each start whether the app has been updated. */
export function handleAppVersionHistory() {
  const appVersion = getAppVersionNoBuildNumber();
  const history = appVersionHistory.get() ?? [];
  const last = history.at(-1);
  if (last && !(getAppVersionValue(last.appVersion) < getAppVersionValue(appVersion))) return;
  appVersionHistory.set([...history, { appVersion, firstRun: Date.now() }]);
}

const receivedVersion = (dataName: string) => appDataTypeVersionHistory.get()?.[dataName];

export const dataTypeReceivedAnyVersion = (dataName: string) => Boolean(receivedVersion(dataName));

export function dataTypeUpdatedForVersion(dataName: string, version: string): boolean {
  const received = receivedVersion(dataName);
  return Boolean(received) && getAppVersionValue(received ?? '') >= getAppVersionValue(version);
}

export const isAtLeastVersion = (version: string) =>
  getAppVersionValue(getAppVersionNoBuildNumber()) >= getAppVersionValue(version);

/** The recorded version never goes down. */
export function setDataTypeLastVersionReceived(dataName: string) {
  const running = getAppVersionNoBuildNumber();
  if (dataTypeUpdatedForVersion(dataName, running)) return;
  appDataTypeVersionHistory.set({ ...appDataTypeVersionHistory.get(), [dataName]: running });
}

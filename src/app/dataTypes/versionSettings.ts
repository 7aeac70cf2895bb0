import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { SettingsWire } from '@/server/cache/settingsWire';
import { toNumber } from '@/server/records/readers';

const { killedVersions, targetAndroidApiVersion } = persistentStorage;

/** Stores whether the server has closed this version of the app or requires a newer Android. */
export function keepVersionSettings({ KillSwitchSettings: wanted }: SettingsWire) {
  if (!wanted) return;
  const running = getAppVersionNoBuildNumber();
  const killed = killedVersions.get() ?? [];
  const isListed = killed.includes(running);

  if (wanted.IsVersionClosed === true && !isListed) killedVersions.set([...killed, running]);
  if (wanted.IsVersionClosed === false && isListed) {
    killedVersions.set(killed.filter((version) => version !== running));
  }
  // 0 removes the requirement; without a value the last one stays.
  const level = toNumber(wanted.TargetAndroidApiVersion);
  if (level !== undefined) targetAndroidApiVersion.set(level);
}

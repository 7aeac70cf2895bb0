import { persistentStorage } from '@/core/storage/persistentStorage';
import { deviceFacts } from '@/platform/deviceFacts';

/** Describes the phone in one text, which is sent with every request to the park's server. */
export function getDeviceInfo(): string {
  const name = persistentStorage.deviceName.get();
  const maker = persistentStorage.deviceManufacturer.get();
  const { brand, model, systemName, systemVersion } = deviceFacts;
  return `${name} - ${maker}|${brand}|${model}|${systemName}|${systemVersion}|${name}`;
}

/** Reads the phone's name and manufacturer in the background and stores them the first time. */
export function setDeviceInformation() {
  const keep = async (entry: typeof persistentStorage.deviceName, ask: () => Promise<string>) => {
    if (!entry.get()) entry.set(await ask());
  };
  void keep(persistentStorage.deviceName, deviceFacts.getName).catch(() => {});
  void keep(persistentStorage.deviceManufacturer, deviceFacts.getManufacturer).catch(() => {});
}

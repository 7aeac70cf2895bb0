import { persistentStorage } from '@/core/storage/persistentStorage';
import { deviceFacts } from '@/platform/deviceFacts';

/** The phone in one text: every request to the park's server carries it. */
export function getDeviceInfo(): string {
  const name = persistentStorage.deviceName.get();
  const maker = persistentStorage.deviceManufacturer.get();
  const { brand, model, systemName, systemVersion } = deviceFacts;
  return `${name} - ${maker}|${brand}|${model}|${systemName}|${systemVersion}|${name}`;
}

/** Asks for the phone's name and maker once in its life; nobody waits for the answers. */
export function setDeviceInformation() {
  const keep = async (entry: typeof persistentStorage.deviceName, ask: () => Promise<string>) => {
    if (!entry.get()) entry.set(await ask());
  };
  void keep(persistentStorage.deviceName, deviceFacts.getName).catch(() => {});
  void keep(persistentStorage.deviceManufacturer, deviceFacts.getManufacturer).catch(() => {});
}

import Constants from 'expo-constants';

import type { BuildValues } from './buildValues';

export const vendorKeys = (Constants.expoConfig?.extra ?? {}) as Partial<BuildValues>;

/**
 * Loads a vendor's SDK when it is first used, and only if the build has its key. Without the key, or
 * if loading fails, one line is logged and the result is null.
 */
export function vendorSdk<Sdk, Key extends keyof BuildValues>(
  vendor: string,
  key: Key,
  load: (value: BuildValues[Key]) => Sdk,
) {
  let sdk: Sdk | null | undefined;
  return (): Sdk | null => {
    if (sdk === undefined) {
      const value = vendorKeys[key];
      try {
        sdk = value ? load(value) : null;
        if (!sdk) console.info(`${vendor} is off: this build has no ${key}`);
      } catch (error) {
        sdk = null;
        console.warn(`${vendor} is off: its SDK could not be loaded`, error);
      }
    }
    return sdk;
  };
}

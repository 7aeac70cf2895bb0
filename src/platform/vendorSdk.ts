import Constants from 'expo-constants';

import type { BuildValues } from './buildValues';

const values = (Constants.expoConfig?.extra ?? {}) as Partial<BuildValues>;

/**
 * A vendor's SDK is loaded at its first use, and only in a build that holds its key. Without the
 * key, or when the SDK cannot be loaded, a single line says so and the calls do nothing.
 */
export function vendorSdk<Sdk, Key extends keyof BuildValues>(
  vendor: string,
  key: Key,
  load: (value: BuildValues[Key]) => Sdk,
) {
  let sdk: Sdk | null | undefined;
  return (): Sdk | null => {
    if (sdk === undefined) {
      const value = values[key];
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

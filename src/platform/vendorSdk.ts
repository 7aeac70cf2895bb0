import Constants from 'expo-constants';

import type { BuildValues } from '../core/config/buildValues';

const values = (Constants.expoConfig?.extra ?? {}) as Partial<BuildValues>;

/**
 * A vendor's SDK is loaded at its first use, and only in a build that holds its key. Without one
 * a single line says so, and the calls do nothing.
 */
export function vendorSdk<Sdk>(vendor: string, key: keyof BuildValues, load: () => Sdk) {
  let sdk: Sdk | null | undefined;
  return (): Sdk | null => {
    if (sdk === undefined) {
      sdk = values[key] ? load() : null;
      if (!sdk) console.info(`${vendor} is silent: this build has no ${key}`);
    }
    return sdk;
  };
}

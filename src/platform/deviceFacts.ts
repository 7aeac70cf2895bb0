import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import {
  brand,
  deviceName,
  manufacturer,
  modelId,
  modelName,
  osName,
  osVersion,
  platformApiLevel,
} from 'expo-device';
import { Platform, TurboModuleRegistry, type TurboModule } from 'react-native';

import type { DeviceFacts } from './deviceFacts.types';
import { randomId } from './randomId';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL: string | null };
}
const sourceCode = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;

export const deviceFacts: DeviceFacts = {
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  brand: brand ?? '',
  model: modelId ?? modelName ?? '',
  systemName: osName ?? '',
  systemVersion: osVersion ?? '',
  androidApiLevel: platformApiLevel,
  ownAddress: /^https?:\/\/[^/]+/.exec(sourceCode ?? '')?.[0] ?? '',
  getUniqueId: async () => {
    const id = Platform.OS === 'ios' ? await getIosIdForVendorAsync() : getAndroidId();
    return id ?? randomId();
  },
  getName: async () => deviceName ?? '',
  getManufacturer: async () => manufacturer ?? '',
};

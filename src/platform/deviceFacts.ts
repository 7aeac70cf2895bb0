import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import Constants from 'expo-constants';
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
import { Platform } from 'react-native';

import type { DeviceFacts } from './deviceFacts.types';
import { randomId } from './randomId';

const host = Constants.expoConfig?.hostUri;

export const deviceFacts: DeviceFacts = {
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  brand: brand ?? '',
  model: modelId ?? modelName ?? '',
  systemName: osName ?? '',
  systemVersion: osVersion ?? '',
  androidApiLevel: platformApiLevel,
  ownAddress: host ? `http://${host}` : '',
  getUniqueId: async () => {
    const id = Platform.OS === 'ios' ? await getIosIdForVendorAsync() : getAndroidId();
    return id ?? randomId();
  },
  getName: async () => deviceName ?? '',
  getManufacturer: async () => manufacturer ?? '',
};

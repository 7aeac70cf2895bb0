import { Camera } from 'expo-camera';
import { requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform, type Permission } from 'react-native';

import { deviceFacts } from './deviceFacts';
import type { Permissions, Rationale } from './permissions.types';

/** API level 30. From here on no permission is needed to save pictures, and asking for it fails. */
const ANDROID_11 = 30;

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

const askAndroid = async (permission: Permission, rationale: Rationale) =>
  (await PermissionsAndroid.request(permission, rationale)) === RESULTS.GRANTED;

const onAndroid: Permissions = {
  camera: (rationale) => askAndroid(PERMISSIONS.CAMERA, rationale),
  savePictures: async (rationale) =>
    (deviceFacts.androidApiLevel ?? 0) >= ANDROID_11 ||
    askAndroid(PERMISSIONS.WRITE_EXTERNAL_STORAGE, rationale),
};

/** On iPhones the reason is part of the system's question and comes from the build. */
const onIos: Permissions = {
  camera: async () => (await Camera.requestCameraPermissionsAsync()).granted,
  savePictures: async () => (await requestPermissionsAsync(true)).granted,
};

export const permissions = Platform.OS === 'ios' ? onIos : onAndroid;

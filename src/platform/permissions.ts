import { Camera } from 'expo-camera';
import { requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform, type Permission } from 'react-native';

import { deviceFacts } from './deviceFacts';
import type { Permissions, Rationale } from './permissions.types';

/** From this version on an app may add pictures without asking; one version later asking fails. */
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

/** An iPhone tells the reason in its own question, from the app's build. */
const onIos: Permissions = {
  camera: async () => (await Camera.requestCameraPermissionsAsync()).granted,
  savePictures: async () => (await requestPermissionsAsync(true)).granted,
};

export const permissions = Platform.OS === 'ios' ? onIos : onAndroid;

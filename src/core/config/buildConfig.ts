import Constants from 'expo-constants';
import { getLocales } from 'expo-localization';
import { Dimensions, Platform } from 'react-native';

import type { BuildEnvironment, BuildValues } from '@/platform/buildValues';
import { deviceFacts } from '@/platform/deviceFacts';

export const buildValues = (Constants.expoConfig?.extra ?? {}) as Partial<BuildValues>;
const environment: BuildEnvironment = buildValues.ENVIRONMENT ?? 'development';

export const isIos = () => Platform.OS === 'ios';
/** A browser counts as Android, also in requests to the park's server. */
export const isAndroid = () => !isIos();

export const isDev = () => environment === 'development' || environment === 'devtest';
export const isStaging = () => environment === 'staging';
export const isProduction = () => environment === 'production';

/** Settings of this build. */
export const buildConfig = {
  useAppConsole: true,
  serverHostName: buildValues.SERVER || deviceFacts.ownAddress,
  enableMitVelora: true,
  /** What a tap on the card scanner reads in a development build. */
  testCardNumber: '400700009901',
};

/** The server environments of the developer settings, by the value of the entry `environment`. */
export const serverAddresses: Partial<Record<string, string>> = {
  test: buildValues.SERVER_TEST || buildConfig.serverHostName,
  qa: buildValues.SERVER_QA || buildConfig.serverHostName,
  admin: buildValues.SERVER_ADMIN || buildConfig.serverHostName,
  prod: buildValues.SERVER_PROD || buildConfig.serverHostName,
};

/** "1.0.0(1)": sent with every request to the park's server. */
export const getAppVersion = () => `${deviceFacts.appVersion}(${deviceFacts.buildNumber})`;
export const getAppVersionNoBuildNumber = () => deviceFacts.appVersion;

export const getDeviceLocale = () => getLocales()[0]?.languageCode ?? '';

/** From this width on, Android turns apps with the device, in points. */
const LARGE_SCREEN = 600;

/**
 * Phones show the app upright. But a push message may start it while the phone lies sideways, and
 * then Android goes on reporting the screen like that. Only on a split screen is the app really wide.
 */
function isStartedSideways() {
  const { width, height } = Dimensions.get('screen');
  const isSplit = Dimensions.get('window').width < 0.8 * width;
  return Platform.OS === 'android' && height < Math.min(width, LARGE_SCREEN) && !isSplit;
}
const startedSideways = isStartedSideways();

/** The whole screen, including the system's bars. */
export function getScreenSize() {
  const { width, height } = Dimensions.get('screen');
  return startedSideways && width > height ? { width: height, height: width } : { width, height };
}

export const getDeviceWidth = () =>
  Platform.OS === 'android'
    ? Math.min(Dimensions.get('window').width, getScreenSize().width)
    : Dimensions.get('window').width;
/** On Android the window height may exclude the system bars, but the app also draws behind them. */
export const getDeviceHeight = () =>
  Platform.OS === 'android' ? getScreenSize().height : Dimensions.get('window').height;
export const smallDevice = getDeviceWidth() <= 320;

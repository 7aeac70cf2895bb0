import { load as loadSettingsFile } from '@expo/env';
import type { ExpoConfig } from 'expo/config';
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { require as runTypeScript } from 'tsx/cjs/api';

import type * as NativeChangesModule from './nativeChanges';
import { version } from './package.json';
import type * as SitePagesModule from './src/navigation/links/sitePages';
import type * as BuildValuesModule from './src/platform/buildValues';

const { readBuildValues } = runTypeScript(
  './src/platform/buildValues',
  __filename,
) as typeof BuildValuesModule;

const { androidPaths } = runTypeScript(
  './src/navigation/links/sitePages',
  __filename,
) as typeof SitePagesModule;

const { changeNativeProjects } = runTypeScript(
  './nativeChanges',
  __filename,
) as typeof NativeChangesModule;

// Phone builds must not begin without our changes in packages.
runTypeScript('./scripts/patchPackages.mjs', __filename);

// Expo reads .env too, but when it bundles, it does so only after this file has run.
loadSettingsFile(__dirname, { silent: true });

/** Only release builds of Xcode and Gradle use this command. */
const isStandalone = process.argv.includes('export:embed');
const { values, read } = readBuildValues(process.env, isStandalone);

function readPath(name: 'FIREBASE_ANDROID' | 'FIREBASE_IOS'): string | undefined {
  const path = read(name);
  if (path && !existsSync(resolve(__dirname, path))) {
    throw new Error(`VELORA_${name}: there is no file ${path}`);
  }
  return path || undefined;
}

const buildNumber = read('BUILD_NUMBER') || '1';
const googleMapsKey = read('GOOGLE_MAPS_KEY');

/** The background colour of the splash picture and the loading screen. */
const splashColor = '#1b2b27';

/**
 * Apple refuses the text of this question in an app that never asks it, and the package that asks it in
 * an app without the text. Builds for development and tests always have both.
 */
const mayAskToTrack = values.ADVERTISING_ID || values.ENVIRONMENT !== 'production';

/** The reasons in an iPhone's permission questions. Apple's reviewers read the English texts. */
const permissionTexts = {
  en: {
    NSCameraUsageDescription:
      'Velora scans tickets, cards and ride photos, and takes the picture for your season card.',
    // Only web pages in the app record sound. Without this text iOS would then end the app.
    NSMicrophoneUsageDescription: 'Pages that you open in Velora can record sound for a video.',
    NSLocationWhenInUseUsageDescription:
      'Velora shows where you are on the map of the park, and how far it is to each ride.',
    NSPhotoLibraryAddUsageDescription: 'Velora saves your ride photos.',
    // The app never asks these two, but the App Store requires the texts because of packages.
    NSPhotoLibraryUsageDescription: 'Velora saves your ride photos.',
    NSMotionUsageDescription: 'Velora shows where you are on the map of the park.',
    ...(mayAskToTrack && {
      NSUserTrackingUsageDescription:
        'Velora tells its advertising partners what you do in the app, so that their ads suit you.',
    }),
  },
  da: {
    NSCameraUsageDescription:
      'Velora scanner billetter, kort og turfotos og tager billedet til dit årskort.',
    NSMicrophoneUsageDescription: 'Sider, som du åbner i Velora, kan optage lyd til en video.',
    NSLocationWhenInUseUsageDescription:
      'Velora viser, hvor du er på kortet over parken, og hvor langt der er til hver forlystelse.',
    NSPhotoLibraryAddUsageDescription: 'Velora gemmer dine turfotos.',
    NSPhotoLibraryUsageDescription: 'Velora gemmer dine turfotos.',
    NSMotionUsageDescription: 'Velora viser, hvor du er på kortet over parken.',
    ...(mayAskToTrack && {
      NSUserTrackingUsageDescription:
        'Velora fortæller sine annoncepartnere, hvad du gør i appen, så deres annoncer passer til dig.',
    }),
  },
};

/**
 * What the park's server gets to know about a visitor, for the iPhone's privacy report. The vendors'
 * SDKs declare by themselves what they collect, and that they track.
 */
const collectedData = [
  'Name',
  'EmailAddress',
  'PhoneNumber',
  'PhysicalAddress',
  'OtherDataTypes', // The birthday and the gender.
  'PhotosorVideos',
  'PurchaseHistory',
  'CustomerSupport',
  'UserID',
  'DeviceID',
].map((type) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: ['NSPrivacyCollectedDataTypePurposeAppFunctionality'],
}));

/** Firebase needs these settings for iOS builds with React Native. */
const firebaseLinking = {
  useFrameworks: 'static',
  forceStaticLinking: [
    'RNFBApp',
    'RNFBAnalytics',
    'RNFBCrashlytics',
    'RNFBMessaging',
    'RNFBPerf',
    // Expo finds the others that need it, but not these: their podspecs do not name "React-Core".
    'react-native-maps',
    'RCTAEPCore',
  ],
};

// `false` removes permissions that a package would add and the app does not use.
const plugins: ExpoConfig['plugins'] = [
  [
    'expo-splash-screen',
    {
      backgroundColor: splashColor,
      ios: {
        image: './assets/splash.png',
        enableFullScreenImage_legacy: true,
        resizeMode: 'cover',
      },
      android: { image: './assets/adaptive-icon.png', imageWidth: 240 },
    },
  ],
  [
    'expo-notifications',
    {
      icon: './assets/notification_icon.png',
      color: '#AD9260',
      // Lets the app receive messages in the background, for which it creates the notification itself.
      enableBackgroundRemoteNotifications: true,
    },
  ],
  ['expo-camera', { recordAudioAndroid: false }],
  [
    'expo-location',
    {
      locationAlwaysAndWhenInUsePermission: false,
      locationAlwaysPermission: false,
    },
  ],
  ['expo-media-library', { granularPermissions: [] }],
  ['expo-secure-store', { faceIDPermission: false }],
  // The app has no texts that run from right to left.
  ['expo-localization', { supportsRTL: false }],
  [
    'expo-build-properties',
    {
      // Set these only here: a second list would replace the first.
      ios: {
        // iOS 27 ends apps that create their window without a scene.
        enableSceneSupport: true,
        ...(values.FIREBASE && firebaseLinking),
        extraPods: values.ADOBE_APP_ID ? [{ name: 'AEPAnalytics', version: '~> 5.0' }] : [],
      },
      android: {
        // The default version cannot build in folders with long names on Windows.
        ...(process.platform === 'win32' && { cmakeVersion: '3.31.6' }),
        // The app may check only for these kinds of URL, and web pages, whether the phone can open them.
        manifestQueries: {
          intent: ['tel', 'market', 'mobilepay', 'vipps'].map((scheme) => ({
            action: 'VIEW',
            data: { scheme },
          })),
        },
      },
    },
  ],
  'expo-apple-authentication',
];

// Vendors are added only if their keys are set. `react-native.config.js` excludes the code of others.
if (mayAskToTrack) plugins.push('expo-tracking-transparency');
if (values.FIREBASE) {
  plugins.push(
    // Its Swift packages do not work with static frameworks. Its pods do, but version 12 of Firebase
    // for iOS is the last that has them.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    // Prevents a conflict with expo-notifications over the colour of notifications.
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/perf',
  );
}
if (googleMapsKey) {
  plugins.push(['react-native-maps', { androidGoogleMapsApiKey: googleMapsKey }]);
}
const facebookScheme = `fb${values.FACEBOOK_APP_ID}`;
if (values.FACEBOOK_APP_ID) {
  plugins.push([
    'react-native-fbsdk-next',
    {
      appID: values.FACEBOOK_APP_ID,
      clientToken: read('FACEBOOK_CLIENT_TOKEN'),
      displayName: 'Velora',
      scheme: facebookScheme,
      // The app starts the SDK itself and allows events only after the visitor's consent.
      isAutoInitEnabled: false,
      autoLogAppEventsEnabled: false,
    },
  ]);
}

const toHosts = (origins: string[]) =>
  origins
    .filter((origin) => origin.startsWith('https://'))
    .map((origin) => origin.slice('https://'.length));

/** The park's site, of which some pages open in the app, and the sites of its short links. */
const hosts = toHosts(values.LINK_ORIGINS);
const shortLinkHosts = toHosts(values.DYNAMIC_LINK_ORIGINS);

/**
 * Lets Android open links in the app. Android combines all hosts of one filter with all its paths, so
 * the short links, which have any path, need their own filter.
 */
const openLinks = (linkHosts: string[], paths: string[]) => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: [
    ...linkHosts.map((host) => ({ scheme: 'https', host })),
    ...paths.map((pathPattern) => ({ pathPattern })),
  ],
});

const config: ExpoConfig = {
  name: 'Velora',
  slug: 'velora',
  version,
  scheme: 'vuruzaziv',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  locales: { en: { ios: permissionTexts.en }, da: { ios: permissionTexts.da } },
  ios: {
    bundleIdentifier: 'dk.velora.app',
    buildNumber,
    associatedDomains: [
      ...[...hosts, ...shortLinkHosts].map((host) => `applinks:${host}`),
      // Lets iOS offer a strong password, and store it for the site and the app.
      ...hosts.map((host) => `webcredentials:${host}`),
    ],
    googleServicesFile: readPath('FIREBASE_IOS'),
    appleTeamId: read('APPLE_TEAM_ID') || undefined,
    usesAppleSignIn: true,
    // The app uses only the encryption of iOS, which needs no export documents.
    config: { usesNonExemptEncryption: false },
    privacyManifests: {
      NSPrivacyTracking: false,
      NSPrivacyCollectedDataTypes: collectedData,
      // Of all reasons that Apple wants to know, only this one is missing in the build: Expo's compiled
      // file package has lost its own manifest.
      NSPrivacyAccessedAPITypes: [
        {
          NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryDiskSpace',
          NSPrivacyAccessedAPITypeReasons: ['E174.1'],
        },
      ],
    },
    infoPlist: {
      ...permissionTexts.en,
      // The app may check only for these kinds of URL whether the iPhone can open them.
      LSApplicationQueriesSchemes: ['tel', 'itms-apps', 'mobilepay', 'vipps'],
    },
  },
  android: {
    package: 'dk.velora.app',
    versionCode: Number(buildNumber),
    // A backup would copy the profile, the cards and the device id to another phone.
    allowBackup: false,
    // Packages add these permissions for features that the app does not use.
    blockedPermissions: [
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_SETTINGS',
      // Google refuses an app that has this one and says that it does not use the advertising id.
      ...(mayAskToTrack ? [] : ['com.google.android.gms.permission.AD_ID']),
    ],
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: splashColor },
    intentFilters: [openLinks(hosts, androidPaths), openLinks(shortLinkHosts, [])],
    googleServicesFile: readPath('FIREBASE_ANDROID'),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins,
  extra: values,
};

export default changeNativeProjects(config, {
  facebookScheme: values.FACEBOOK_APP_ID && facebookScheme,
  hasAdobe: Boolean(values.ADOBE_APP_ID),
  mayAskToTrack,
});

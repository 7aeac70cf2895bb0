import { load as loadSettingsFile } from '@expo/env';
import type { ExpoConfig } from 'expo/config';
import { withAppDelegate, withPodfile } from 'expo/config-plugins';
import { require as runTypeScript } from 'tsx/cjs/api';

import { version } from './package.json';
import type * as BuildValuesModule from './src/platform/buildValues';

const { readBuildValues } = runTypeScript(
  './src/platform/buildValues',
  __filename,
) as typeof BuildValuesModule;

// Expo reads .env as well, but when it bundles only after this file has run.
loadSettingsFile(__dirname, { silent: true });

/** Only the release builds of Xcode and Gradle give this command. */
const isStandalone = process.argv.includes('export:embed');
const { values, read } = readBuildValues(process.env, isStandalone);

const buildNumber = read('BUILD_NUMBER') || '1';
const googleMapsKey = read('GOOGLE_MAPS_KEY');

/** The night over the garden: what the splash picture and the loading screen begin with. */
const night = '#1b2b27';

/** Why an iPhone asks. Apple's reviewers read the English ones. */
const permissionTexts = {
  en: {
    NSCameraUsageDescription:
      'Velora scans tickets, cards and ride photos, and takes the picture for your season card.',
    // The app itself never records sound, but a web page in it may: without a text iOS ends the app.
    NSMicrophoneUsageDescription: 'Pages that you open in Velora can record sound for a video.',
    NSLocationWhenInUseUsageDescription: 'Velora shows where you are in the park.',
    NSPhotoLibraryAddUsageDescription: 'Velora saves your ride photos.',
    // Never asked, but the App Store refuses an app that links this package without the text.
    NSPhotoLibraryUsageDescription: 'Velora saves your ride photos.',
    NSUserTrackingUsageDescription: 'It helps us to show you what suits you.',
  },
  da: {
    NSCameraUsageDescription:
      'Velora scanner billetter, kort og turfotos og tager billedet til dit sæsonkort.',
    NSMicrophoneUsageDescription: 'Sider, som du åbner i Velora, kan optage lyd til en video.',
    NSLocationWhenInUseUsageDescription: 'Velora viser, hvor du er i parken.',
    NSPhotoLibraryAddUsageDescription: 'Velora gemmer dine turfotos.',
    NSPhotoLibraryUsageDescription: 'Velora gemmer dine turfotos.',
    NSUserTrackingUsageDescription: 'Det hjælper os med at vise dig det, der passer til dig.',
  },
};

/** How an iPhone's build takes in Firebase beside React Native. */
const firebaseLinking = {
  useFrameworks: 'static',
  forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics', 'RNFBMessaging', 'RNFBPerf'],
};

// `false` takes out what a package would ask a phone for and the app never uses.
const plugins: ExpoConfig['plugins'] = [
  [
    'expo-splash-screen',
    {
      backgroundColor: night,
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
      // Hands the app the messages that it turns into notifications itself.
      enableBackgroundRemoteNotifications: true,
    },
  ],
  ['expo-camera', { recordAudioAndroid: false }],
  [
    'expo-location',
    {
      locationAlwaysAndWhenInUsePermission: false,
      locationAlwaysPermission: false,
      motionUsagePermission: false,
    },
  ],
  ['expo-media-library', { granularPermissions: [] }],
  'expo-tracking-transparency',
  ['expo-secure-store', { faceIDPermission: false }],
  [
    'expo-build-properties',
    {
      // Named once: a second list of these settings would undo the first.
      ios: values.FIREBASE ? firebaseLinking : {},
      android: {
        // Android answers only for these, and web pages, when it is asked what it can open.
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

// A vendor's part of the native build comes with its keys; `react-native.config.js` leaves out its code.
if (values.FIREBASE) {
  plugins.push(
    // Its Swift packages do not go with static frameworks, its pods do.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    // Settles with expo-notifications whose colour a notification has.
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/perf',
  );
}
if (googleMapsKey) {
  plugins.push([
    'react-native-maps',
    { iosGoogleMapsApiKey: googleMapsKey, androidGoogleMapsApiKey: googleMapsKey },
  ]);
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
      // The app starts it, and lets it log events once the visitor has allowed that.
      isAutoInitEnabled: false,
      autoLogAppEventsEnabled: false,
    },
  ]);
}

/** The sites whose addresses the phone hands to the app. */
const hosts = [...values.LINK_ORIGINS, ...values.DYNAMIC_LINK_ORIGINS]
  .filter((origin) => origin.startsWith('https://'))
  .map((origin) => origin.slice('https://'.length));

/** Replaces text of a generated file, once; fails where a new template no longer has it. */
function edit(contents: string, text: string, replacement: string): string {
  if (contents.includes(replacement)) return contents;
  if (!contents.includes(text)) throw new Error(`The template of the project lacks "${text}"`);
  return contents.replace(text, replacement);
}

/**
 * Facebook's package brings a part for iPhones that starts the SDK with the app, before the visitor
 * has allowed anything, and even in builds without its key. It is left out; what it did for the way
 * back from Facebook's own app after a login stands here.
 */
function startFacebookLater(config: ExpoConfig): ExpoConfig {
  const withoutStarter = withPodfile(config, (file) => {
    file.modResults.contents = edit(
      file.modResults.contents,
      'use_expo_modules!',
      "use_expo_modules!(exclude: ['react-native-fbsdk-next'])",
    );
    return file;
  });
  if (!values.FACEBOOK_APP_ID) return withoutStarter;
  return withAppDelegate(withoutStarter, (file) => {
    const withImport = edit(
      file.modResults.contents,
      'import React\n',
      'import FBSDKCoreKit\nimport React\n',
    );
    file.modResults.contents = edit(
      withImport,
      '    return super.application(app, open: url, options: options)',
      `    if url.scheme == "${facebookScheme}" {
      return ApplicationDelegate.shared.application(app, open: url, options: options)
    }
    return super.application(app, open: url, options: options)`,
    );
    return file;
  });
}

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
    associatedDomains: hosts.map((host) => `applinks:${host}`),
    googleServicesFile: read('FIREBASE_IOS') || undefined,
    appleTeamId: read('APPLE_TEAM_ID') || undefined,
    usesAppleSignIn: true,
    // It encrypts with what iOS brings, which needs no papers.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      ...permissionTexts.en,
      // An iPhone answers only for these when it is asked what it can open.
      LSApplicationQueriesSchemes: ['tel', 'itms-apps', 'mobilepay', 'vipps'],
    },
  },
  android: {
    package: 'dk.velora.app',
    versionCode: Number(buildNumber),
    // A backup would carry profile, cards and device id to another phone.
    allowBackup: false,
    // Packages ask for these, for what the app does not do with them.
    blockedPermissions: [
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_SETTINGS',
    ],
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: night },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: hosts.map((host) => ({ scheme: 'https', host })),
      },
    ],
    googleServicesFile: read('FIREBASE_ANDROID') || undefined,
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins,
  extra: values,
};

export default startFacebookLater(config);

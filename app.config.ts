import type { ExpoConfig } from 'expo/config';

import type { BuildEnvironment, BuildValues } from './src/platform/buildValues';

/** A variable of the build: `VELORA_SERVER=https://app.example npm run build android`. */
const read = (
  name: keyof BuildValues | 'GOOGLE_MAPS_KEY' | 'FACEBOOK_CLIENT_TOKEN',
  fallback = '',
) => process.env[`VELORA_${name}`] ?? fallback;

const list = (name: keyof BuildValues, fallback: string) => read(name, fallback).split(',');

const androidServices = process.env.VELORA_FIREBASE_ANDROID;
const iosServices = process.env.VELORA_FIREBASE_IOS;

const googleMapsKey = read('GOOGLE_MAPS_KEY');

const values: BuildValues = {
  ENVIRONMENT: read('ENVIRONMENT', 'development') as BuildEnvironment,
  RELEASE: read('RELEASE'),
  SERVER: read('SERVER'),
  SERVER_TEST: read('SERVER_TEST'),
  SERVER_QA: read('SERVER_QA'),
  SERVER_ADMIN: read('SERVER_ADMIN'),
  SERVER_PROD: read('SERVER_PROD'),
  IN_APP_BROWSER_HOSTS: list(
    'IN_APP_BROWSER_HOSTS',
    'velora.example,velora-park.example,content.example,games.example,tables.example,localhost',
  ),
  LINK_ORIGINS: list(
    'LINK_ORIGINS',
    'https://www.velora.example,http://www.velora.example,https://qa.velora.example',
  ),
  DYNAMIC_LINK_ORIGINS: list('DYNAMIC_LINK_ORIGINS', 'https://link.velora.example'),
  DYNAMIC_LINK_RESOLVER: read('DYNAMIC_LINK_RESOLVER'),
  // A bank may ask for its customer's word on any site of its own.
  PAYMENT_ORIGINS: list('PAYMENT_ORIGINS', 'https://'),
  CARD_TOKENS_GUARD: read('CARD_TOKENS_GUARD', 'development-only-key'),
  PROGRAMME_PAGE: read('PROGRAMME_PAGE', '/pages/programme?language=da'),
  PROGRAMME_PAGE_ENGLISH: read('PROGRAMME_PAGE_ENGLISH', '/pages/programme?language=en'),
  APP_STORE_PAGE: read('APP_STORE_PAGE', 'itms-apps://apps.apple.com/app/velora'),
  PLAY_STORE_PAGE: read(
    'PLAY_STORE_PAGE',
    'https://play.google.com/store/apps/details?id=dk.velora.app',
  ),
  HAUNTED_HOUSE_SERVICE: read('HAUNTED_HOUSE_SERVICE', ''),
  BUSINESS_CLUB_PAGE: read('BUSINESS_CLUB_PAGE', 'https://club.velora.example'),
  TABLE_BOOKING_SERVICE: read('TABLE_BOOKING_SERVICE'),
  TABLE_BOOKING_EMAIL: read('TABLE_BOOKING_EMAIL', 'tables@velora.example'),
  FACEBOOK_PAGE: read('FACEBOOK_PAGE', 'https://facebook.example/velora'),
  YOUTUBE_PAGE: read('YOUTUBE_PAGE', 'https://youtube.example/velora'),
  INSTAGRAM_PAGE: read('INSTAGRAM_PAGE', 'https://instagram.example/velora'),
  FIREBASE: Boolean(androidServices && iosServices),
  GOOGLE_MAPS: Boolean(googleMapsKey),
  FACEBOOK_APP_ID: read('FACEBOOK_APP_ID'),
  ADOBE_APP_ID: read('ADOBE_APP_ID'),
  USERCENTRICS_SETTINGS_ID: read('USERCENTRICS_SETTINGS_ID'),
  DYNAMICS_HOST: read('DYNAMICS_HOST'),
  DYNAMICS_ORGANIZATION_ID: read('DYNAMICS_ORGANIZATION_ID'),
  DYNAMICS_APPLICATION_ID: read('DYNAMICS_APPLICATION_ID'),
  DYNAMICS_ACCESS_TOKEN: read('DYNAMICS_ACCESS_TOKEN'),
};

/** The night over the garden: what the splash picture and the loading screen begin with. */
const night = '#1b2b27';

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
  ['expo-notifications', { icon: './assets/notification_icon.png', color: '#AD9260' }],
  [
    'expo-camera',
    {
      cameraPermission: 'Velora scanner billetter, kort og turfotos.',
      // Never asked for by the app itself, but a web page's film would end it without a reason to tell.
      microphonePermission: 'Sider, som du åbner i Velora, kan optage lyd til en video.',
      recordAudioAndroid: false,
    },
  ],
  [
    'expo-location',
    {
      locationWhenInUsePermission: 'Velora viser, hvor du er i parken.',
      locationAlwaysAndWhenInUsePermission: false,
      locationAlwaysPermission: false,
      motionUsagePermission: false,
    },
  ],
  [
    'expo-media-library',
    {
      savePhotosPermission: 'Velora gemmer dine turfotos.',
      // Never asked either; the App Store takes no app with this package that lacks the text.
      photosPermission: 'Velora gemmer dine turfotos.',
      granularPermissions: [],
    },
  ],
  [
    'expo-tracking-transparency',
    { userTrackingPermission: 'Det hjælper os med at vise dig det, der passer til dig.' },
  ],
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
if (values.FACEBOOK_APP_ID) {
  const clientToken = read('FACEBOOK_CLIENT_TOKEN');
  const scheme = `fb${values.FACEBOOK_APP_ID}`;
  plugins.push([
    'react-native-fbsdk-next',
    {
      appID: values.FACEBOOK_APP_ID,
      clientToken,
      displayName: 'Velora',
      scheme,
      // The app wakes it, and lets it take notes once the visitor has allowed that.
      isAutoInitEnabled: false,
      autoLogAppEventsEnabled: false,
    },
  ]);
}

/** The sites whose addresses the phone hands to the app. */
const hosts = [...values.LINK_ORIGINS, ...values.DYNAMIC_LINK_ORIGINS]
  .filter((origin) => origin.startsWith('https://'))
  .map((origin) => origin.slice('https://'.length));

const config: ExpoConfig = {
  name: 'Velora',
  slug: 'velora',
  version: '1.0.0',
  scheme: 'vuruzaziv',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: 'dk.velora.app',
    buildNumber: '1',
    associatedDomains: hosts.map((host) => `applinks:${host}`),
    googleServicesFile: iosServices,
    usesAppleSignIn: true,
    // The same on an iPhone.
    infoPlist: { LSApplicationQueriesSchemes: ['tel', 'itms-apps', 'mobilepay', 'vipps'] },
  },
  android: {
    package: 'dk.velora.app',
    versionCode: 1,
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
    googleServicesFile: androidServices,
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins,
  extra: values,
};

export default config;

// Xcode and Gradle run this file directly, so it must read .env itself.
require('@expo/env').load(__dirname, { silent: true });
const { readBuildValues } = require('tsx/cjs/api').require(
  './src/platform/buildValues',
  __filename,
);

const { values } = readBuildValues(process.env);

/** The packages of vendors, and whether the build has their keys. */
const vendors = {
  '@react-native-firebase/app': values.FIREBASE,
  '@react-native-firebase/analytics': values.FIREBASE,
  '@react-native-firebase/crashlytics': values.FIREBASE,
  '@react-native-firebase/messaging': values.FIREBASE,
  '@react-native-firebase/perf': values.FIREBASE,
  '@adobe/react-native-aepcore': values.ADOBE_APP_ID,
  '@usercentrics/react-native-sdk': values.USERCENTRICS_SETTINGS_ID,
  'react-native-fbsdk-next': values.FACEBOOK_APP_ID,
};

const excluded = { platforms: { android: null, ios: null } };

/** Excludes the native code of vendors without a key, because some of it would break the build. */
module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(vendors).flatMap(([name, key]) => (key ? [] : [[name, excluded]])),
  ),
};

// Xcode and Gradle run this file by itself: it must read .env too.
require('@expo/env').load(__dirname, { silent: true });
const { readBuildValues } = require('tsx/cjs/api').require(
  './src/platform/buildValues',
  __filename,
);

const { values } = readBuildValues(process.env);

/** The vendors' packages, and whether the build has the key of each. */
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

const leftOut = { platforms: { android: null, ios: null } };

/** Without its key a vendor's native code stays out: some of it stops a build that is not set up for it. */
module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(vendors).flatMap(([name, key]) => (key ? [] : [[name, leftOut]])),
  ),
};

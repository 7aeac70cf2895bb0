const { env } = process;

const hasFirebase = env.VELORA_FIREBASE_ANDROID && env.VELORA_FIREBASE_IOS;

/** The vendors' packages, and the build's key to each: the same variables as in `app.config.ts`. */
const vendors = {
  '@react-native-firebase/app': hasFirebase,
  '@react-native-firebase/analytics': hasFirebase,
  '@react-native-firebase/crashlytics': hasFirebase,
  '@react-native-firebase/messaging': hasFirebase,
  '@react-native-firebase/perf': hasFirebase,
  '@adobe/react-native-aepcore': env.VELORA_ADOBE_APP_ID,
  '@usercentrics/react-native-sdk': env.VELORA_USERCENTRICS_SETTINGS_ID,
  'react-native-fbsdk-next': env.VELORA_FACEBOOK_APP_ID,
};

const leftOut = { platforms: { android: null, ios: null } };

/** Without its key a vendor's native code stays out: some of it stops a build that is not set up for it. */
module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(vendors).flatMap(([name, key]) => (key ? [] : [[name, leftOut]])),
  ),
};

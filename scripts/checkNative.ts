/**
 * Generates the Xcode and Android Studio projects in a temporary folder and checks for mistakes that
 * would make a store refuse the app or break a feature: once without settings, as after a fresh clone,
 * and once with all settings in `.env`. Needs no network, Xcode or Android SDK.
 */
import plist from '@expo/plist';
import { AndroidConfig } from 'expo/config-plugins';
import { execFile } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { isDeepStrictEqual, promisify } from 'node:util';

import { androidPaths, applePaths } from '../src/navigation/links/sitePages';
import { typefaces } from '../src/platform/typefaces';

const root = resolve(__dirname, '..');
const runFile = promisify(execFile);

const vendors = [
  '@adobe/react-native-aepcore',
  '@react-native-firebase/analytics',
  '@react-native-firebase/app',
  '@react-native-firebase/crashlytics',
  '@react-native-firebase/messaging',
  '@react-native-firebase/perf',
  '@usercentrics/react-native-sdk',
  'react-native-fbsdk-next',
];

const everySetting = {
  ENVIRONMENT: 'production',
  SERVER: 'https://app.velora.test',
  BUILD_NUMBER: '42',
  CARD_TOKENS_GUARD: 'guard',
  LINK_ORIGINS: 'https://www.velora.test',
  DYNAMIC_LINK_ORIGINS: 'https://link.velora.test',
  IN_APP_BROWSER_HOSTS: 'velora.test',
  GOOGLE_MAPS_KEY: 'maps-key',
  APP_STORE_PAGE: 'itms-apps://apps.apple.com/app/id1234567890',
  BUSINESS_CLUB_PAGE: 'https://club.velora.test',
  TABLE_BOOKING_EMAIL: 'tables@velora.test',
  PROGRAMME_PAGE: 'https://www.velora.test/program',
  PROGRAMME_PAGE_ENGLISH: 'https://www.velora.test/en/programme',
  TABLE_BOOKING_SERVICE: 'https://tables.test',
  DYNAMIC_LINK_RESOLVER: 'https://links.test/resolve',
  FACEBOOK_PAGE: 'https://facebook.test/velora',
  YOUTUBE_PAGE: 'https://youtube.test/velora',
  INSTAGRAM_PAGE: 'https://instagram.test/velora',
  APPLE_TEAM_ID: 'ABCDE12345',
  FIREBASE_ANDROID: './google-services.json',
  FIREBASE_IOS: './GoogleService-Info.plist',
  FACEBOOK_APP_ID: '1234567890',
  FACEBOOK_CLIENT_TOKEN: 'client-token',
  ADOBE_APP_ID: 'adobe',
  USERCENTRICS_SETTINGS_ID: 'usercentrics',
};

/**
 * An iPhone's permission questions, by a name in native code that can ask them. Apple refuses an app
 * that contains the name and has no text for the question, even if the app never asks it.
 */
const questions = {
  ATTrackingManager: 'NSUserTrackingUsageDescription',
  AVCaptureDevice: 'NSCameraUsageDescription',
  CBCentralManager: 'NSBluetoothAlwaysUsageDescription',
  CLLocationManager: 'NSLocationWhenInUseUsageDescription',
  CMMotionActivityManager: 'NSMotionUsageDescription',
  CMPedometer: 'NSMotionUsageDescription',
  CNContactStore: 'NSContactsUsageDescription',
  EKEventStore: 'NSCalendarsUsageDescription',
  MPMediaLibrary: 'NSAppleMusicUsageDescription',
  PHPhotoLibrary: 'NSPhotoLibraryUsageDescription',
  SFSpeechRecognizer: 'NSSpeechRecognitionUsageDescription',
  UIImageWriteToSavedPhotosAlbum: 'NSPhotoLibraryAddUsageDescription',
  // Web pages can record sound.
  WKWebView: 'NSMicrophoneUsageDescription',
  requestAlwaysAuthorization: 'NSLocationAlwaysAndWhenInUseUsageDescription',
};

/**
 * Apple refuses an app in which one of these is compiled without its privacy manifest. From
 * https://developer.apple.com/support/third-party-SDK-requirements, without those for other frameworks
 * than React Native.
 */
const sdksWithManifest = `
  Abseil AFNetworking Alamofire AppAuth BoringSSL openssl_grpc Charts DKImagePickerController
  DKPhotoGallery FBAEMKit FBLPromises FBSDKCoreKit FBSDKCoreKit_Basics FBSDKLoginKit FBSDKShareKit
  FirebaseABTesting FirebaseAuth FirebaseCore FirebaseCoreDiagnostics FirebaseCoreExtension
  FirebaseCoreInternal FirebaseCrashlytics FirebaseDynamicLinks FirebaseFirestore FirebaseInstallations
  FirebaseMessaging FirebaseRemoteConfig FMDB GoogleDataTransport GoogleSignIn GoogleToolboxForMac
  GoogleUtilities grpcpp GTMAppAuth GTMSessionFetcher hermes IQKeyboardManager IQKeyboardManagerSwift
  Kingfisher leveldb Lottie MBProgressHUD nanopb OneSignal OneSignalCore OneSignalExtension
  OneSignalOutcomes OpenSSL OrderedSet Promises Protobuf Reachability RealmSwift RxCocoa RxRelay RxSwift
  SDWebImage SnapKit Starscream SVProgressHUD SwiftyGif SwiftyJSON Toast`.match(/\w+/g);

/** The apps that an iPhone may check for: telephone, store and payment apps. */
const iosApps = ['tel', 'itms-apps', 'mobilepay', 'vipps'];

/** The Android permissions. A new one may need a form in the Play Console. */
const androidPermissions = [
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
  'android.permission.ACCESS_NETWORK_STATE',
  'android.permission.CAMERA',
  'android.permission.INTERNET',
  'android.permission.POST_NOTIFICATIONS',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.VIBRATE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'com.google.android.gms.permission.AD_ID',
];

/** Without these lines, Android repeats payments, cannot share tickets and has a grey strip. */
const androidStart = [
  'OkHttpClientProvider.setOkHttpClientFactory',
  'ProtocolException(error.message)',
  'RequestOptions().disallowHardwareConfig()',
  'setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)',
];

let failures = 0;
let passed = 0;

function expect(what: string, actual: unknown, expected: unknown) {
  if (isDeepStrictEqual(actual, expected)) {
    passed += 1;
    return;
  }
  failures += 1;
  console.log(
    `✗ ${what}\n    expected ${JSON.stringify(expected)}\n    found    ${JSON.stringify(actual)}`,
  );
}

/** Runs a program of node_modules as Xcode and Gradle do: with settings only from `.env`. */
async function run(folder: string, program: string, ...words: string[]): Promise<string> {
  const env = {
    ...process.env,
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    // Otherwise Expo searches for this program in four package managers, for each picture.
    EXPO_IMAGE_UTILS_NO_SHARP: '1',
  };
  for (const name of Object.keys(env)) {
    if (/^(VELORA_|EXPO_NO_DOTENV|__EXPO|NODE_ENV)/.test(name))
      delete env[name as keyof typeof env];
  }
  const { stdout } = await runFile(process.execPath, [`node_modules/${program}`, ...words], {
    cwd: folder,
    env,
    maxBuffer: 64 * 1024 * 1024,
  });
  return stdout;
}

/** Copies the files that the projects are generated from. node_modules is only linked. */
function copyProject(name: string): string {
  const folder = mkdtempSync(join(tmpdir(), `velora-${name}-`));
  for (const part of [
    'app.config.ts',
    'assets',
    'firebase.json',
    'index.ts',
    'nativeChanges.ts',
    'package.json',
    'react-native.config.js',
    'scripts/patchPackages.mjs',
    'src/navigation/links/sitePages.ts',
    'src/platform/buildValues.ts',
  ]) {
    cpSync(join(root, part), join(folder, part), { recursive: true });
  }
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'), 'junction');
  return folder;
}

const readPlist = (path: string) =>
  plist.parse(readFileSync(path, 'utf8')) as Record<string, unknown>;

type Linked = {
  configuration?: { buildFromSource?: string[] };
  modules: {
    packageName: string;
    projects?: { sourceDir: string }[];
    pods?: { podspecDir: string }[];
  }[];
};
type LinkedReactNative = {
  dependencies: Record<string, { root: string; platforms: { android?: { sourceDir: string } } }>;
};

/** The native packages in a build, found with the same commands as in the Podfile and Gradle. */
async function readLinks(folder: string, platform: 'ios' | 'android') {
  const autolinking = 'expo-modules-autolinking/bin/expo-modules-autolinking.js';
  const podfile = readFileSync(join(folder, 'ios/Podfile'), 'utf8');
  const [, excluded] = /^ *use_expo_modules!\(exclude: \['(.+)'\]\)/m.exec(podfile) ?? [];
  const exclude = platform === 'ios' && excluded ? ['--exclude', ...excluded.split("', '")] : [];
  const [expo, reactNative] = await Promise.all([
    run(folder, autolinking, 'resolve', ...exclude, '--json', '--platform', platform),
    run(folder, autolinking, 'react-native-config', '--json', '--platform', platform),
  ]);
  const { modules, configuration } = JSON.parse(expo) as Linked;
  const isBuilt = (name: string) =>
    configuration?.buildFromSource?.some((each) => RegExp(`^${each}$`).test(name));
  const { dependencies } = JSON.parse(reactNative) as LinkedReactNative;
  return {
    vendors: Object.keys(dependencies).filter((name) => vendors.includes(name)),
    /** Vendors that start together with the app, before the visitor has allowed anything. */
    starters: modules.map((each) => each.packageName).filter((name) => vendors.includes(name)),
    sources: [
      ...modules.flatMap(({ projects = [] }) => projects.map((project) => project.sourceDir)),
      ...Object.values(dependencies).map((each) => each.platforms.android?.sourceDir),
    ],
    pods: [
      ...modules.flatMap(({ pods = [] }) => pods.map((pod) => pod.podspecDir)),
      ...Object.values(dependencies).map((each) => each.root),
    ],
    /** Packages of which the build takes the compiled form, if they bring one. */
    compiled: [
      ...modules.map((each) => each.packageName).filter((name) => !isBuilt(name)),
      ...Object.keys(dependencies),
    ].map((name) => join(root, 'node_modules', name)),
  };
}

/**
 * Checks the compiled frameworks in the packages, but not those that CocoaPods downloads on the Mac. If
 * one lacks its manifest, name its package in `buildFromSource` in package.json: its source has one.
 */
async function checkFrameworks(name: string, packages: string[]) {
  const paths = packages.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((path) => /\.(xcframework|tar\.gz)$/.test(path))
      .map((path) => join(folder, path)),
  );
  const readNames = async (path: string) =>
    path.endsWith('.gz')
      ? (await runFile('tar', ['-tzf', path], { maxBuffer: 64 * 1024 * 1024 })).stdout.split('\n')
      : readdirSync(path, { recursive: true, encoding: 'utf8' });
  const files = (await Promise.all(paths.map(readNames))).flat();
  const hasFile = (sdk: string, file: string) =>
    files.some((path) => path.includes(`${sdk}.framework`) && path.endsWith(file));
  expect(`${name}: compiled frameworks are found`, hasFile('ExpoModulesCore', 'Info.plist'), true);
  expect(
    `${name}: compiled SDKs that lack Apple's privacy manifest`,
    sdksWithManifest?.filter((sdk) => hasFile(sdk, sdk) && !hasFile(sdk, 'PrivacyInfo.xcprivacy')),
    [],
  );
}

/** The folder in a package of Expo with its compiled form. */
const compiledForms = { ios: 'prebuilds', android: 'local-maven-repo' };

/**
 * The packages of which the build takes the compiled form, although `patchPackages.mjs` changes their
 * native source. Name them in `buildFromSource` in package.json.
 */
const findIgnoredPatches = (platform: 'ios' | 'android', packages: string[]) =>
  packages.filter((folder) => {
    const record = join(folder, 'patched.json');
    if (!existsSync(record) || !existsSync(join(folder, compiledForms[platform]))) return false;
    const patches = JSON.parse(readFileSync(record, 'utf8')) as { file: string }[];
    return patches.some(({ file }) => file.startsWith(`${platform}/`));
  });

/** Checks that the project has what Apple wants to know about the code of the linked packages. */
function checkForApple(name: string, folder: string, pods: string[]) {
  const code = pods
    .flatMap((pod) =>
      readdirSync(pod, { recursive: true, encoding: 'utf8' })
        .filter((path) => /\.(swift|mm?|xcprivacy)$/.test(path) && !path.includes('node_modules'))
        .map((path) => readFileSync(join(pod, path), 'utf8')),
    )
    .join('\n');
  const names = new Set(code.match(/\w+/g));
  const wanted = Object.entries(questions).flatMap(([call, text]) => (names.has(call) ? text : []));
  const texts = [...new Set(wanted)].sort();
  const info = readPlist(join(folder, 'ios/Velora/Info.plist'));
  expect(
    `${name}: questions of an iPhone`,
    Object.keys(info).filter((key) => /UsageDescription$/.test(key)),
    texts,
  );
  for (const language of ['da', 'en']) {
    const path = join(folder, `ios/Velora/Supporting/${language}.lproj/InfoPlist.strings`);
    const written = [...readFileSync(path, 'utf8').matchAll(/^(\w+) = ".+";$/gm)];
    expect(
      `${name}: texts of these questions (${language})`,
      written.map(([, key]) => key).sort(),
      texts,
    );
  }
  // React Native's script adds its own reasons to the project. It does not find those of packages that
  // Expo has compiled.
  const declared = [
    join(root, 'node_modules/react-native/scripts/cocoapods/privacy_manifest_utils.rb'),
    join(folder, 'ios/Velora/PrivacyInfo.xcprivacy'),
  ].map((path) => readFileSync(path, 'utf8'));
  expect(
    `${name}: calls of packages for which Apple wants a reason`,
    [...names].filter(
      (word) => /^NSPrivacyAccessedAPICategory./.test(word) && !declared.join().includes(word),
    ),
    [],
  );
}

/** Reads the manifest, with the permissions of all packages as the build merges them. */
async function readAndroid(folder: string, sources: (string | undefined)[]) {
  const { manifest } = await AndroidConfig.Manifest.readAndroidManifestAsync(
    join(folder, 'android/app/src/main/AndroidManifest.xml'),
  );
  const own = (manifest['uses-permission'] ?? []).map(({ $ }) => $ as Record<string, string>);
  const removed = own.filter((each) => each['tools:node'] === 'remove');
  const ofPackages = sources.flatMap((source) => {
    const path = join(source ?? '', 'src/main/AndroidManifest.xml');
    const text = source && existsSync(path) ? readFileSync(path, 'utf8') : '';
    return [...text.matchAll(/<uses-permission[^>]+android:name="([^"]+)"/g)].map(
      ([, name]) => name,
    );
  });
  const permissions = new Set([...own.map((each) => each['android:name']), ...ofPackages]);
  for (const each of removed) permissions.delete(each['android:name']);

  const application = manifest.application?.[0];
  const links = (application?.activity ?? [])
    .flatMap((activity) => activity['intent-filter'] ?? [])
    .filter((filter) => filter.$?.['android:autoVerify'] === 'true')
    .map((filter) =>
      (filter.data ?? []).map(({ $ }) => $['android:host'] ?? $['android:pathPattern']),
    );
  const apps = (manifest.queries ?? [])
    .flatMap((queries) => queries.intent ?? [])
    .flatMap((intent) => (intent.data ?? []).map((data) => data.$['android:scheme']));
  const notes = Object.fromEntries(
    (application?.['meta-data'] ?? []).map(({ $ }) => [$['android:name'], $['android:value']]),
  );
  const window = AndroidConfig.Manifest.getMainActivityOrThrow({ manifest });
  return {
    keepsWindow: window.$['android:configChanges']?.split('|') ?? [],
    permissions: [...permissions].sort(),
    allowBackup: application?.$['android:allowBackup'],
    apps,
    links,
    notes,
  };
}

type Expected = {
  /** The park's site, and the sites of its short links. */
  hosts: string[];
  shortLinkHosts: string[];
  buildNumber: string;
  iosApps: string[];
  vendors: string[];
  permissions: string[];
  values: Record<string, unknown>;
};

async function check(name: string, folder: string, expected: Expected) {
  await run(folder, 'expo/bin/cli', 'prebuild', '--no-install');
  const [ios, android] = await Promise.all([
    readLinks(folder, 'ios'),
    readLinks(folder, 'android'),
  ]);
  await run(folder, 'expo-constants/scripts/getAppConfig.js', folder, `${folder}/ios`);

  const test = (what: string, found: unknown, wanted: unknown) =>
    expect(`${name}: ${what}`, found, wanted);

  const info = readPlist(join(folder, 'ios/Velora/Info.plist'));
  const entitlements = readPlist(join(folder, 'ios/Velora/Velora.entitlements'));
  checkForApple(name, folder, ios.pods);
  await checkFrameworks(name, ios.compiled);
  const delegate = readFileSync(join(folder, 'ios/Velora/AppDelegate.swift'), 'utf8');
  test(
    'iPhone, window in a scene (without one, iOS 27 ends the app)',
    [/EXExpoAppSceneDelegate/.test(JSON.stringify(info)), /UIWindow\(/.test(delegate)],
    [true, false],
  );
  test('iPhone, in the background', info['UIBackgroundModes'], ['remote-notification']);
  test('iPhone, apps that it may look for', info['LSApplicationQueriesSchemes'], expected.iosApps);
  test('iPhone, encryption question', info['ITSAppUsesNonExemptEncryption'], false);
  test('iPhone, build number', info['CFBundleVersion'], expected.buildNumber);
  test('iPhone, links into the app', entitlements['com.apple.developer.associated-domains'], [
    ...[...expected.hosts, ...expected.shortLinkHosts].map((host) => `applinks:${host}`),
    ...expected.hosts.map((host) => `webcredentials:${host}`),
  ]);
  test('iPhone, vendors in the build', ios.vendors, expected.vendors);
  test('iPhone, vendors that start before consent', ios.starters, []);
  test('iPhone, patches that the build ignores', findIgnoredPatches('ios', ios.compiled), []);
  const pods = readFileSync(join(folder, 'ios/Podfile.properties.json'), 'utf8');

  const manifest = await readAndroid(folder, android.sources);
  const gradle = readFileSync(join(folder, 'android/app/build.gradle'), 'utf8');
  const [beforeStart = ''] = readFileSync(
    join(folder, 'android/app/src/main/java/dk/velora/app/MainApplication.kt'),
    'utf8',
  ).split('loadReactNative(this)');
  test('Android, permissions', manifest.permissions, expected.permissions);
  test('Android, backup to other phones', manifest.allowBackup, 'false');
  test('Android, apps that it may look for', manifest.apps, [
    'https',
    'tel',
    'market',
    'mobilepay',
    'vipps',
  ]);
  test('Android, links into the app', manifest.links, [
    [...expected.hosts, ...androidPaths],
    expected.shortLinkHosts,
  ]);
  test(
    'Android, what the app sets before it starts',
    androidStart.filter((line) => !beforeStart.includes(line)),
    [],
  );
  test(
    'Android, changes of the phone that keep the window',
    ['fontScale', 'locale', 'uiMode'].filter((change) => !manifest.keepsWindow.includes(change)),
    [],
  );
  const styles = readFileSync(join(folder, 'android/app/src/main/res/values/styles.xml'), 'utf8');
  const [, theme = ''] = /<style name="AppTheme" parent="Theme\.(.+?)<\/style>/s.exec(styles) ?? [];
  test(
    'Android, whole texts, and no colours of the phone',
    theme.match(/android:(useBoundsForWidth|forceDarkAllowed)"[^>]*>false/g)?.length,
    2,
  );
  const names = JSON.stringify(typefaces).match(/(?<=:")[^"]+/g) ?? [];
  test(
    'Android, typefaces',
    readdirSync(join(folder, 'android/app/src/main/assets/fonts')).sort(),
    names.map((name) => `${name}.ttf`).sort(),
  );
  const memory = readFileSync(join(folder, 'android/gradle.properties'), 'utf8');
  test('Android, memory of a release build', memory.match(/^org\.gradle\.jvmargs=.*$/gm), [
    'org.gradle.jvmargs=-Xmx4096m -XX:MaxMetaspaceSize=1024m',
  ]);
  test('Android, build number', /versionCode (\d+)/.exec(gradle)?.[1], expected.buildNumber);
  test(
    'Android, patches that the build ignores',
    findIgnoredPatches('android', android.compiled),
    [],
  );
  test('Android, vendors in the build', android.vendors, expected.vendors);
  const hasAdobe = expected.vendors.includes('@adobe/react-native-aepcore');
  test(
    "Adobe's part that sends usage data",
    [/AEPAnalytics/.test(pods), /marketing\.mobile:analytics/.test(gradle)],
    [hasAdobe, hasAdobe],
  );

  const { extra } = JSON.parse(readFileSync(join(folder, 'ios/app.config'), 'utf8')) as {
    extra: Record<string, unknown>;
  };
  for (const [key, value] of Object.entries(expected.values))
    test(`the app's ${key}`, extra[key], value);
  return { info, notes: manifest.notes };
}

function writeSettings(folder: string, settings: Partial<typeof everySetting>) {
  const lines = Object.entries(settings).map(([name, value]) => `VELORA_${name}=${value}\n`);
  writeFileSync(join(folder, '.env'), lines.join(''));
}

async function checkClone(folder: string) {
  await check('Without settings', folder, {
    hosts: ['www.velora.example', 'qa.velora.example'],
    shortLinkHosts: ['link.velora.example'],
    buildNumber: '1',
    iosApps,
    vendors: [],
    permissions: androidPermissions,
    values: { ENVIRONMENT: 'development', FIREBASE: false, ADVERTISING_ID: false },
  });
  const words = '--platform android --dev false --entry-file index.ts --bundle-output app.bundle';
  const refusal = await run(folder, 'expo/bin/cli', 'export:embed', ...words.split(' ')).catch(
    (error: Error) => error.message,
  );
  expect(
    'A release build without settings is refused',
    refusal.match(/VELORA_\w+ is missing/g)?.slice(0, 2),
    ['VELORA_ENVIRONMENT is missing', 'VELORA_SERVER is missing'],
  );
  writeSettings(folder, { FIREBASE_ANDROID: 'package.json', FIREBASE_IOS: 'missing.plist' });
  const complaint = await run(folder, 'expo/bin/cli', 'config').catch(
    (error: Error) => error.message,
  );
  expect(
    'A path without a file is named',
    complaint.match(/VELORA_\w+: there is no file.*/)?.[0],
    'VELORA_FIREBASE_IOS: there is no file missing.plist',
  );
  const noTracking = { FIREBASE_ANDROID: '', FIREBASE_IOS: '', FACEBOOK_APP_ID: '' };
  writeSettings(folder, { ...everySetting, ...noTracking });
  await run(folder, 'expo/bin/cli', 'prebuild', '--no-install', '--clean');
  checkForApple('Without a vendor that tracks', folder, (await readLinks(folder, 'ios')).pods);
  const manifest = readFileSync(join(folder, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
  // The library of a package adds it, so it must be removed.
  expect(
    'Without a vendor that tracks: advertising id',
    /AD_ID"([^>]*)\/>/.exec(manifest)?.[1]?.trim(),
    'tools:node="remove"',
  );
}

async function checkProduction(folder: string) {
  writeSettings(folder, everySetting);
  writeFileSync(join(folder, 'google-services.json'), '{}');
  writeFileSync(
    join(folder, 'GoogleService-Info.plist'),
    plist.build({ REVERSED_CLIENT_ID: 'test.velora' }),
  );
  const { info, notes } = await check('With all settings', folder, {
    hosts: ['www.velora.test'],
    shortLinkHosts: ['link.velora.test'],
    buildNumber: '42',
    iosApps: [...iosApps, 'fbapi', 'fb-messenger-api', 'fbauth2', 'fbshareextension'],
    vendors,
    permissions: [...androidPermissions, 'android.permission.WAKE_LOCK'].sort(),
    values: {
      ENVIRONMENT: 'production',
      SERVER: everySetting.SERVER,
      FIREBASE: true,
      ADVERTISING_ID: true,
    },
  });
  const project = readFileSync(join(folder, 'ios/Velora.xcodeproj/project.pbxproj'), 'utf8');
  expect(
    'Team that signs the iPhone app',
    /DEVELOPMENT_TEAM = "?(\w+)/.exec(project)?.[1],
    everySetting.APPLE_TEAM_ID,
  );
  const facebook = ['AutoInitEnabled', 'AutoLogAppEventsEnabled'];
  expect(
    'Facebook on an iPhone waits for consent',
    facebook.map((key) => info[`Facebook${key}`]),
    [false, false],
  );
  expect(
    'Facebook on Android waits for consent',
    facebook.map((key) => notes[`com.facebook.sdk.${key}`]),
    ['false', 'false'],
  );
}

/** The file that the README gives for the park's site must name the pages that the app opens. */
function checkReadme() {
  const readme = readFileSync(join(root, 'README.md'), 'utf8');
  const [, components = ''] = /"components": (\[.*?\])/s.exec(readme) ?? [];
  expect(
    'README, links into the app on an iPhone',
    [...components.matchAll(/"\/": "(.+?)"/g)].map(([, path]) => path),
    applePaths,
  );
}

type Bundler = {
  resolver: { resolveRequest: (context: object, name: string, platform: string) => unknown };
};

/** A development build on a phone asks for "./index", without the ending of the file. */
function checkBundler() {
  const { resolver } = createRequire(__filename)('../metro.config.js') as Bundler;
  const context = { originModulePath: `${root}/.`, resolveRequest: () => 'found' };
  expect(
    'Development build, first file of the app',
    resolver.resolveRequest(context, './index', 'android'),
    'found',
  );
}

async function main() {
  checkReadme();
  checkBundler();
  const folders = [copyProject('clone'), copyProject('production')] as const;
  try {
    await Promise.all([checkClone(folders[0]), checkProduction(folders[1])]);
  } finally {
    for (const folder of folders) rmSync(folder, { recursive: true, force: true });
  }
  console.log(`${passed} passed, ${failures} failed`);
  process.exit(failures > 0 ? 1 : 0);
}

void main();

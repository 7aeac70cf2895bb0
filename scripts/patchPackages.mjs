// npm runs this after each installation. `npm start`, `npm test` and phone builds run it again, in case
// an installation has failed.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

/**
 * Changes in files of packages. `replacements` lists texts, each with the one that replaces it. After an
 * update of the package, read whether the new version still needs the change.
 */
const patches = [
  {
    // The package names a class that React Native cannot use in the way it asks for. Debug builds for
    // iPhones then start with an error. Without the name, React Native finds the class itself.
    name: 'react-native-date-picker',
    version: '5.0.13',
    file: 'package.json',
    replacements: [['"modulesProvider":', '"notUsed":']],
  },
  {
    // On iPhones the package gives a pin its size only after the map has placed it, and then moves it up
    // by half its height until the map moves. This gives it the size of its picture before.
    name: 'react-native-maps',
    version: '1.29.11',
    file: 'ios/AirMaps/AIRMapMarker.m',
    replacements: [
      [
        '        [self addSubview:subview];\n',
        '        [self addSubview:subview];\n        self.bounds = ((UIView *)subview).bounds;\n',
      ],
    ],
  },
  {
    // VoiceOver reads another view than the one that gets the pin's label.
    name: 'react-native-maps',
    version: '1.29.11',
    file: 'ios/AirMaps/RNMapsMarkerView.mm',
    replacements: [
      [
        '    [super updateProps:props oldProps:oldProps];\n',
        '    [super updateProps:props oldProps:oldProps];\n    _view.accessibilityLabel = self.accessibilityLabel;\n',
      ],
    ],
  },
  {
    // Android does not build a package with an older version than the libraries need that it uses.
    name: '@usercentrics/react-native-sdk',
    version: '2.24.1',
    file: 'android/build.gradle.kts',
    replacements: [['compileSdk = 34', 'compileSdk = 36']],
  },
  {
    // The same. The package asks for the version of the app by a name that the app does not set.
    name: '@adobe/react-native-aepcore',
    version: '7.0.0',
    file: 'android/build.gradle',
    replacements: [["safeExtGet('compileSdk', 34)", "safeExtGet('compileSdkVersion', 36)"]],
  },
  {
    // React Native uses a closed wheel again for the next one. That gets its date while it still has the
    // limits of the closed wheel, and moves the date between them.
    name: 'react-native-date-picker',
    version: '5.0.13',
    file: 'ios/RNDatePicker.mm',
    replacements: [
      [
        '+ (ComponentDescriptorProvider)componentDescriptorProvider',
        '+ (BOOL)shouldBeRecycled { return NO; }\n\n+ (ComponentDescriptorProvider)componentDescriptorProvider',
      ],
    ],
  },
  {
    // The wheel reports its date half a second after it stops. Without this change, it says "idle" before
    // the report if it was tapped, or has turned back to the last allowed date.
    name: 'react-native-date-picker',
    version: '5.0.13',
    file: 'android/src/main/java/com/henninghall/date_picker/pickers/AndroidNative.java',
    replacements: [
      [
        'private void sendEventIn500ms(){\n',
        'private void sendEventIn500ms(){\n        spinning = true;\n        onValueChangedListener.onSpinnerStateChange();\n',
      ],
      [
        'handler.removeCallbacksAndMessages(null);\n',
        'handler.removeCallbacksAndMessages(null);\n        spinning = false;\n        isAnimating = false;\n',
      ],
    ],
  },
  {
    // When a wheel closes, it takes the listeners from all wheels, also from one in another tab.
    name: 'react-native-date-picker',
    version: '5.0.13',
    file: 'src/DatePickerAndroid.js',
    replacements: [
      [
        "eventEmitter.addListener('dateChange'",
        "const dates = eventEmitter.addListener('dateChange'",
      ],
      ["eventEmitter.addListener('spinner", "const states = eventEmitter.addListener('spinner"],
      ["eventEmitter.removeAllListeners('dateChange')", 'dates.remove()'],
      ["eventEmitter.removeAllListeners('spinnerStateChange')", 'states.remove()'],
    ],
  },
  {
    // When an Android phone shows the screen below a transparent one again, it adds both. If the upper
    // one is still there, the app ends with "Fragment already added". Then it brings the upper one to the
    // front, but without its header, so that the screen covers its own close button.
    name: 'react-native-screens',
    version: '4.31.0',
    file: 'android/src/main/java/com/swmansion/rnscreens/ScreenStack.kt',
    replacements: [
      [
        'transaction.add(id, wrapper.fragment).runOnCommit {',
        'if (wrapper.fragment.isAdded) transaction.remove(wrapper.fragment); transaction.add(id, wrapper.fragment).runOnCommit {',
      ],
      ['top?.screen?.bringToFront()', 'top?.fragment?.view?.bringToFront()'],
    ],
  },
  {
    // From version 26, iPhones blur and darken the upper edge of everything that scrolls below a header,
    // also below a transparent one. The pictures of the park's pages begin there.
    name: 'react-native-screens',
    version: '4.31.0',
    file: 'ios/UIScrollView+RNScreens.mm',
    replacements: [
      [
        '#import "UIScrollView+RNScreens.h"\n',
        `#import "UIScrollView+RNScreens.h"
#import <React/RCTEnhancedScrollView.h>

@interface RCTEnhancedScrollView (SharpEdges)
@end

@implementation RCTEnhancedScrollView (SharpEdges)

- (void)didMoveToWindow
{
  [super didMoveToWindow];
  if (@available(iOS 26.0, *)) {
    self.topEdgeEffect.hidden = YES;
    self.bottomEdgeEffect.hidden = YES;
  }
}

@end
`,
      ],
    ],
  },
  {
    // React Native uses a closed text field again for the next one. If an iPhone has filled in a new
    // password, the next field is yellow and takes no letters. This is added to another package, because
    // React Native itself is not compiled here.
    name: 'react-native-screens',
    version: '4.31.0',
    file: 'ios/UIScrollView+RNScreens.mm',
    replacements: [
      [
        '#import "UIScrollView+RNScreens.h"\n',
        `#import "UIScrollView+RNScreens.h"
#import <React/RCTTextInputComponentView.h>

@interface RCTTextInputComponentView (UsedOnce)
@end

@implementation RCTTextInputComponentView (UsedOnce)

+ (BOOL)shouldBeRecycled
{
  return NO;
}

@end
`,
      ],
    ],
  },
  {
    // Apple's login asks in which window it shall appear. The package searches in a way that may find none
    // in an app with scenes, and then ends the app.
    name: 'expo-apple-authentication',
    version: '57.0.2',
    file: 'ios/AppleAuthenticationRequest.swift',
    replacements: [['UIApplication.shared.keyWindow else', 'SceneGeometry.keyWindow() else']],
  },
  {
    // On Android an animation may get a time before its start. The map's sheet starts its own again and
    // again while it is dragged, and would shrink each time.
    name: 'react-native-reanimated',
    version: '4.5.5',
    file: 'src/animation/timing.ts',
    replacements: [
      ['const runtime = now - startTime;', 'const runtime = Math.max(now - startTime, 0);'],
    ],
  },
  {
    // Without this change, a low sheet whose list was scrolled before opens completely after any drag.
    name: '@gorhom/bottom-sheet',
    version: '5.2.14',
    file: 'src/hooks/useGestureEventsHandlersDefault.tsx',
    replacements: [
      [
        'if (wasGestureHandledByScrollView) {',
        'if (wasGestureHandledByScrollView && context.value.initialPosition === highestSnapPoint) {',
      ],
    ],
  },
  {
    // The package tells Crashlytics the visitor's answer only at the next start. By then, Crashlytics may
    // already have sent the reports of somebody who has withdrawn the consent.
    name: '@react-native-firebase/crashlytics',
    version: '26.4.0',
    file: 'android/src/main/java/io/invertase/firebase/crashlytics/NativeRNFBTurboCrashlytics.java',
    replacements: [
      [
        'KEY_CRASHLYTICS_AUTO_COLLECTION_ENABLED, enabled);\n',
        'KEY_CRASHLYTICS_AUTO_COLLECTION_ENABLED, enabled);\n    FirebaseCrashlytics.getInstance()\n        .setCrashlyticsCollectionEnabled(\n            ReactNativeFirebaseCrashlyticsInitProvider.isCrashlyticsCollectionEnabled());\n',
      ],
    ],
  },
  {
    // The same on iPhones.
    name: '@react-native-firebase/crashlytics',
    version: '26.4.0',
    file: 'ios/RNFBCrashlytics/RNFBCrashlyticsModule.mm',
    replacements: [
      [
        'boolValue:enabled];\n',
        'boolValue:enabled];\n  [[FIRCrashlytics crashlytics]\n      setCrashlyticsCollectionEnabled:[RNFBCrashlyticsInitProvider isCrashlyticsCollectionEnabled]];\n',
      ],
    ],
  },
  {
    // On Android every web page in the app could film without a question, once the visitor has allowed the
    // camera for scanning.
    name: 'react-native-webview',
    version: '13.16.1',
    file: 'android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    replacements: [
      [
        'RESOURCE_VIDEO_CAPTURE)) {\n                androidPermission = Manifest.permission.CAMERA;\n',
        'RESOURCE_VIDEO_CAPTURE)) {\n                continue;\n',
      ],
    ],
  },
  {
    // On iPhones two threads change this list at the same time, which can end the app on the payment page.
    // Version 13.16.2 prevents it too, but installs a compiler that nothing needs.
    name: 'react-native-webview',
    version: '13.16.1',
    file: 'apple/RNCWebViewDecisionManager.m',
    replacements: [
      [
        '    int lockIdentifier = self.nextLockIdentifier++;\n\n    [self.decisionHandlers setObject:decisionHandler forKey:@(lockIdentifier)];\n    return lockIdentifier;\n',
        '    @synchronized (self) {\n        int lockIdentifier = self.nextLockIdentifier++;\n        [self.decisionHandlers setObject:decisionHandler forKey:@(lockIdentifier)];\n        return lockIdentifier;\n    }\n',
      ],
      [
        '    DecisionBlock handler = [self.decisionHandlers objectForKey:@(lockIdentifier)];\n',
        '    DecisionBlock handler;\n    @synchronized (self) {\n        handler = [self.decisionHandlers objectForKey:@(lockIdentifier)];\n        [self.decisionHandlers removeObjectForKey:@(lockIdentifier)];\n    }\n',
      ],
      [
        '    handler(shouldStart);\n    [self.decisionHandlers removeObjectForKey:@(lockIdentifier)];\n}',
        '    handler(shouldStart);\n}',
      ],
    ],
  },
  {
    // Some Android phones lack a function that their version should have. The film of the loyalty programme
    // would end the app there. Version 58 has this change.
    name: 'expo-video',
    version: '57.0.5',
    file: 'android/src/main/java/expo/modules/video/utils/PictureInPictureUtils.kt',
    replacements: [
      [
        '      paramsBuilder.setAutoEnterEnabled(autoEnterPiP)\n',
        `      try {
        paramsBuilder.setAutoEnterEnabled(autoEnterPiP)
      } catch (e: NoSuchMethodError) {
        Log.e("ExpoVideo", "This phone lacks setAutoEnterEnabled")
      }
`,
      ],
    ],
  },
  {
    // On Android the app can end when a picture fails to load while its view changes, because the package
    // reports the error before it has finished with the picture. Version 58 has this change.
    name: 'expo-image',
    version: '57.0.5',
    file: 'android/src/main/java/expo/modules/image/events/GlideRequestListener.kt',
    replacements: [
      [
        `    expoImageViewWrapper
      .get()
      ?.onError
      ?.invoke(ImageErrorEvent(errorMessage))
`,
        `    expoImageViewWrapper.get()?.let { view ->
      view.appContext.mainQueue.launch { view.onError.invoke(ImageErrorEvent(errorMessage)) }
    }
`,
      ],
    ],
  },
  {
    // On Android the scanner waits until each frame is closed. After one without a picture, it would read
    // nothing any more. Version 58 has this change.
    name: 'expo-camera',
    version: '57.0.6',
    file: 'android/src/main/java/expo/modules/camera/analyzers/BarcodeAnalyzer.kt',
    replacements: [
      [
        '    val mediaImage = imageProxy.image\n',
        '    val mediaImage = imageProxy.image\n    if (mediaImage == null) imageProxy.close()\n',
      ],
    ],
  },
  {
    // The package keeps its copy of each function for the phone's UI thread. If the function calls back into
    // a screen, the copy would keep the closed screen in memory, such as 0.2 MB for each visit of the map.
    // With this change, it keeps only copies without such a call: an animation consists of hundreds.
    name: 'react-native-worklets',
    version: '0.10.5',
    file: 'src/memory/serializable.native.ts',
    replacements: [
      [
        'let processedObjectAtThresholdDepth: unknown;\n',
        `let processedObjectAtThresholdDepth: unknown;

let callbacksSeen = 0;

function copy<T>(value: object, makeCopy: () => SerializableRef<T>) {
  const seenBefore = callbacksSeen;
  const clone = makeCopy();
  if (callbacksSeen > seenBefore) serializableMappingCache.set(value, new WeakRef(clone));
  return clone;
}
`,
      ],
      [
        '      if (deref !== undefined) {\n',
        '      if (deref !== undefined) {\n        callbacksSeen += 1;\n',
      ],
      [
        '  const clone = WorkletsModule.createSerializableNonWorkletFunction(\n',
        '  callbacksSeen += 1;\n  const clone = WorkletsModule.createSerializableNonWorkletFunction(\n',
      ],
      ...['cloneArray', 'cloneWorklet', 'clonePlainJSObject'].map((name) => [
        `return ${name}(value, shouldPersistRemote, depth);`,
        `return copy(value, () => ${name}(value, shouldPersistRemote, depth));`,
      ]),
    ],
  },
];

const getFolder = (name) => fileURLToPath(new URL(`../node_modules/${name}/`, import.meta.url));

/** Changes the files of one package, all or none. Returns the reason if it cannot. */
function patch(name) {
  const folder = getFolder(name);
  const wanted = patches.filter((one) => one.name === name);
  // npm removes this file when it installs the package again.
  const record = `${folder}patched.json`;
  if (existsSync(record)) {
    const isDone = readFileSync(record, 'utf8') === JSON.stringify(wanted);
    return isDone ? undefined : `${name} has other changes`;
  }
  if (!existsSync(`${folder}package.json`)) return `${name} is not installed`;

  const { version: installed } = JSON.parse(readFileSync(`${folder}package.json`, 'utf8'));
  const files = {};
  for (const { version, file, replacements } of wanted) {
    if (installed !== version) {
      return `${file} of ${name} ${version} needs a change, but ${installed} is installed. If the new version still needs it, correct the version; otherwise remove the patch`;
    }
    files[file] ??= readFileSync(folder + file, 'utf8');
    for (const [text, replacement] of replacements) {
      if (!files[file].includes(text)) return `${file} of ${name} lacks "${text}"`;
      if (files[file].includes(replacement)) return `${file} of ${name} has "${replacement}"`;
      files[file] = files[file].replace(text, () => replacement);
    }
  }
  for (const [file, contents] of Object.entries(files)) writeFileSync(folder + file, contents);
  writeFileSync(record, JSON.stringify(wanted));
  return undefined;
}

const names = [...new Set(patches.map(({ name }) => name))];
const unfit = names.filter(patch);
if (unfit.length > 0) {
  // In a clone that is older than this list, an earlier list has changed these packages.
  console.error(`Installing again, to change them in another way: ${unfit.join(', ')}`);
  for (const name of unfit) rmSync(getFolder(name), { recursive: true, force: true });
  // Windows finds npm only with a shell.
  spawnSync('npm install --no-save --ignore-scripts --no-progress', {
    cwd: fileURLToPath(new URL('..', import.meta.url)),
    // Some programs read the output of this one.
    stdio: ['ignore', 2, 2],
    shell: true,
  });
  const problems = unfit.map(patch).filter(Boolean);
  if (problems.length > 0) {
    console.error(`
The app needs changes in some packages, and these could not be made:
${problems.map((problem) => `- ${problem}.`).join('\n')}
If npm has failed, run "npm install" again. Otherwise correct scripts/patchPackages.mjs.
`);
    process.exit(1);
  }
}

// npm runs this after each installation.
import { readFileSync, writeFileSync } from 'node:fs';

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
    // one is still there, the app ends with "Fragment already added".
    name: 'react-native-screens',
    version: '4.26.2',
    file: 'android/src/main/java/com/swmansion/rnscreens/ScreenStack.kt',
    replacements: [
      [
        'transaction.add(id, wrapper.fragment).runOnCommit {',
        'if (wrapper.fragment.isAdded) transaction.remove(wrapper.fragment); transaction.add(id, wrapper.fragment).runOnCommit {',
      ],
    ],
  },
  {
    // From version 26, iPhones blur and darken the upper edge of everything that scrolls below a header,
    // also below a transparent one. The pictures of the park's pages begin there.
    name: 'react-native-screens',
    version: '4.26.2',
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
    // Apple's login asks in which window it shall appear. The package searches in a way that may find none
    // in an app with scenes, and then ends the app.
    name: 'expo-apple-authentication',
    version: '57.0.2',
    file: 'ios/AppleAuthenticationRequest.swift',
    replacements: [['UIApplication.shared.keyWindow else', 'SceneGeometry.keyWindow() else']],
  },
];

const read = (path) => readFileSync(new URL(`../node_modules/${path}`, import.meta.url), 'utf8');

for (const { name, version, file, replacements } of patches) {
  const installed = JSON.parse(read(`${name}/package.json`)).version;
  if (installed !== version) {
    throw new Error(
      `scripts/patchPackages.mjs changes ${file} of ${name} ${version}, but ${installed} is installed. If the new version still needs the change, correct the version there; otherwise remove the patch.`,
    );
  }
  let contents = read(`${name}/${file}`);
  for (const [text, replacement] of replacements) {
    if (contents.includes(replacement)) continue;
    if (!contents.includes(text)) {
      throw new Error(
        `${file} of ${name} lacks "${text}". Delete node_modules/${name} and run npm install.`,
      );
    }
    contents = contents.replace(text, replacement);
  }
  writeFileSync(new URL(`../node_modules/${name}/${file}`, import.meta.url), contents);
}

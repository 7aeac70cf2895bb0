/**
 * The lines that this app adds to the generated projects in `android/` and `ios/`, each with its
 * reason. Everything else there comes from Expo, the packages and the settings in `app.config.ts`.
 */
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withPodfile,
} from 'expo/config-plugins';
import { copyFileSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';

/** Replaces a text in a generated file. Throws if a new version of the template lacks it. */
function edit<File extends { modResults: { contents: string } }>(
  file: File,
  text: string,
  replacement: string,
): File {
  const { contents } = file.modResults;
  if (contents.includes(replacement)) return file;
  if (!contents.includes(text)) throw new Error(`The template of the project lacks "${text}"`);
  file.modResults.contents = contents.replace(text, replacement);
  return file;
}

/** Runs when Android starts the app, before it draws or loads anything. */
const changeAndroidStart = (config: ExpoConfig) =>
  withMainApplication(config, (file) => {
    edit(
      file,
      'import android.app.Application\n',
      `import android.app.Application
import androidx.appcompat.app.AppCompatDelegate
import com.bumptech.glide.Glide
import com.bumptech.glide.GlideBuilder
import com.bumptech.glide.request.RequestOptions
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.io.IOException
import java.net.ProtocolException
import java.util.concurrent.TimeUnit
import okhttp3.Cache
import okhttp3.internal.http2.ConnectionShutdownException
`,
    );
    return edit(
      file,
      '    super.onCreate()\n',
      `    super.onCreate()

    // The app has only light colours. In dark mode, Android would draw a grey strip with white buttons
    // below it.
    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)

    // Used by all requests of the app. The cache is the one that React Native would create.
    val cache = Cache(File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .cache(cache)
        // Where IPv6 is broken, OkHttp tries the server's next address after this time. Otherwise it
        // would wait for the first one until the request times out.
        .connectTimeout(8, TimeUnit.SECONDS)
        // Notices a dead connection. Otherwise all new requests wait in it until they time out.
        .pingInterval(10, TimeUnit.SECONDS)
        // When a connection breaks, OkHttp sends the request again. The server may have received it
        // already, and the visitor would pay twice. After a ProtocolException OkHttp gives up.
        .addNetworkInterceptor { chain ->
          try {
            chain.proceed(chain.request())
          } catch (error: IOException) {
            val mayRepeat = chain.request().body == null || error is ConnectionShutdownException
            throw if (mayRepeat) error else ProtocolException(error.message)
          }
        }
        .build()
    }

    // Sharing a ticket draws it into a picture. Android cannot do that with "hardware" bitmaps.
    val pictureOptions = RequestOptions().disallowHardwareConfig()
    Glide.init(this, GlideBuilder().setDefaultRequestOptions(pictureOptions))
`,
    );
  });

/**
 * When Android has closed the app and the visitor returns to it through the recent apps, the app gets
 * the link or push message of its last start again. This removes them, and keeps a new one that
 * arrives before the app's JavaScript runs.
 */
const removeOldLinks = (config: ExpoConfig) =>
  withMainActivity(config, (file) =>
    edit(
      file,
      '    super.onCreate(null)\n  }\n',
      `    val isFromRecentApps =
      (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) {
      setIntent(android.content.Intent(this, javaClass))
    }
    super.onCreate(null)
  }

  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    ),
  );

/**
 * Keeps the app's window when the visitor changes the text size or the language of the phone. With a
 * new window, the app would start from the beginning and ignore taps on push messages.
 */
const keepWindow = (config: ExpoConfig) =>
  withAndroidManifest(config, (file) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults);
    const handled = activity['android:configChanges']?.split('|') ?? [];
    const added = ['fontScale', 'fontWeightAdjustment', 'layoutDirection', 'locale'];
    activity['android:configChanges'] = [...new Set([...handled, ...added])].join('|');
    return file;
  });

/** What holds for all views of the app on Android. Older versions of Android ignore these items. */
const androidTheme = [
  // From version 15, Android breaks lines by the outlines of the letters, but React Native measures
  // texts without them. Some texts would lose their last word.
  { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' },
  // In dark mode, some phones would change the app's colours, even those of the codes for the gate.
  { name: 'android:forceDarkAllowed', value: 'false', targetApi: '29' },
];

const changeAndroidTheme = (config: ExpoConfig) =>
  withAndroidStyles(config, (file) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    for (const item of androidTheme) {
      file.modResults = assignStylesValue(file.modResults, {
        add: true,
        parent: getAppThemeGroup(),
        ...item,
      });
    }
    return file;
  });

const barlow = 'assets/fonts/BarlowCondensed';
const gelasio = 'node_modules/@expo-google-fonts/gelasio';
const playfair = 'node_modules/@expo-google-fonts/playfair-display';

/** The files of the typefaces on Android, by the families of `src/platform/typefaces.ts`. */
const typefaceFiles = {
  'DomaineDisplay-Black': `${playfair}/900Black/PlayfairDisplay_900Black.ttf`,
  DomaineDisplay_BlackItalic: `${playfair}/900Black_Italic/PlayfairDisplay_900Black_Italic.ttf`,
  velora: `${playfair}/900Black_Italic/PlayfairDisplay_900Black_Italic.ttf`,
  HeroicCondensed_Bold: `${barlow}_700Bold.ttf`,
  HeroicCondensed_BoldOblique: `${barlow}_700Bold_Italic.ttf`,
  'HeroicCondensed-Medium': `${barlow}_500Medium.ttf`,
  'HeroicCondensed-Regular': `${barlow}_400Regular.ttf`,
  HeroicCondensed_RegularOblique: `${barlow}_400Regular_Italic.ttf`,
  // A free font with the same dimensions, because Android has no Georgia.
  Georgia: `${gelasio}/400Regular/Gelasio_400Regular.ttf`,
  Georgia_bold: `${gelasio}/700Bold/Gelasio_700Bold.ttf`,
  Georgia_Italic: `${gelasio}/400Regular_Italic/Gelasio_400Regular_Italic.ttf`,
  Georgia_BoldItalic: `${gelasio}/700Bold_Italic/Gelasio_700Bold_Italic.ttf`,
};

/**
 * React Native finds a typeface in this folder by its file name. If the app loaded the typefaces itself,
 * it would first copy them, and a full phone would show other letters.
 */
const addTypefaces = (config: ExpoConfig) =>
  withDangerousMod(config, [
    'android',
    (file) => {
      const { platformProjectRoot, projectRoot } = file.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/assets/fonts');
      mkdirSync(folder, { recursive: true });
      for (const [family, path] of Object.entries(typefaceFiles)) {
        copyFileSync(join(projectRoot, path), join(folder, `${family}.ttf`));
      }
      return file;
    },
  ]);

/** A release build for Android runs out of memory with the 2 GB and 512 MB of Expo's template. */
const giveGradleMemory = (config: ExpoConfig) =>
  withGradleProperties(config, (file) => {
    const key = 'org.gradle.jvmargs';
    file.modResults = file.modResults.filter(
      (line) => line.type !== 'property' || line.key !== key,
    );
    file.modResults.push({
      type: 'property',
      key,
      value: '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    });
    return file;
  });

/**
 * Excludes modules from the iPhone app. One of Facebook's package starts the SDK together with the app,
 * before the visitor's consent and even without a key. With the one that asks to allow tracking, Apple
 * wants a text for the question.
 */
const excludeModules = (mayAskToTrack: boolean) => (config: ExpoConfig) =>
  withPodfile(config, (file) => {
    const tracking = mayAskToTrack ? '' : ", 'expo-tracking-transparency'";
    const modules = `use_expo_modules!(exclude: ['react-native-fbsdk-next'${tracking}])\n`;
    return edit(file, 'use_expo_modules!\n', modules);
  });

/** The excluded module also contained this code for returning from Facebook's app after a login. */
const returnFromFacebook = (config: ExpoConfig, scheme: string) =>
  withAppDelegate(config, (file) => {
    edit(file, 'import React\n', 'import FBSDKCoreKit\nimport React\n');
    return edit(
      file,
      '    return super.application(app, open: url, options: options)',
      `    if url.scheme == "${scheme}" {
      return ApplicationDelegate.shared.application(app, open: url, options: options)
    }
    return super.application(app, open: url, options: options)`,
    );
  });

/**
 * Facebook's package names a resource for advertising that some versions of the Facebook SDK lack, and
 * Gradle takes the newest version. Without the resource, the build for Android stops.
 */
const removeAdServices = (config: ExpoConfig) =>
  withAndroidManifest(config, (file) => {
    const name = 'android.adservices.AD_SERVICES_CONFIG';
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults), {
      property: [{ $: { 'android:name': name, 'tools:node': 'remove' } }],
    });
    return file;
  });

/**
 * Adobe's package for React Native has no part that sends usage data. This adds Adobe's own for Android;
 * "extraPods" in `app.config.ts` does it for iPhones. Adobe's SDK finds the part when it starts.
 */
const sendUsageToAdobe = (config: ExpoConfig) =>
  withAppBuildGradle(config, (file) =>
    edit(
      file,
      '\ndependencies {\n',
      `
dependencies {
    implementation platform("com.adobe.marketing.mobile:sdk-bom:[3.8.0,4.0.0)")
    implementation "com.adobe.marketing.mobile:analytics"
`,
    ),
  );

type Vendors = {
  /** The URL scheme with which Facebook's app returns, if the build has a key for Facebook. */
  facebookScheme: string | undefined;
  hasAdobe: boolean;
  mayAskToTrack: boolean;
};

export function changeNativeProjects(
  config: ExpoConfig,
  { facebookScheme, hasAdobe, mayAskToTrack }: Vendors,
): ExpoConfig {
  const always = [
    changeAndroidStart,
    removeOldLinks,
    keepWindow,
    changeAndroidTheme,
    addTypefaces,
    giveGradleMemory,
    excludeModules(mayAskToTrack),
  ];
  let changed = always.reduce((changedSoFar, change) => change(changedSoFar), config);
  if (facebookScheme) changed = removeAdServices(returnFromFacebook(changed, facebookScheme));
  return hasAdobe ? sendUsageToAdobe(changed) : changed;
}

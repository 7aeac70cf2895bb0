/**
 * The settings of a build: what each does, and which ones a production build needs. They come from
 * `.env` or the environment, with `VELORA_` before the name. `app.config.ts` and
 * `react-native.config.js` run this file; the app itself imports its types only.
 */

const environments = ['development', 'devtest', 'staging', 'production'] as const;
export type BuildEnvironment = (typeof environments)[number];

type Setting = {
  /** The comment above the setting in `.env.example`. */
  about: string;
  /** The value when the setting is missing. */
  fallback?: string;
  /** A production build must set it, to another value than the fallback. */
  production?: true;
  /** Must be set when this other setting is set. */
  goesWith?: string;
  /** The form of the value, or of each value in a list. */
  form?: RegExp;
  /** Several values, separated by commas. */
  isList?: true;
  /** Only used in the Xcode and Android Studio projects; not available in the running app. */
  isNative?: true;
  /** Only for the developer settings of the app, which production builds do not have. */
  isForDevelopers?: true;
};

/** The app compares these with the addresses of links, in which hosts have small letters. */
const origin = /^https?:\/\/[a-z\d._:-]+$/;
const host = /^[a-z\d_-]+(\.[a-z\d_-]+)*$/;

const settings = {
  ENVIRONMENT: {
    about: `What the build is for: ${environments.join(', ')}`,
    fallback: 'development',
    form: new RegExp(`^(${environments.join('|')})$`),
    production: true,
  },
  SERVER: {
    about:
      "The park's server, like https://app.example; every build needs it but a development one",
    form: origin,
    production: true,
  },
  BUILD_NUMBER: {
    about: 'A whole number; the stores refuse an upload that does not have a higher one',
    form: /^[1-9]\d*$/,
    production: true,
    isNative: true,
  },
  CARD_TOKENS_GUARD: {
    about: 'The key with which phones ask the card server for the tokens of their cards',
    fallback: 'development-only-key',
    production: true,
  },
  LINK_ORIGINS: {
    about: 'Web sites whose addresses open the app',
    fallback: 'https://www.velora.example,http://www.velora.example,https://qa.velora.example',
    form: origin,
    production: true,
    isList: true,
  },
  DYNAMIC_LINK_ORIGINS: {
    about: 'Sites of short links into the app',
    fallback: 'https://link.velora.example',
    form: origin,
    production: true,
    isList: true,
  },
  IN_APP_BROWSER_HOSTS: {
    about: 'Web pages of these hosts open inside the app',
    fallback:
      'velora.example,velora-park.example,content.example,games.example,tables.example,localhost',
    form: host,
    production: true,
    isList: true,
  },
  GOOGLE_MAPS_KEY: {
    about: "Google Maps; without it Android shows no map. iPhones show Apple's map",
    production: true,
    isNative: true,
  },
  APP_STORE_PAGE: {
    about: "The app's page in Apple's store, for visitors who must update",
    fallback: 'itms-apps://apps.apple.com/app/velora',
    production: true,
  },
  BUSINESS_CLUB_PAGE: {
    about: 'Where members of the business club manage their season cards',
    fallback: 'https://club.velora.example',
    production: true,
  },
  TABLE_BOOKING_EMAIL: {
    about: 'Takes table bookings for large parties',
    fallback: 'tables@velora.example',
    production: true,
  },
  PROGRAMME_PAGE: {
    about: 'The whole programme: an address, or a path on the server',
    fallback: '/pages/programme?language=da',
    production: true,
  },
  PROGRAMME_PAGE_ENGLISH: {
    about: 'The same in English',
    fallback: '/pages/programme?language=en',
    production: true,
  },
  TABLE_BOOKING_SERVICE: {
    about: 'The service that knows the free tables; the stand-in server has one of its own',
    production: true,
  },
  DYNAMIC_LINK_RESOLVER: {
    about: 'The service that turns short links into long ones; the stand-in server does it too',
    production: true,
  },
  FACEBOOK_PAGE: {
    about: "The park's page on Facebook",
    fallback: 'https://facebook.example/velora',
    production: true,
  },
  YOUTUBE_PAGE: {
    about: "The park's page on YouTube",
    fallback: 'https://youtube.example/velora',
    production: true,
  },
  INSTAGRAM_PAGE: {
    about: "The park's page on Instagram",
    fallback: 'https://instagram.example/velora',
    production: true,
  },

  PLAY_STORE_PAGE: {
    about: "The app's page in Google's store",
    fallback: 'https://play.google.com/store/apps/details?id=dk.velora.app',
  },
  HAUNTED_HOUSE_SERVICE: { about: 'Films in the haunted house; the address ends with a slash' },
  SERVER_TEST: {
    about: 'Another server that the developer settings of the app offer',
    form: origin,
    isForDevelopers: true,
  },
  SERVER_QA: { about: 'Another one', form: origin, isForDevelopers: true },
  SERVER_ADMIN: { about: 'Another one', form: origin, isForDevelopers: true },
  SERVER_PROD: { about: 'Another one', form: origin, isForDevelopers: true },
  RELEASE: {
    about: 'Which of these a staging build starts with: test, qa, admin or prod',
    form: /^(test|qa|admin|prod)$/,
    isForDevelopers: true,
  },
  APPLE_TEAM_ID: {
    about: 'The team that signs the iPhone app: 10 letters and digits, from developer.apple.com',
    isNative: true,
  },
  FIREBASE_ANDROID: {
    about: 'Firebase (push messages, crash reports): the path of google-services.json',
    goesWith: 'FIREBASE_IOS',
    isNative: true,
  },
  FIREBASE_IOS: {
    about: 'The path of GoogleService-Info.plist',
    goesWith: 'FIREBASE_ANDROID',
    isNative: true,
  },
  FACEBOOK_APP_ID: { about: 'Facebook (login, sharing, advertisements)' },
  FACEBOOK_CLIENT_TOKEN: {
    about: 'The client token of this Facebook app',
    goesWith: 'FACEBOOK_APP_ID',
    isNative: true,
  },
  ADOBE_APP_ID: {
    about:
      'Adobe (usage tracking): the id of a mobile property that has the Adobe Analytics extension',
  },
  USERCENTRICS_SETTINGS_ID: {
    about: 'Usercentrics (consent); without it, vendors get no usage data and no crash reports',
  },
  DYNAMICS_HOST: { about: 'Dynamics (push messages to members)' },
  DYNAMICS_ORGANIZATION_ID: { about: 'Its organization', goesWith: 'DYNAMICS_HOST' },
  DYNAMICS_APPLICATION_ID: { about: 'Its application', goesWith: 'DYNAMICS_HOST' },
  DYNAMICS_ACCESS_TOKEN: { about: 'Its access token', goesWith: 'DYNAMICS_HOST' },
} as const satisfies Record<string, Setting>;

type Settings = typeof settings;
type Name = keyof Settings;
type NativeName = {
  [Each in Name]: Settings[Each] extends { isNative: true } ? Each : never;
}[Name];

/** The settings in the running app. A setting that is missing is an empty text. */
export type BuildValues = {
  [Each in Exclude<Name, NativeName>]: Settings[Each] extends { isList: true } ? string[] : string;
} & {
  ENVIRONMENT: BuildEnvironment;
  /** Whether the build has the keys for this service. */
  FIREBASE: boolean;
  GOOGLE_MAPS: boolean;
  /** Whether a vendor in the build may use the phone's advertising id. The visitor must allow it. */
  ADVERTISING_ID: boolean;
};

const rows = Object.entries<Setting>(settings);

type Variables = Record<string, string | undefined>;

const readList = (text: string) => text.split(/\s*,\s*/);

/**
 * Reads the settings, and throws when one is missing or wrong. A standalone build runs without the
 * development server, so it must name its environment and its server.
 */
export function readBuildValues(env: Variables, isStandalone = false) {
  const named = (name: string) => env[`VELORA_${name}`]?.trim() ?? '';
  const environment = named('ENVIRONMENT');
  const isProduction = environment === 'production';
  const needsServer = isStandalone || !['', 'development'].includes(environment);

  const mistakes = rows.flatMap(([name, { fallback, production, goesWith, form, isList }]) => {
    const value = named(name);
    const isNeeded =
      (isProduction && production) ||
      (name === 'SERVER' && needsServer) ||
      (name === 'ENVIRONMENT' && isStandalone);
    if (!value && isNeeded) return `VELORA_${name} is missing`;
    if (!value && goesWith && named(goesWith)) {
      return `VELORA_${name} is missing: VELORA_${goesWith} needs it`;
    }
    const entries = isList ? readList(value) : [value];
    const wrong = value ? entries.find((entry) => form?.test(entry) === false) : undefined;
    if (wrong !== undefined) return `VELORA_${name} cannot be "${wrong}"`;
    // Phones refuse to connect to such an address. Links may have one: they only open the app.
    if (isProduction && !isList && value.startsWith('http:')) {
      return `VELORA_${name} must start with https:`;
    }
    return isProduction && production && value === fallback
      ? `VELORA_${name} still has its development value`
      : [];
  });
  if (mistakes.length > 0) {
    throw new Error(
      `Settings of this build are wrong; .env.example explains them.\n  ${mistakes.join('\n  ')}`,
    );
  }

  const read = (name: Name) => {
    const { fallback = '', isForDevelopers } = settings[name] as Setting;
    return isProduction && isForDevelopers ? '' : named(name) || fallback;
  };
  const forApp = rows
    .filter(([, { isNative }]) => !isNative)
    .map(([name, { isList }]) => [
      name,
      isList ? readList(read(name as Name)) : read(name as Name),
    ]);
  const values = {
    ...Object.fromEntries(forApp),
    FIREBASE: Boolean(read('FIREBASE_ANDROID')),
    GOOGLE_MAPS: Boolean(read('GOOGLE_MAPS_KEY')),
    ADVERTISING_ID: Boolean(read('FIREBASE_ANDROID') || read('FACEBOOK_APP_ID')),
  } as BuildValues;
  return { values, read };
}

/** The text of `.env.example`. */
export function describeSettings(): string {
  const describe = (isNeeded: boolean) =>
    rows
      .filter(([, { production = false }]) => production === isNeeded)
      .map(([name, { about, fallback = '' }]) => `\n# ${about}\n#VELORA_${name}=${fallback}\n`)
      .join('');
  return `# Copy this file to .env and take away the # before each setting that you make.
# In a value, write \\$ for $. Put a value that contains # in quotes.

# ---- A production build needs all of these, with values of its own ----
${describe(true)}
# ---- Only where wanted; a vendor without its key is left out of the build ----
${describe(false)}`;
}

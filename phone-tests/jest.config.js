const phones = ['ios', 'android'];

process.env.TZ ??= 'Europe/Copenhagen';

/** The tests as one of the phones. */
const onPhone = (phone) => {
  const { watchPlugins, ...preset } = require(`jest-expo/${phone}/jest-preset`);
  return {
    ...preset,
    rootDir: `${__dirname}/..`,
    resolver: '<rootDir>/phone-tests/resolver.js',
    // `look.ts` runs its steps as if they were a test.
    testMatch: [`<rootDir>/phone-tests/${process.env.LOOK_STEPS ? 'lookSteps.tsx' : '*.test.tsx'}`],
    moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
    transform: {
      // The first that matches counts.
      '\\.(png|jpe?g|webp)$': '<rootDir>/phone-tests/pictureFile.js',
      ...preset.transform,
      '\\.mjs$': preset.transform['\\.[jt]sx?$'],
      '\\.(woff2|wasm)$': 'jest-expo/src/preset/assetFileTransformer.js',
    },
    // Most packages are written for the phone's bundler. Only these run in Node as they are.
    transformIgnorePatterns: [
      '/node_modules/(react|react-test-renderer|scheduler|@babel|typescript|core-js|tslib)/',
      '/node_modules/react-native-reanimated/plugin/',
    ],
    setupFiles: [...preset.setupFiles, '<rootDir>/phone-tests/nativeModules.js'],
    // The tests move the clock. It starts at noon, so that no test runs past midnight.
    fakeTimers: { enableGlobally: true, now: Date.parse('2027-06-12T12:00+02:00') },
  };
};

module.exports = {
  projects: phones.map(onPhone),
  testTimeout: 120_000,
  // The app's own timers never end.
  forceExit: true,
};

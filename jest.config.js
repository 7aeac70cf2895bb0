const { transformIgnorePatterns } = require('jest-expo/web/jest-preset');
const { readFileSync } = require('node:fs');

const { version } = require('./package.json');

require('./scripts/ignoreSettings.cjs');

// The time zone of the park. Tests may choose another one.
process.env.TZ ??= 'Europe/Copenhagen';

module.exports = {
  preset: 'jest-expo/web',
  transform: { '\\.(woff2|wasm)$': 'jest-expo/src/preset/assetFileTransformer.js' },
  // These packages must be transformed too.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(.pnpm|', '(.pnpm|@shopify|'),
  ),
  // Babel writes the version and the settings into the code. Jest caches the code under a key that
  // contains these values, so the tests notice a change in them.
  globals: { version, settings: readFileSync(`${__dirname}/src/platform/buildValues.ts`, 'utf8') },
  // Tests of whole screens can be slow on a busy machine.
  testTimeout: 60_000,
  setupFiles: ['./scripts/jestBrowser.js'],
  // No test sees a function that an earlier one has replaced, or its calls.
  restoreMocks: true,
  clearMocks: true,
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/', '/phone-tests/'],
};

const { transformIgnorePatterns } = require('jest-expo/web/jest-preset');

// The park's clocks; a test that needs others says so.
process.env.TZ ??= 'Europe/Copenhagen';

module.exports = {
  preset: 'jest-expo/web',
  transform: { '\\.(woff2|wasm)$': 'jest-expo/src/preset/assetFileTransformer.js' },
  // Typefaces and lists come from packages too.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(.pnpm|', '(.pnpm|@fontsource|@shopify|'),
  ),
  // Whole screens on a busy machine take their time.
  testTimeout: 20_000,
  setupFiles: ['./scripts/jestBrowser.js'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'],
};

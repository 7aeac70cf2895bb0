// The park's clocks; a test that needs others says so.
process.env.TZ ??= 'Europe/Copenhagen';

module.exports = {
  preset: 'jest-expo/web',
  transform: { '\\.woff2$': 'jest-expo/src/preset/assetFileTransformer.js' },
  setupFiles: ['./scripts/jestBrowser.js'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'],
};

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Fonts for browsers, and the barcode reader.
config.resolver.assetExts.push('woff2', 'wasm');

// No screen uses the lists of React Native's `Animated`. This saves 45 kB in a browser's first script.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && /\/Animated(Flat|Section)List$/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

// The park server uses the port of the development server, so app and data have one address.
config.server.enhanceMiddleware = (metro) => {
  const { parkMiddleware } = require('tsx/cjs/api').require(
    './park-server/parkMiddleware',
    __filename,
  );
  const park = parkMiddleware();
  return (request, response, next) => park(request, response, () => metro(request, response, next));
};

module.exports = config;

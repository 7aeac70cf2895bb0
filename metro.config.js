const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The typefaces that browsers load, and the program that reads codes there.
config.resolver.assetExts.push('woff2', 'wasm');

// React Native's `Animated` brings lists along that no screen uses: 45 kB of a browser's first script.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && /\/Animated(Flat|Section)List$/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

// The park server answers on the development server's own port: one address for app and data.
config.server.enhanceMiddleware = (metro) => {
  const { parkMiddleware } = require('tsx/cjs/api').require(
    './park-server/parkMiddleware',
    __filename,
  );
  const park = parkMiddleware();
  return (request, response, next) => park(request, response, () => metro(request, response, next));
};

module.exports = config;

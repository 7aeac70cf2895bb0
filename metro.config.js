const { dirname, resolve } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Web bundles contain the settings and the version. Without this line, Metro would take them from its
// cache, even if they have changed since.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);
// From here on, `.env` is not read again, because what it then contains does not belong to this cache.
// The settings that were read are passed on to all programs that the bundler starts.
process.env.EXPO_NO_DOTENV = '1';

// Fonts for browsers, and the barcode reader.
config.resolver.assetExts.push('woff2', 'wasm');

// The development server lets everybody in the same network read all files that Metro knows. So Metro
// may know only what the app consists of, and not `.env`, for example.
const project = __dirname.replace(/\W/g, '\\$&');
const partsOfApp = 'assets|index(?:\\.ts)?|node_modules|package\\.json|src|tsconfig\\.json';
const hidden = new RegExp(`^${project}[\\\\/](?!(?:${partsOfApp})(?:[\\\\/]|$))`);
config.resolver.blockList.push(hidden);

/**
 * Parts of React Native and React Navigation that the app does not use, and the package `color`, which
 * React Navigation needs only for buttons and headers that the app draws itself.
 */
const unused =
  /^color$|\/(Animated(Flat|Section)List|(BottomTabItem|HeaderSearchBar|getStateFromPath)\.js)$/;

config.resolver.resolveRequest = (context, name, platform) => {
  const from = context.originModulePath;
  if (name.startsWith('.') && hidden.test(resolve(dirname(from), name))) {
    throw new Error(`${from} imports ${name}: add that folder to partsOfApp in metro.config.js.`);
  }
  // This saves 60 kB in a browser's first script.
  if (platform === 'web' && unused.test(name)) return { type: 'empty' };
  // Otherwise browsers get this package twice, as CommonJS and as ES modules.
  const isSaga = /^@?redux-saga\b/.test(name);
  const format = isSaga ? { isESMImport: false, mainFields: ['main'] } : {};
  return context.resolveRequest({ ...context, ...format }, name, platform);
};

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

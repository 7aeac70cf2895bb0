import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { compressFiles } from '../compressFiles.mjs';
import { exportApp } from '../exportApp.mjs';
import { root } from '../install.mjs';

const files = {
  'package.json': JSON.stringify({ name: 'blank', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({ expo: { name: 'Blank', slug: 'blank', web: { bundler: 'metro' } } }),
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}];
module.exports = config;`,
  'index.js': `import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';
registerRootComponent(() => <View><Text>Hello</Text></View>);`,
};

/** Builds an app that shows one word, to measure the platform itself. */
export async function buildBlankApp() {
  const folder = join(root, '.cache/bench/blank');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  for (const platform of ['web', 'android']) {
    const output = join(folder, 'dist', platform);
    await exportApp({ folder, platform, output, cacheName: `blank-${platform}` });
  }
  await compressFiles(join(folder, 'dist/web'));
}

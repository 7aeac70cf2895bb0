// npm run build [web] [android] [ios]: bundles of the app in dist/, for all three without a name.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { compressFiles } from './compressFiles.mjs';
import { installMissing, root } from './install.mjs';
import { deferSharedParts } from './sharedParts.mjs';

const platforms = ['web', 'android', 'ios'];
const sources = [
  'src',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/compressFiles.mjs',
  'scripts/sharedParts.mjs',
];

const stampOf = (platform) => join(root, 'dist', `${platform}.stamp`);

/** Changes with every file that goes into a bundle, and with the settings of the build. */
function sourceStamp() {
  const hash = createHash('sha256').update(process.env.VELORA_ENVIRONMENT ?? '');
  const add = (path) => {
    const file = join(root, path);
    if (!existsSync(file)) return;
    const about = statSync(file);
    if (about.isDirectory()) {
      for (const name of readdirSync(file).sort()) add(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) hash.update(`${path} ${about.size} ${about.mtimeMs}\n`);
  };
  sources.forEach(add);
  return hash.digest('hex');
}

export const isBuilt = (platform) =>
  existsSync(stampOf(platform)) && readFileSync(stampOf(platform), 'utf8') === sourceStamp();

/** Bundles the app for one platform; resolves with the bundler's words, and fails with them. */
export function build(platform) {
  const stamp = sourceStamp();
  // A cache of its own for each platform: bundlers that share one trip over each other.
  const cache = join(root, '.cache', `metro-${platform}`);
  const fresh = join(root, '.cache', `dist-${platform}`);
  mkdirSync(cache, { recursive: true });
  rmSync(fresh, { recursive: true, force: true });
  return new Promise((resolve, reject) => {
    let words = '';
    const expo = spawn(
      process.execPath,
      ['node_modules/expo/bin/cli', 'export', '--platform', platform, '--output-dir', fresh],
      {
        cwd: root,
        env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TMPDIR: cache },
      },
    );
    for (const stream of [expo.stdout, expo.stderr]) stream.on('data', (text) => (words += text));
    expo.on('close', async (code) => {
      if (code !== 0) return reject(new Error(words.trim()));
      try {
        if (platform === 'web') {
          deferSharedParts(fresh);
          await compressFiles(fresh);
        }
      } catch (error) {
        return reject(error);
      }
      const target = join(root, 'dist', platform);
      rmSync(target, { recursive: true, force: true });
      cpSync(fresh, target, { recursive: true });
      rmSync(fresh, { recursive: true, force: true });
      writeFileSync(stampOf(platform), stamp);
      resolve(words);
    });
  });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  installMissing();
  const wanted = process.argv.slice(2);
  for (const platform of wanted.length > 0 ? wanted : platforms) {
    if (!platforms.includes(platform)) throw new Error(`Unknown platform ${platform}`);
    console.log(`Bundling for ${platform} …`);
    await build(platform).catch((error) => {
      console.error(error.message);
      process.exit(1);
    });
    console.log(`dist/${platform}`);
  }
}

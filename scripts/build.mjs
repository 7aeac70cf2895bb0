// npm run build [web] [android] [ios]: bundles the app into dist/. Without a name it builds all three.
import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { compileEarly } from './compileEarly.mjs';
import { compressFiles } from './compressFiles.mjs';
import { exportApp } from './exportApp.mjs';
import { installMissing, root } from './install.mjs';
import { deferSharedParts } from './sharedParts.mjs';

const platforms = ['web', 'android', 'ios'];
const sources = [
  'src',
  'public',
  'assets',
  'index.ts',
  'package.json',
  'tsconfig.json',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/compileEarly.mjs',
  'scripts/compressFiles.mjs',
  'scripts/exportApp.mjs',
  'scripts/sharedParts.mjs',
];

const isOwnProgram = process.argv[1] === fileURLToPath(import.meta.url);

/** Other programs build the app for the stand-in server. Only `npm run build` writes into dist/. */
const folder = join(root, isOwnProgram ? 'dist' : '.cache/built');

const stampOf = (platform) => join(folder, `${platform}.stamp`);

/** A hash of all files in the bundle. */
function sourceStamp() {
  const hash = createHash('sha256');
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

/** Bundles the app for one platform. Resolves, or rejects, with the output of the bundler. */
export async function build(platform) {
  const stamp = sourceStamp();
  const target = join(folder, platform);
  const fresh = `${target}.new`;
  const printed = await exportApp({ platform, output: fresh });
  if (platform === 'web') {
    deferSharedParts(fresh);
    compileEarly(fresh);
    await compressFiles(fresh);
  }
  rmSync(target, { recursive: true, force: true });
  cpSync(fresh, target, { recursive: true });
  rmSync(fresh, { recursive: true, force: true });
  writeFileSync(stampOf(platform), stamp);
  return printed;
}

/** Reads the settings as the bundler does, from the shell and from `.env`. */
async function isForProduction() {
  const { parseProjectEnv } = await import('@expo/env');
  const { env } = parseProjectEnv(root, { mode: 'production', silent: true });
  return { ...env, ...process.env }.VELORA_ENVIRONMENT?.trim() === 'production';
}

if (isOwnProgram) {
  installMissing();
  const named = process.argv.slice(2);
  const wanted = named.length > 0 ? named : platforms;
  if (wanted.includes('web') && (await isForProduction())) {
    console.error(
      'There is no production build for browsers: there, Facebook, push messages and consent are only stand-ins, and a payment with a new card cannot end.\n' +
        'Build the app for phones (npm run build android ios), or set another VELORA_ENVIRONMENT.',
    );
    process.exit(1);
  }
  for (const platform of wanted) {
    if (!platforms.includes(platform)) throw new Error(`Unknown platform ${platform}`);
    console.log(`Bundling for ${platform} …`);
    await build(platform).catch((error) => {
      console.error(error.message);
      process.exit(1);
    });
    console.log(`dist/${platform}`);
  }
}

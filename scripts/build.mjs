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
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/compileEarly.mjs',
  'scripts/compressFiles.mjs',
  'scripts/exportApp.mjs',
  'scripts/sharedParts.mjs',
];

const stampOf = (platform) => join(root, 'dist', `${platform}.stamp`);

/** Only `npm run build` uses the settings of `.env`. Tests need the local park server. */
const usesSettingsFile = process.argv[1] === fileURLToPath(import.meta.url);

/** A hash of all files in the bundle and of the build settings. */
function sourceStamp() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('VELORA_'));
  const hash = createHash('sha256').update(JSON.stringify(settings.sort()));
  const add = (path) => {
    const file = join(root, path);
    if (!existsSync(file)) return;
    const about = statSync(file);
    if (about.isDirectory()) {
      for (const name of readdirSync(file).sort()) add(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) hash.update(`${path} ${about.size} ${about.mtimeMs}\n`);
  };
  sources.forEach(add);
  if (usesSettingsFile) add('.env');
  return hash.digest('hex');
}

export const isBuilt = (platform) =>
  existsSync(stampOf(platform)) && readFileSync(stampOf(platform), 'utf8') === sourceStamp();

/** Bundles the app for one platform. Resolves, or rejects, with the output of the bundler. */
export async function build(platform) {
  const stamp = sourceStamp();
  const fresh = join(root, '.cache', `dist-${platform}`);
  const printed = await exportApp({ platform, output: fresh, usesSettingsFile });
  if (platform === 'web') {
    deferSharedParts(fresh);
    compileEarly(fresh);
    await compressFiles(fresh);
  }
  const target = join(root, 'dist', platform);
  rmSync(target, { recursive: true, force: true });
  cpSync(fresh, target, { recursive: true });
  rmSync(fresh, { recursive: true, force: true });
  writeFileSync(stampOf(platform), stamp);
  return printed;
}

if (usesSettingsFile) {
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

import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** The size in kB of the scripts that the page needs before it can show anything. */
export function firstScriptSize(web: string) {
  const html = readFileSync(join(web, 'index.html'), 'utf8');
  const scripts = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => path ?? '');
  const bytes = scripts.map((path) => gzipSync(readFileSync(join(web, path))).length);
  return bytes.reduce((sum, size) => sum + size, 0) / 1000;
}

/** The size in MB of the bytecode for Android phones. */
export function bytecodeSize(android: string) {
  const folder = join(android, '_expo/static/js/android');
  const code = readdirSync(folder).filter((name) => name.endsWith('.hbc'));
  return code.reduce((sum, name) => sum + statSync(join(folder, name)).size, 0) / 1e6;
}

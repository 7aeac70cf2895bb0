import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { findScript, hashOf, splitScript } from './sharedParts.mjs';

/** Into how many scripts the first one is divided. More than four gain nothing. */
const PARTS = 4;

/**
 * Chrome compiles all functions of a script with this first line in the background, while the script
 * loads. Otherwise it compiles each function in the foreground when it is first called, which takes a
 * slow phone half a second at the start.
 */
const FIRST_LINE = '//# allFunctionsCalledOnLoad\n';

/** Divides a script between its modules into parts of about the same length. */
function divide(code) {
  const parts = [];
  let length = 0;
  for (const module of splitScript(code)) {
    if (length >= (code.length / PARTS) * parts.length) parts.push([]);
    parts.at(-1).push(module);
    length += module.length;
  }
  return parts.map((modules) => modules.join('\n'));
}

/** Makes browsers compile the app's scripts in the background, the parts of the first one side by side. */
export function compileEarly(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const { tag, file: first } = findScript(html, 'index');
  const parts = divide(readFileSync(join(folder, first), 'utf8'));
  rmSync(join(folder, first));
  const tags = parts.map((code) => {
    const name = first.replace(/index-.*/, `index-${hashOf(code)}.js`);
    writeFileSync(join(folder, name), code);
    return tag.replace(first, name);
  });
  writeFileSync(page, html.replace(tag, tags.join('')));

  const names = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith('.js'));
  for (const file of names.map((name) => join(folder, name))) {
    writeFileSync(file, FIRST_LINE + readFileSync(file, 'utf8'));
  }
}

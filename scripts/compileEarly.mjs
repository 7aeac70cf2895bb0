import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Chrome compiles all functions of a script with this first line in the background, while the script
 * loads. Otherwise it compiles each function in the foreground when it is first called, which takes a
 * slow phone half a second at the start.
 */
const FIRST_LINE = '//# allFunctionsCalledOnLoad\n';

export function compileEarly(folder) {
  const names = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith('.js'));
  for (const file of names.map((name) => join(folder, name))) {
    writeFileSync(file, FIRST_LINE + readFileSync(file, 'utf8'));
  }
}

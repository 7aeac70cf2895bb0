import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const FOLDER = '_expo/static/js/web';

/** A small output of the bundler. */
const output = {
  'index.html': ['__common', 'index']
    .map((name) => `<script src="/${FOLDER}/${name}-1.js" defer></script>`)
    .join(''),
  [`${FOLDER}/__common-1.js`]: '__d(function(){},10,[]);\n__d(function(){},11,[10]);',
  [`${FOLDER}/index-1.js`]: '__d(function(){},0,{"0":11,"paths":{}});\n__r(0);',
  [`${FOLDER}/HomeScene-1.js`]: '__d(function(){},20,[10]);',
  [`${FOLDER}/LoadingSceneAnimation-1.js`]: '__d(function(){},21,[]);',
};

/** Runs both steps of the build on the output, after a replacement in all of its files. */
function runSteps(from: string, to: string) {
  const folder = mkdtempSync(join(tmpdir(), 'velora-output-'));
  mkdirSync(join(folder, FOLDER), { recursive: true });
  for (const [name, text] of Object.entries(output)) {
    writeFileSync(join(folder, name.replaceAll(from, to)), text.replaceAll(from, to));
  }
  const program = `
    import { deferSharedParts } from './scripts/sharedParts.mjs';
    import { compileEarly } from './scripts/compileEarly.mjs';
    deferSharedParts(process.argv[1]);
    compileEarly(process.argv[1]);`;
  const words = ['--input-type=module', '--eval', program, folder];
  return spawnSync(process.execPath, words, { encoding: 'utf8' }).stderr;
}

test('the build accepts the output of the bundler', () => {
  expect(runSteps('', '')).toBe('');
});

test.each([
  ['the shared script has another name', '__common', '__shared'],
  ['the first script has another name', 'index-', 'main-'],
  ['the script of a first part has another name', 'HomeScene', 'part'],
  ['modules begin in another way', '__d(', 'define('],
  ['modules end in another way', ']);', '],"name");'],
])('the build stops if %s', (_, from, to) => {
  expect(runSteps(from, to)).toContain("The bundler's output has a new form");
});

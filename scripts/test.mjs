// npm test [step …]: types, lint, unit tests, bundles for all platforms and browser tests.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { delimiter, join, relative } from 'node:path';
import { stripVTControlCharacters } from 'node:util';

import { build, isBuilt } from './build.mjs';
import './ignoreSettings.cjs';
import { installMissing, root } from './install.mjs';

installMissing();

const CORES = availableParallelism();

const hasPrograms = (...names) =>
  names.every((name) =>
    (process.env.PATH ?? '').split(delimiter).some((folder) => existsSync(join(folder, name))),
  );

/** Runs a program and returns its exit code and output. */
function run(program, words) {
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(process.execPath, [`node_modules/${program}`, ...words], {
      cwd: root,
      env: { ...process.env, CI: '1', TZ: 'Europe/Copenhagen' },
    });
    for (const stream of [child.stdout, child.stderr])
      stream.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ code, output: stripVTControlCharacters(output).trim() }));
  });
}

/** Runs a program as one step that passes or fails. */
async function check(program, ...words) {
  const { code, output } = await run(program, words);
  return {
    passed: code === 0 ? 1 : 0,
    failed: code === 0 ? 0 : 1,
    output: code === 0 ? '' : output,
  };
}

async function bundle(platform) {
  try {
    if (!isBuilt(platform)) await build(platform);
    return { passed: 1, failed: 0, output: '' };
  } catch (error) {
    return { passed: 0, failed: 1, output: stripVTControlCharacters(error.message) };
  }
}

/** Reads the failures and the skipped tests from a report of Jest. */
function readJestReport(file) {
  const report = JSON.parse(readFileSync(file, 'utf8'));
  const broken = report.testResults.filter(
    (file) =>
      file.status === 'failed' && !file.assertionResults.some((test) => test.status === 'failed'),
  );
  const about = report.testResults.flatMap(({ name, status, message, assertionResults }) => [
    ...(status === 'failed'
      ? [`${relative(root, name)}\n${stripVTControlCharacters(message)}`]
      : []),
    ...assertionResults
      .filter((test) => test.status === 'pending' || test.status === 'todo')
      .map((test) => `skipped: ${relative(root, name)}: ${test.fullName}`),
  ]);
  return {
    passed: report.numPassedTests,
    failed: report.numFailedTests + broken.length,
    output: about.join('\n'),
  };
}

/** Runs Jest. `name` is the name of its report. */
async function jestTests(name, ...words) {
  const report = `${root}.cache/${name}.json`;
  rmSync(report, { force: true });
  mkdirSync(`${root}.cache`, { recursive: true });
  const { output } = await run('jest/bin/jest.js', [
    '--silent',
    '--json',
    `--outputFile=${report}`,
    ...words,
  ]);
  try {
    return readJestReport(report);
  } catch {
    return { passed: 0, failed: 1, output };
  }
}

/** Runs a program that ends with the line "3 passed, 0 failed". */
async function countedTests(...words) {
  const { output } = await run('tsx/dist/cli.mjs', words);
  const [, passed, failed] = /(\d+) passed, (\d+) failed$/.exec(output) ?? [];
  if (passed === undefined) return { passed: 0, failed: 1, output };
  const lines = output.split('\n').slice(0, -1);
  // Of a step that passed, only tests that failed at first are worth a line.
  const shown = lines.filter((line) =>
    Number(failed) > 0 ? !line.startsWith('  ✓') : line.startsWith('  ↻'),
  );
  return { passed: Number(passed), failed: Number(failed), output: shown.join('\n') };
}

/**
 * The steps, the slowest first. Each step starts when enough cores are free and the step that it
 * `needs` is done. On a machine with fewer `cores` than a step wants, the step uses all of them.
 */
const steps = {
  'web bundle': { cores: 3, run: () => bundle('web') },
  lint: { cores: 1, run: () => check('eslint/bin/eslint.js', '.') },
  formatting: { cores: 1, run: () => check('prettier/bin/prettier.cjs', '--check', '.') },
  'unused code': { cores: 1, run: () => check('knip/bin/knip.js') },
  'unit tests': {
    cores: 4,
    run: (cores) =>
      jestTests(
        'unit-tests',
        `--maxWorkers=${cores}`,
        '--workerIdleMemoryLimit=1GB',
        // Other steps run at the same time and slow the tests down.
        '--testTimeout=30000',
      ),
  },
  'phone tests': {
    cores: 2,
    run: (cores) =>
      jestTests('phone-tests', '--config=phone-tests/jest.config.js', `--maxWorkers=${cores}`),
  },
  'browser tests': {
    cores: 3,
    run: () => countedTests('e2e/run.ts', '--built'),
    needs: 'web bundle',
  },
  "Safari's engine": {
    cores: 1,
    run: () => countedTests('e2e/safari.ts'),
    needs: 'web bundle',
  },
  'native projects': { cores: 2, run: () => countedTests('scripts/checkNative.ts') },
  'types for phones': { cores: 1, run: () => check('typescript/bin/tsc', '--noEmit') },
  'types for browsers': {
    cores: 1,
    run: () => check('typescript/bin/tsc', '--noEmit', '-p', 'tsconfig.web.json'),
  },
  'Android bundle': { cores: 3, run: () => bundle('android') },
  'iOS bundle': { cores: 3, run: () => bundle('ios') },
};

for (const step of Object.values(steps)) step.cores = Math.min(step.cores, CORES);
if (process.platform === 'win32') {
  delete steps['native projects'];
  console.log('Left out: native projects, because Expo generates no Xcode project on Windows');
}

if (!hasPrograms('WebKitWebDriver', 'Xvfb')) {
  delete steps["Safari's engine"];
  console.log("Left out: Safari's engine, because it is not installed (see e2e/safari.ts)");
}

const asked = process.argv.slice(2).map((word) => word.toLowerCase());
const names = Object.keys(steps).join(', ');
const unknown = asked.find((word) => !names.toLowerCase().includes(word));
if (unknown) {
  console.error(`There is no step "${unknown}". The steps are: ${names}`);
  process.exit(1);
}
if (asked.includes('lint')) asked.push('formatting', 'unused code');
const waiting = Object.keys(steps).filter(
  (name) => asked.length === 0 || asked.some((word) => name.toLowerCase().includes(word)),
);
for (const { needs } of waiting.map((name) => steps[name])) {
  if (needs && !waiting.includes(needs)) waiting.unshift(needs);
}

const done = {};
const running = new Map();
const seconds = (since) => `${Math.round((Date.now() - since) / 1000)} s`;
const begin = Date.now();

console.log(
  `${waiting.join(', ')}\nEach step prints a line when it is done.${asked.length > 0 ? '' : ' All together take 6 to 10 minutes.'}\n`,
);

function startPossibleSteps() {
  for (const name of [...waiting]) {
    const { cores, needs, run: runStep } = steps[name];
    const taken = [...running.keys()].reduce((sum, other) => sum + steps[other].cores, 0);
    if (taken + cores > CORES || (needs && !done[needs])) continue;
    waiting.splice(waiting.indexOf(name), 1);
    const since = Date.now();
    const missing = needs && done[needs].failed > 0;
    const notRun = { passed: 0, failed: 1, output: `Not run: it needs the ${needs}` };
    const finish = (missing ? Promise.resolve(notRun) : runStep(cores)).then((result) => {
      running.delete(name);
      done[name] = result;
      const sign = result.failed > 0 ? '✗' : '✓';
      console.log(
        `${sign} ${name}: ${result.passed} passed, ${result.failed} failed (${seconds(since)})`,
      );
      if (result.output) console.log(`${result.output.replace(/^/gm, '    ')}\n`);
    });
    running.set(name, finish);
  }
}

startPossibleSteps();
while (running.size > 0) {
  await Promise.race(running.values());
  startPossibleSteps();
}

const results = Object.values(done);
const total = (key) => results.reduce((sum, result) => sum + result[key], 0);
console.log(`\nDone in ${seconds(begin)}`);
console.log(`${total('passed')} passed, ${total('failed')} failed`);
process.exit(total('failed') > 0 ? 1 : 0);

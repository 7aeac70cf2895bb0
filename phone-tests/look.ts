/**
 * Draws screens of the app as an iPhone or Android phone lays them out. Their rules for sizes and
 * texts differ from those of browsers.
 *
 *   npx tsx phone-tests/look.ts [links, steps and settings, in any number]
 *
 *   npx tsx phone-tests/look.ts --out /tmp/start.png
 *   npx tsx phone-tests/look.ts --android --login "app:502" --out /tmp/cards.png
 *   npx tsx phone-tests/look.ts --size 375x667x20x0 --login --click Shop --out /tmp/shop.png
 *
 * Below the name of each picture it prints what visitors cannot read, and sizes that are wrong on
 * phones only. Steps run in the given order:
 *   app:3                opens a link
 *   --out FILE.png       saves what is on the screen now
 *   --login              logs Signe in, on a screen with a button for it
 *   --click "TEXT"       taps the first button with exactly this text or label, or with "/pattern/"
 *   --doubleTap "TEXT"   does the same as the phone's screen reader, which can also use swipes
 *   --fill "LABEL=TEXT"  types into the field with that label
 *   --scroll N           scrolls N points down         --wait MS   waits
 *   --back               presses Android's back button
 *
 * Settings:
 *   --android                an Android phone instead of an iPhone
 *   --lang da|en             the phone's language (en)
 *   --size 390x844x47x34     width and height, and how much the clock and the lower edge cover
 *
 * Not drawn: animations, films, web pages, maps and the keyboard.
 */
import { spawn } from 'node:child_process';

const words = process.argv.slice(2);
const steps: [name: string, value: string][] = [];
let phone = 'iOS';
let size = '';
let language = '';
while (words.length > 0) {
  const word = words.shift() ?? '';
  const value = () => (words[0]?.startsWith('--') ? '' : (words.shift() ?? ''));
  if (word === '--android') phone = 'Android';
  else if (word === '--size') size = value();
  else if (word === '--lang') language = value();
  else if (['--login', '--back'].includes(word)) steps.push([word.slice(2), '']);
  else if (word.startsWith('--')) steps.push([word.slice(2), value()]);
  else steps.push(['link', word]);
}

const jest = `${__dirname}/../node_modules/jest/bin/jest.js`;
const options = [`--config=${__dirname}/jest.config.js`, `--selectProjects=${phone}`, '--silent'];
const run = spawn(process.execPath, [jest, ...options, '--runInBand'], {
  stdio: ['ignore', 'inherit', 'pipe'],
  env: {
    ...process.env,
    PHONE_SIZE: size,
    PHONE_LANGUAGE: language,
    LOOK_STEPS: JSON.stringify(steps),
  },
});
let report = '';
run.stderr.on('data', (text) => (report += text));
run.on('close', (code) => {
  if (code) console.error(report);
  process.exitCode = code ?? 1;
});

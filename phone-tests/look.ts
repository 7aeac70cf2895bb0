/**
 * Draws screens of the app as a phone lays them out. Phones lay out with other rules than browsers.
 *
 *   npx tsx phone-tests/look.ts [link] [steps and settings, in any number]
 *
 *   npx tsx phone-tests/look.ts "app:500" --out /tmp/cards.png
 *   npx tsx phone-tests/look.ts --android --size 360x740x24x24 --login --click Shop --out /tmp/shop.png
 *
 * Steps run in the given order:
 *   --out FILE.png       saves what is on the screen now
 *   --click "TEXT"       taps the first button with this label or text; also "/pattern/"
 *   --fill "LABEL=TEXT"  types into the field with that label or placeholder
 *   --login              logs Signe in, from a screen with a login button
 *   --link app:3         opens another link       --scroll N     scrolls N points down
 *   --wait MS            waits                    --back         presses Android's back button
 *   --pay                pays in the payment app and returns, after a tap on MobilePay
 *   --buttons            lists the buttons        --dump FILE    writes all boxes to a file
 *   --percent            lists sizes in % that phones take from the room inside the padding
 *   --texts              lists texts that are cut or shrunk
 *
 * Settings:
 *   --android            an Android phone instead of an iPhone
 *   --size 390x844x47x34 the phone's width and height, and its unsafe areas above and below
 *
 * Not drawn: animations, films, web pages, maps, the camera. The keyboard covers nothing.
 */
import { spawn } from 'node:child_process';

const words = process.argv.slice(2);
const steps: [string, string][] = [];
let phone = 'iOS';
let size = '';
while (words.length > 0) {
  const word = words.shift() ?? '';
  const value = () => (words[0]?.startsWith('--') ? '' : (words.shift() ?? ''));
  if (word === '--android') phone = 'Android';
  else if (word === '--size') size = value();
  else if (word.startsWith('--')) steps.push([word.slice(2), value()]);
  else steps.push(['link', word]);
}

const jest = `${__dirname}/../node_modules/jest/bin/jest.js`;
const config = `--config=${__dirname}/look/jest.config.js`;
spawn(process.execPath, [jest, config, `--selectProjects=${phone}`, '--silent'], {
  stdio: 'inherit',
  env: { ...process.env, PHONE: phone, PHONE_SIZE: size, PHONE_STEPS: JSON.stringify(steps) },
}).on('close', (code) => (process.exitCode = code ?? 1));

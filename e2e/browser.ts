import { execFileSync } from 'node:child_process';
import {
  accessSync,
  constants,
  existsSync,
  mkdtempSync,
  readdirSync,
  renameSync,
  rmSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { chromium, type LaunchOptions } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath(): string | undefined {
  const path: string = process.env['PATH'] ?? '';
  const folders = path.split(delimiter).filter(Boolean);
  return folders
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((file) => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

const unpacking = `import('@sparticuz/chromium').then((it) => it.default.executablePath())`;

/** Unpacks the browser. Others may do it at the same time, so each begins in a folder of its own. */
function unpack() {
  const own = mkdtempSync(join(tmpdir(), 'browser-'));
  const env = { ...process.env, TMPDIR: own };
  execFileSync(process.execPath, ['-e', unpacking], { cwd: __dirname, env });
  // The browser comes last: whoever finds it also needs the other files.
  for (const name of [...readdirSync(own).filter((file) => file !== 'chromium'), 'chromium']) {
    try {
      renameSync(join(own, name), join(tmpdir(), name));
    } catch {
      // This folder is there already.
    }
  }
  rmSync(own, { recursive: true });
}

/** The browser from the package. It also contains the system libraries that it needs. */
async function packaged() {
  process.env['AWS_LAMBDA_JS_RUNTIME'] = 'nodejs20.x';
  if (!existsSync(join(tmpdir(), 'chromium'))) unpack();
  const { default: packagedChromium } = await import('@sparticuz/chromium');
  return packagedChromium.executablePath();
}

const quiet = [
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];

const launch = (options: LaunchOptions) =>
  chromium.launch({
    ...options,
    args: quiet,
    env: { ...process.env, TZ: 'Europe/Copenhagen' },
  });

/**
 * Starts the browser in the variable CHROMIUM, an installed one, or the one from the package, which
 * runs only on Linux with an x64 processor.
 */
export async function startBrowser(system = `${process.platform} ${process.arch}`) {
  const installed = process.env['CHROMIUM'] ?? onPath();
  if (installed) return launch({ executablePath: installed });
  if (system === 'linux x64') return launch({ executablePath: await packaged() });
  for (const channel of ['chrome', 'msedge']) {
    try {
      return await launch({ channel });
    } catch (error) {
      if (!/is not (found|supported)/.test(String(error))) throw error;
    }
  }
  throw new Error(
    'No browser found. Install Google Chrome or Microsoft Edge, or set the variable CHROMIUM to the path of a Chromium.',
  );
}

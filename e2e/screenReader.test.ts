import assert from 'node:assert/strict';

import { contentId } from '../park-server/content/contentId';

import { appTest, eventually } from './appTest';
import { openLink, shown } from './onPage';
import { loggedInAs } from './openApp';

/** A line of the browser's accessibility tree, which screen readers use. */
type Line = { role: string; name: string; text: string };

/** Parses lines such as `- button "Luk" [pressed]` and `- text: Mad og drikke`. */
const readLines = (tree: string): Line[] =>
  tree.split('\n').map((line) => {
    const [, role = '', name = '', rest = ''] =
      /^\s*- (\w+)(?: "((?:[^"\\]|\\.)*)")?[^:]*(?::(.*))?$/.exec(line) ?? [];
    return { role, name, text: rest.trim() };
  });

const named = /^(heading|button|link|tab|checkbox|radio|switch|slider|textbox|combobox)$/;
const letters = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');

/** Finds controls and headings without a name, and texts that repeat the name of the next control. */
function findFaults(lines: Line[]) {
  const nameless = lines
    .filter(({ role, name, text }) => named.test(role) && !letters(name + text))
    .map(({ role }) => `a ${role} without a name`);
  const twice = lines.flatMap(({ role, name, text }, at) => {
    const next = [lines[at - 1], lines[at + 1]];
    const isRepeated =
      role === 'text' &&
      letters(text) &&
      next.some((one) => one && named.test(one.role) && letters(one.name) === letters(text));
    return isRepeated ? [`"${name || text}" twice`] : [];
  });
  return [...nameless, ...twice];
}

const time = new Date('2027-06-09T14:00+02:00');

/** Links to screens, and controls that each screen must have. */
const screens: [link: string, controls: string[]][] = [
  ['app:200', ['button Ture', 'button Find vej', 'tab Forside']],
  ['app:100', ['radio Information', 'button Filtrer', 'button Natfalken']],
  ['app:202', ['button Tilbage', 'radio BOOK BORD']],
  [`app:2|${contentId('aakanden')}`, ['button Restaurant Åkanden', 'button + pers.']],
  ['app:203', ['checkbox FOR BØRN']],
  ['app:500', ['tab Billetter', 'radio MINE KORT']],
  ['app:504', ['radio TURPAS']],
  ['app:600', ['tab Køb']],
  ['app:701', ['checkbox SPIS']],
  ['app:207', ['textbox Serverens adresse', 'switch Hent ikke nye data']],
];

appTest(
  'on the main screens every control has a name, and no name is read twice',
  async (tools) => {
    const { page } = await tools.open({
      time,
      stored: { ...loggedInAs('signe'), zulOnboardingShown: true },
    });
    await shown(page);
    const faults: string[] = [];
    for (const [link, expected] of screens) {
      await openLink(page, link);
      let lines: Line[] = [];
      await eventually(async () => {
        lines = readLines(await page.locator('body').ariaSnapshot());
        const found = new Set(lines.map(({ role, name }) => `${role} ${name}`));
        const missing = expected.filter((one) => !found.has(one));
        assert.deepEqual(missing, [], link);
      }, 20_000);
      faults.push(...findFaults(lines).map((fault) => `${link}: ${fault}`));
    }
    assert.deepEqual(faults, []);
  },
);

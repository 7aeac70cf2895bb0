import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button } from './onPage';
import { loggedInAs } from './openApp';

/** The role and the name of what has the focus. */
const focused = (page: Page) =>
  page.evaluate<string>(`(() => {
    const { role, ariaLabel, innerText } = document.activeElement;
    return role + ' ' + (ariaLabel || innerText);
  })()`);

/** Lists may load while the visitor goes through the page. */
async function tabTo(page: Page, control: RegExp) {
  const passed = new Set<string>();
  const end = Date.now() + 20_000;
  for (;;) {
    const name = await focused(page);
    if (control.test(name)) return;
    passed.add(name);
    if (Date.now() > end) assert.fail(`${control} is not among ${[...passed].join(' | ')}`);
    await page.keyboard.press('Tab');
    // Without a pause, a busy phone only handles the keys, and the page never finishes loading.
    await page.waitForTimeout(50);
  }
}

type Step = [control: RegExp, key: 'Enter' | 'Space', nextFocus: RegExp];

const tasks: [task: string, member: string, link: string, firstFocus: RegExp, steps: Step[]][] = [
  [
    'chooses a day, goes back and pays for a ride',
    'signe',
    'app:600',
    /^heading Billetter/,
    [
      [/^button ENTRÉ/, 'Enter', /^heading ENTRÉ/],
      [/^button Dagsbillet/, 'Enter', /^heading Dagsbillet/],
      [/^button VÆLG DATO/, 'Space', /^heading Hvilken dag/],
      [/^radio .*13\. juni/, 'Space', /^button 13\. JUN/],
      [/^button Tilbage/, 'Enter', /^button Dagsbillet/],
      [/^button Tilbage/, 'Space', /^button ENTRÉ/],
      [/^button .*STJERNEHJULET/, 'Enter', /^heading Stjernehjulet/],
      [/^checkbox/, 'Space', /^checkbox/],
      [/^button KØB/, 'Enter', /^dialog/],
      [/^button Visa/, 'Enter', /^button Visa/],
      [/^button .*45/, 'Space', /^dialog/],
    ],
  ],
  [
    'opens the web page of a benefit and closes it',
    'viggo',
    'app:702|benefit-best-seats',
    /^heading De bedste/,
    [
      [/^button BRUG/, 'Enter', /^heading Vil du/],
      [/^button JA/, 'Enter', /^heading De bedste/],
      [/^link/, 'Enter', /^dialog/],
      [/^button Luk/, 'Enter', /^link/],
    ],
  ],
];

for (const [task, member, link, firstFocus, steps] of tasks) {
  appTest(`a visitor with a keyboard ${task}`, async ({ open }) => {
    const { page, errors } = await open({
      path: `/?link=${encodeURIComponent(link)}`,
      time: new Date('2027-06-09T14:00+02:00'),
      stored: { ...loggedInAs(member), zulOnboardingShown: true, purchasePermissionShown: true },
    });
    // The home tab opens first, and its heading has the focus for a moment.
    await eventually(async () => assert.match(await focused(page), firstFocus), 40_000);
    for (const [control, key, nextFocus] of steps) {
      await tabTo(page, control);
      await page.keyboard.press(key);
      await eventually(async () => assert.match(await focused(page), nextFocus), 20_000);
    }
    assert.deepEqual(errors, []);
  });
}

appTest('who types and then goes back sees no outline around a button', async ({ open }) => {
  const { page } = await open({ path: '/?link=app:500' });
  await button(page, 'LOG IND').click({ timeout: 40_000 });
  await button(page, 'LOG IND MED E-MAIL').click();
  await page.locator('input').first().pressSequentially('signe@');
  await page.goBack();
  await eventually(async () => assert.match(await focused(page), /^heading/));
});

appTest(
  'a keyboard reaches all rides of the map in their order, and uncovers its filter',
  async ({ open }) => {
    const { page } = await open({ path: '/?link=app:100', language: 'en' });
    await eventually(async () => assert.match(await focused(page), /^heading RIDES/), 40_000);
    const rides: string[] = [];
    for (;;) {
      await page.keyboard.press('Tab');
      const name = await focused(page);
      if (name === 'button Show map') break;
      rides.push(name);
    }
    assert.equal(rides.length, 25);
    assert.deepEqual(rides, rides.toSorted());
    await tabTo(page, /^button Filter/);
    await button(page, 'Filter').click({ trial: true });
  },
);

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { version } from '../package.json';
import { contentId } from '../park-server/content/contentId';

import { appTest, eventually } from './appTest';
import { button, field, openLink, sees, shown } from './onPage';
import { loggedInAs, questionsAnswered } from './openApp';

const park = { moods: [{ path: '*', careless: true }] };

/** Checks that the page, including covered screens, shows no "null", "NaN" or missing texts. */
const checkTexts = async (page: Page, where: string) => {
  const text = await page.evaluate<string>('document.body.innerText');
  const odd = /^Error$|.{0,30}(?:\b(?:null|undefined|NaN)\b|\[\[|Der gik noget galt).{0,30}/im.exec(
    text,
  );
  assert.equal(odd?.[0], undefined, `On ${where}`);
};

/** A page of each kind. */
const pages = {
  'an event': `app:0|${contentId('event-parade')}`,
  'a place to eat': `app:2|${contentId('lanternen')}`,
  'a ride': `app:3|${contentId('night-falcon')}`,
  'the map': 'app:100',
  'the places to eat': 'app:202',
  'the rides': 'app:800',
  'the tickets': 'app:504',
  'the photos': 'app:503',
  'the cards': 'app:502',
  'the settings': 'app:207',
};

appTest('every screen is readable when the server sends careless data', async ({ open }) => {
  const { page, errors } = await open({ park, stored: loggedInAs('signe') });
  await shown(page);
  for (const tab of ['Zul', 'MitVelora', 'Køb', 'Mere', 'Forside']) {
    await page.getByRole('tab', { name: tab }).click();
    await page.waitForTimeout(500);
    await checkTexts(page, tab);
  }
  for (const [name, address] of Object.entries(pages)) {
    await openLink(page, address);
    await page.waitForTimeout(1000);
    await checkTexts(page, name);
  }
  assert.deepEqual(errors, []);
});

appTest(
  'visitors can log in, buy and use a benefit when the server sends careless data',
  async ({ open }) => {
    const stored = {
      ...questionsAnswered,
      zulOnboardingShown: true,
      purchasePermissionShown: true,
      lastReviewEntry: {
        lastReviewDate: Date.now(),
        lastAppVersionAtReview: version,
        currentExtensionDate: null,
      },
    };
    const app = await open({ park, stored, path: '/?link=app:500' });
    const { page, errors } = app;
    await button(page, 'Log ind').click({ timeout: 40_000 });
    await button(page, 'Log ind med e-mail').click();
    await field(page, 'E-mail').fill('viggo@velora.test');
    await page.locator('input[type=password]').last().fill('lanterne1');
    await button(page, 'Log ind').click();
    await sees(page, 'Viggo');

    await page.getByRole('tab', { name: 'Zul' }).click();
    await sees(page, 'Varm kakao');
    await openLink(page, 'app:702|benefit-fish');
    await button(page, 'BRUG FORDEL').click();
    await button(page, 'JA, BRUG FORDEL').click();
    await sees(page, /dage tilbage/);
    await checkTexts(page, 'a benefit');

    await openLink(page, 'app:600');
    await sees(page, 'BILLETTER');
    await page.getByText('AFTEN').last().click();
    await page.getByText('Aftenbillet', { exact: true }).click();
    await button(page, 'Vælg dato').click();
    await checkTexts(page, 'the calendar');
    await page
      .getByText(/^(Fredag|Lørdag) den/)
      .last()
      .click();
    await button(page, /^Køb /).click();
    await sees(page, 'Du får rabat');
    await button(page, 'DEJLIGT').click();
    await button(page, 'TIL KURVEN').click();
    await checkTexts(page, 'the basket');
    await page.getByRole('checkbox').click();
    await button(page, 'GÅ TIL BETALING').click();
    // The server has sent no last name.
    await field(page, 'Efternavn').fill('Holm');
    await page.keyboard.press('Enter');
    await button(page, /\*{4} \d{4}/).click();
    await checkTexts(page, 'the payment');
    const knob = button(page, /^Træk og betal/);
    await knob.hover();
    const { x, y } = (await knob.boundingBox())!;
    await page.mouse.down();
    await page.mouse.move(x + 400, y + 20, { steps: 5 });
    await page.mouse.up();
    await sees(page, 'Vi har sendt kvitteringen');
    await checkTexts(page, 'the receipt');
    assert.equal(app.park.orders.all().length, 1);
    await eventually(() => assert.deepEqual(errors, []));
  },
);

/** Removes some texts of each record and adds an empty record, as phones may hold them. */
function spoilStored(value: unknown) {
  if (!Array.isArray(value) || !(value[0] as { id?: string } | undefined)?.id) return value;
  const records = (value as Record<string, unknown>[]).map((record) =>
    Object.fromEntries(
      Object.entries(record).map(([name, own], at) => [
        name,
        name !== 'id' && typeof own === 'string' && at % 2 ? null : own,
      ]),
    ),
  );
  return [...records, null];
}

appTest('the app opens with careless data that is stored on the phone', async ({ open }) => {
  const app = await open();
  const { page } = app;
  await shown(page);
  await eventually(async () => assert.ok(await app.readEntry('events_da')));
  await page.waitForTimeout(1000);
  await app.changeEntries((_, value) => spoilStored(value));
  app.park.moods.add({ path: '*', drop: true });
  await page.goto(new URL('/', page.url()).href);
  await shown(page);
  await sees(page, 'DAGENS PROGRAM');
  await checkTexts(page, 'the home tab');
  await openLink(page, 'app:800');
  await page.waitForTimeout(1000);
  await checkTexts(page, 'the rides');
});

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { version } from '../package.json';

import { appTest, eventually } from './appTest';
import { field, sees, shown, takesTouches } from './onPage';
import { loggedInAs, type OpenedApp, type OpenOptions } from './openApp';
import { swipe, tap, tapRepeatedly } from './tapping';

/*
 * The most common tasks of visitors, from the home tab and only by touch. Each tap goes to the middle
 * of a text, as a finger would.
 */

/** A Wednesday when the park is open. */
const time = new Date('2027-06-09T14:00+02:00');

const knownMember = {
  purchasePermissionShown: true,
  zulOnboardingShown: true,
  lastReviewEntry: {
    lastReviewDate: time.getTime(),
    lastAppVersionAtReview: version,
    currentExtensionDate: null,
  },
};

type Words = Record<'da' | 'en', string | RegExp>;

/** Taps the texts of one language one after the other. */
async function tapAll(page: Page, language: 'da' | 'en', steps: Words[]) {
  for (const step of steps) await tap(page, step[language]);
}

type Task = {
  name: string;
  member: 'signe' | 'viggo';
  run: (app: OpenedApp, language: 'da' | 'en') => Promise<void>;
};

const tasks: Task[] = [
  {
    name: 'buys two day tickets',
    member: 'signe',
    run: async ({ page, park }, language) => {
      await tapAll(page, language, [
        { da: 'Køb', en: 'Shop' },
        { da: 'Entré', en: 'Entry' },
        { da: 'Dagsbillet', en: 'Day ticket' },
        { da: 'Vælg dato', en: 'Choose date' },
        { da: /^Søndag den 13\. juni/, en: /^Sunday,? .*13/ },
        { da: 'Køb Dagsbillet, voksen', en: 'Buy Day ticket, adult' },
        { da: '+ Dagsbillet, voksen', en: '+ Day ticket, adult' },
        { da: 'Til kurven', en: 'To basket' },
      ]);
      // Not in the middle, because there is a link to the terms.
      await page
        .getByRole('checkbox')
        .last()
        .tap({ position: { x: 9, y: 9 } });
      await tapAll(page, language, [
        { da: 'Gå til betaling', en: 'Go to payment' },
        { da: 'Visa **** 4321', en: 'Visa **** 4321' },
      ]);
      await swipe(page.getByRole('button', { name: /320/ }).last(), 300);
      await eventually(() => assert.deepEqual(park.orders.charges(), [320]));
    },
  },
  {
    name: 'finds a toilet',
    member: 'signe',
    run: async ({ page }, language) => {
      await tapAll(page, language, [
        { da: 'Find vej', en: 'Map' },
        { da: 'Information', en: 'Information' },
        { da: 'Filtrer', en: 'Filter' },
      ]);
      // The pins on the map have the same name.
      await page.getByRole('checkbox', { name: /^(Toiletter|Toilets)$/i }).tap();
      await tap(page, /^(Vis|Show) \d/i);
      const pins = page.locator('button[data-spot]').filter({ visible: true });
      await eventually(async () => assert.equal(await pins.count(), 6));
      // On a small phone, the sheet covers some of them.
      let uncovered = -1;
      await eventually(async () => {
        uncovered = await pins.evaluateAll((all) =>
          all.findIndex((pin) => {
            const { x, y, width, height } = pin.getBoundingClientRect();
            return pin.contains(document.elementFromPoint(x + width / 2, y + height / 2));
          }),
        );
        assert.ok(uncovered >= 0);
      });
      await pins.nth(uncovered).tap();
      const name = { da: /^Toilet /, en: /^Toilets / }[language];
      await page.getByRole('heading', { name }).waitFor();
    },
  },
  {
    name: 'books a table for five',
    member: 'signe',
    run: async ({ page }, language) => {
      await tapAll(page, language, [
        // The name ends with "Nyt" or "New" until the first visit.
        { da: /^Spis/i, en: /^Eat/i },
        { da: 'Book bord', en: 'Book a table' },
      ]);
      const found = page.waitForResponse(/Persons=5/);
      await tapRepeatedly(page, '+ pers.', 3);
      await found;
      await tap(page, '15:30');
      const booking = page.frameLocator('iframe');
      await booking.getByText({ da: /^Bord til 5/, en: /^Table for 5/ }[language]).waitFor();
      await takesTouches(page.locator('iframe'));
      await booking.getByRole('button').tap();
      await booking.getByText({ da: /^Tak!/, en: /^Thank you!/ }[language]).waitFor();
    },
  },
  {
    name: 'shows a season card',
    member: 'signe',
    run: async ({ page }, language) => {
      await tapAll(page, language, [
        { da: 'MitVelora', en: 'MitVelora' },
        { da: /^Velorakort, Signe/, en: /^Velora Card, Signe/ },
      ]);
      await sees(page, '6128');
    },
  },
  {
    name: 'uses a benefit',
    member: 'viggo',
    run: async ({ page, park }, language) => {
      await tap(page, 'Zul');
      if (language === 'en') {
        // The loyalty programme exists only in Danish. The app then loads all data again.
        await tap(page, 'Change language');
        await tap(page, 'Dansk');
        await sees(page, 'Dine fordele');
        let requests;
        do {
          requests = park.log.length;
          await page.waitForTimeout(2000);
        } while (park.log.length > requests);
      }
      await tapAll(page, language, [
        { da: 'Varm kakao', en: 'Varm kakao' },
        { da: 'Brug fordel', en: 'Brug fordel' },
        { da: 'Ja, brug fordel', en: 'Ja, brug fordel' },
      ]);
      await sees(page, /dage? tilbage/);
      assert.ok(park.log.some(({ path }) => path.endsWith('ActivateBenefitByApiId')));
    },
  },
  {
    name: 'changes the e-mail address',
    member: 'signe',
    run: async ({ page, park }, language) => {
      const email = { da: 'E-mail', en: 'Email' }[language];
      await tapAll(page, language, [
        { da: 'MitVelora', en: 'MitVelora' },
        { da: /^Dine oplysninger/, en: /^Your details/ },
      ]);
      await tap(page, email);
      await field(page, email).fill('signe.dam@velora.test');
      await tap(page, { da: 'Gem', en: 'Save' }[language]);
      await eventually(() => assert.equal(park.mails.all()[0]?.to, 'signe.dam@velora.test'));
    },
  },
  {
    name: 'sees the opening hours of next Sunday',
    member: 'signe',
    run: async ({ page }, language) => {
      await tapAll(page, language, [
        { da: 'Ture', en: 'Rides' },
        { da: 'Ballonrejsen', en: /balloon/i },
        { da: 'Åbningstider', en: 'Opening hours' },
      ]);
      const day = page.getByText({ da: 'Søndag', en: 'Sunday' }[language]).last();
      await day.scrollIntoViewIfNeeded();
      assert.match(await day.locator('..').innerText(), /\d\d\.\d\d ?- ?\d\d\.\d\d/);
    },
  },
];

const phones: Pick<OpenOptions, 'language' | 'width' | 'height'>[] = [
  { language: 'da', width: 390, height: 844 },
  { language: 'en', width: 320, height: 568 },
];

for (const phone of phones) {
  for (const { name, member, run } of tasks) {
    const { language = 'da', width } = phone;
    appTest(`a visitor ${name} (${language}, ${width} points wide)`, async ({ open }) => {
      const app = await open({
        ...phone,
        time,
        stored: { ...loggedInAs(member), ...knownMember },
      });
      await shown(app.page);
      await run(app, language);
      assert.deepEqual(app.errors, []);
    });
  }
}

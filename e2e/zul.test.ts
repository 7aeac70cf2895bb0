import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { version } from '../package.json';

import { appTest, eventually } from './appTest';
import { button, countRequests, openLink, sees, takesTouches } from './onPage';
import { loggedInAs, type OpenOptions } from './openApp';
import { readCodes } from './readCodes';
import { swipe, tapRepeatedly } from './tapping';

const benefit = (name: string) => `/?link=${encodeURIComponent(`app:702|benefit-${name}`)}`;

/** Has seen the introduction and has already been asked for a review. */
const member = {
  ...loggedInAs('viggo'),
  zulOnboardingShown: true,
  lastReviewEntry: {
    lastReviewDate: Date.now(),
    lastAppVersionAtReview: version,
    currentExtensionDate: null,
  },
};

const asMember = (path = '/?link=app:701'): Partial<OpenOptions> => ({ path, stored: member });

const title = (page: Page, name: string | RegExp) => page.getByRole('heading', { name }).last();

const isGone = (page: Page, text: string | RegExp) =>
  eventually(async () =>
    assert.equal(await page.getByText(text).filter({ visible: true }).count(), 0),
  );

/** Drags the knob to the end of its track, as the staff do. */
const swipeAsStaff = (page: Page) => swipe(button(page, 'Indløs fordel'), 300);

appTest('a member finds a benefit, activates it once and shows it offline', async ({ open }) => {
  const app = await open(asMember());
  const { page, park, calls, errors } = app;
  await title(page, 'Dine fordele').waitFor({ timeout: 40_000 });
  await sees(page, 'Varm kakao');
  await page.getByRole('checkbox', { name: 'KØB' }).click();
  await isGone(page, '20 % PÅ FISKEKAJEN');
  await page.getByRole('checkbox', { name: 'KØB' }).click();
  await button(page, /20 % PÅ FISKEKAJEN/).click();

  park.moods.add({ path: 'ActivateBenefit', refuse: 'Fiskekajen er lukket i dag.', times: 1 });
  await button(page, 'BRUG FORDEL').click();
  await button(page, 'JA, BRUG FORDEL').click();
  await sees(page, 'Fiskekajen er lukket i dag.');
  await button(page, 'Ok').click();
  park.moods.add({ path: 'ActivateBenefit', delay: 1000 });
  await tapRepeatedly(page, 'JA, BRUG FORDEL', 4);

  await title(page, '20 % på Fiskekajen').waitFor();
  let code: string | undefined;
  await eventually(async () => {
    [code] = await readCodes(page, 'QRCode');
    assert.ok(code);
  });
  await sees(page, '45 dage tilbage');
  assert.equal(countRequests(app, 'ActivateBenefitByApiId'), 2);
  assert.ok((await calls()).some(({ name }) => name === 'brightness.raise'));
  assert.deepEqual(errors, []);

  park.moods.add({ path: '*', drop: true });
  await page.goto(new URL(benefit('fish'), page.url()).href);
  await title(page, '20 % på Fiskekajen').waitFor({ timeout: 40_000 });
  await eventually(async () => assert.deepEqual(await readCodes(page, 'QRCode'), [code]));
});

appTest('the staff mark a benefit as used, after a failed request', async ({ open }) => {
  const { page, park } = await open(asMember(benefit('front-of-the-queue')));
  const skip = page.getByRole('button', { name: 'SPRING KØEN OVER', exact: true });
  await skip.click({ timeout: 40_000 });
  await button(page, 'JA, BRUG FORDEL').click();
  await title(page, 'Vis personalet skærmen').waitFor();

  park.moods.add({ path: 'MarkAsUsed', drop: true, times: 1 });
  await swipeAsStaff(page);
  await button(page, 'Ok').click();
  await swipeAsStaff(page);
  await sees(page, 'God fornøjelse');
  await button(page, 'Ok').click();
  await sees(page, 'Du har brugt fordelen');
  assert.equal(await skip.count(), 0);
});

for (const way of ['logs out', 'is logged out by the server']) {
  appTest(`no data is left of a member who ${way}`, async ({ open }) => {
    const settings = { ZulEnabledLanguages: 'da,en' };
    const app = await open({ ...asMember(benefit('popcorn')), park: { settings } });
    const { page, park, readEntry } = app;
    await page.getByText('Fordelen er brugt').last().waitFor({ timeout: 40_000 });

    if (way === 'logs out') {
      await openLink(page, 'app:500');
      await button(page, /Dine oplysninger/).click();
      await button(page, 'LOG UD').click();
    } else {
      park.moods.add({ path: 'ActivateBenefit', status: 403 });
      await openLink(page, 'app:702|benefit-fish');
      await button(page, 'BRUG FORDEL').click();
      await button(page, 'JA, BRUG FORDEL').click();
      // The login opens above the benefit. The member's data stays until it is closed.
      await sees(page, 'Log ind');
      await page.goBack();
    }
    await eventually(async () => assert.equal(await readEntry('loginToken'), undefined));
    for (const language of ['da', 'en']) {
      await eventually(async () => assert.equal(await readEntry(`zulData_${language}`), undefined));
    }
    await page.goto(new URL(benefit('popcorn'), page.url()).href);
    await sees(page, 'Fordelen er til dig, der har Zul.');
    assert.deepEqual(await readCodes(page, 'QRCode'), []);
  });
}

appTest(
  'visitors without access see what is missing and a button that leads there',
  async ({ open }) => {
    const { page } = await open({ path: '/?link=app:701' });
    await button(page, 'LOG IND').click({ timeout: 40_000 });
    await button(page, 'Log ind med e-mail').waitFor();

    // The cards open even if the account tab showed the ride photos last.
    const other = await open({ path: '/?link=app:503', stored: loggedInAs('kaj') });
    // He first gets an offer for his next card.
    await button(other.page, 'Nej tak').click({ timeout: 40_000 });
    await button(other.page, 'Dine oplysninger, Kaj Toft').waitFor();
    await other.page.getByRole('tab', { name: 'Zul' }).click();
    await title(other.page, 'Få Zul med').waitFor();
    await button(other.page, 'SE DINE KORT').click();
    await sees(other.page, 'MINE KORT');

    const subscriber = await open({ path: '/?link=app:701', stored: loggedInAs('signe') });
    await button(subscriber.page, 'VÆLG NYHEDER').click({ timeout: 40_000 });
    const news = { name: 'Nyheder fra Velora' };
    await takesTouches(subscriber.page.getByRole('switch', news));
    await subscriber.page.getByRole('switch', news).click();
    await subscriber.page.getByRole('switch', { ...news, checked: true }).waitFor();
    await subscriber.page.getByRole('tab', { name: 'Zul' }).click();
    await title(subscriber.page, 'Velkommen til Zul').waitFor();

    const english = await open({ ...asMember(), language: 'en' });
    await title(english.page, 'Zul speaks Danish').waitFor({ timeout: 40_000 });
    await button(english.page, 'CHANGE LANGUAGE').click();
    await english.page.getByRole('radio', { name: 'Dansk' }).click();
    await title(english.page, 'Dine fordele').waitFor();
  },
);

appTest(
  'a new member sees the introduction once, and can close the hint about the next level',
  async ({ open }) => {
    const smallPhone = { width: 320, height: 568 };
    const stored = loggedInAs('viggo');
    const { page } = await open({ ...smallPhone, path: '/?link=app:701', stored });
    for (const heading of ['Velkommen til Zul', 'Kom igen, og få mere', 'Nyt hver måned']) {
      await title(page, heading).waitFor({ timeout: 40_000 });
      await button(page, 'VIDERE').click();
    }
    await title(page, 'Dine fordele').waitFor();
    await sees(page, 'Kom på besøg, og lås op for 3 til.');
    await page.getByRole('status').getByRole('button').click();
    await isGone(page, 'Der venter mere på dig');
    await page.getByRole('tab', { name: 'MitVelora' }).click();
    await page.getByRole('tab', { name: 'Zul' }).click();
    await title(page, 'Dine fordele').waitFor();
    await isGone(page, 'Der venter mere på dig');

    await page.reload();
    await sees(page, 'Der venter mere på dig');
    await isGone(page, 'Nyt hver måned');
    const { x, width } = (await button(page, /20 % PÅ FISKEKAJEN/).boundingBox())!;
    assert.ok(x > 0 && x + width < smallPhone.width);
  },
);

appTest(
  'a link opens the campaigns, and the one in front opens when the visitor chooses it',
  async ({ open }) => {
    const { page, park } = await open(asMember('/?link=app:700'));
    await title(page, 'En gave til dig').waitFor({ timeout: 40_000 });
    await sees(page, 'En svanebåd for fire');
    await takesTouches(button(page, 'Vælg den her'));
    await page.mouse.move(195, 400);
    await page.mouse.wheel(300, 0);
    await eventually(async () => {
      const { x } = (await page.getByText('Kage til hele bordet').boundingBox())!;
      assert.ok(x > 50 && x < 250);
    });
    await button(page, 'Vælg den her').click();
    await title(page, 'Kage til alle').waitFor();
    const viggo = park.accounts.find('viggo@velora.test')!.profile.Id;
    const { ActivatedBenefits } = park.loyalty.read(viggo, { language: 'da', now: Date.now() });
    assert.deepEqual(
      ActivatedBenefits?.map((benefit) => benefit?.ApiId),
      ['benefit-cake'],
    );
  },
);

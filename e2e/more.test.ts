import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, sees } from './onPage';
import { noAnswers, questionsAnswered, type OpenedApp } from './openApp';

const openMore = (page: Page) => page.getByRole('tab').last().click({ timeout: 40_000 });

const firstArguments = async ({ calls }: OpenedApp, name: string) =>
  (await calls()).filter((call) => call.name === name).map(({ args }) => args[0]);

appTest(
  'another language changes texts and data at once, also after a reload',
  async ({ open }) => {
    const { page, errors, readEntry } = await open();
    await openMore(page);
    await sees(page, 'PRAKTISK INFORMATION');
    await button(page, 'Sprog').click();
    assert.ok(await page.getByRole('radio', { name: 'Dansk' }).isChecked());
    await page.getByRole('radio', { name: 'English' }).click();
    await sees(page, 'PRACTICAL INFORMATION');
    await page.getByRole('tab', { name: 'More' }).click({ trial: true });
    // The language is stored when its data has arrived.
    await eventually(async () => assert.equal(await readEntry('Language'), 'en'));

    await page.reload();
    await openMore(page);
    await sees(page, 'PRACTICAL INFORMATION');
    assert.deepEqual(errors, []);
  },
);

appTest('services that the visitor does not allow stay off', async ({ open }) => {
  const app = await open({ stored: { ...questionsAnswered, ...noAnswers } });
  const { page } = app;
  await button(page, 'Vælg selv').click({ timeout: 40_000 });
  await page.getByRole('switch', { name: 'Statistik' }).click();
  await button(page, 'Gem mine valg').click();
  await eventually(async () =>
    assert.equal((await firstArguments(app, 'trackingPermission.ask')).length, 1),
  );

  await page.reload();
  await openMore(page);
  assert.deepEqual(await firstArguments(app, 'firebase.allowAnalytics'), [true]);
  assert.deepEqual(await firstArguments(app, 'facebook.allow'), []);
  await button(page, 'Cookies og samtykke').click();
  assert.ok(await page.getByRole('switch', { name: 'Statistik' }).isChecked());
});

appTest('the visitor allows push messages, and a tap on one opens the app', async ({ open }) => {
  const { page, park } = await open({
    stored: { ...questionsAnswered, browserAllowsPush: undefined },
  });
  await openMore(page);
  await button(page, 'Beskeder på telefonen').click();
  await button(page, /^Tillad$/).click();
  await sees(page, 'Beskeder er slået til');
  await eventually(() => assert.deepEqual(park.phones.pushTokens, ['browser']));

  await page.evaluate(`veloraPush.tap({ uri: 'app:210' })`);
  await button(page, 'Accepter vilkår').waitFor();
});

appTest('a complaint can be sent again after a failed request', async ({ open }) => {
  const refusal = { path: 'AddAppReview', drop: true, times: 1 };
  const { page, park } = await open({ park: { moods: [refusal] } });
  await openMore(page);
  await button(page, 'Developer settings').click();
  await page.getByPlaceholder('scene key').fill('REVIEW_POP_UP_SCENE');
  await button(page, 'Navigate to scene key').click();

  await button(page, /^nej$/i).click();
  const field = page.getByRole('textbox', { name: 'Skriv til os her' });
  await field.fill('Kortet er svært at læse i solen.');
  await button(page, /^send$/i).click();
  await button(page, /^ok$/i).click();
  await button(page, /^send$/i).click();
  await field.waitFor({ state: 'detached' });
  assert.deepEqual(park.phones.complaints, ['Kortet er svært at læse i solen.']);
});

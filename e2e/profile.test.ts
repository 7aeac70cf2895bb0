import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, countRequests, field, followMail, sees } from './onPage';
import { loggedInAs, type OpenOptions } from './openApp';
import { tapRepeatedly } from './tapping';

const as = (name: string): Partial<OpenOptions> => ({
  path: '/?link=app:500',
  stored: loggedInAs(name),
});

const openDetails = (page: Page) => button(page, /Dine oplysninger/).click({ timeout: 40_000 });

/** Opens the form of a row, fills its fields and saves it. */
async function edit(page: Page, row: string, values: Record<string, string>) {
  await button(page, row).click();
  for (const [label, value] of Object.entries(values)) await field(page, label).fill(value);
  await button(page, 'Gem').click();
}

for (const timeZone of ['Pacific/Honolulu', 'Pacific/Kiritimati']) {
  appTest(`a birthday is the same day in ${timeZone}`, async ({ open }) => {
    const { page, park } = await open({ ...as('anna'), timeZone });
    const kept = () =>
      park.accounts.find('anna@velora.test')?.profile.PrimaryContact?.BirthDateValuesValues;
    await openDetails(page);
    await sees(page, '1. MARTS 1988');
    await edit(page, 'Fødselsdag', {});
    await eventually(() => assert.equal(countRequests({ park }, 'EditProfileDetails'), 1));
    assert.deepEqual(kept(), { Year: 1988, Month: 3, Day: 1 });
    await edit(page, 'Fødselsdag', { Fødselsdag: '1990-12-31' });
    await sees(page, '31. DECEMBER 1990');
    assert.deepEqual(kept(), { Year: 1990, Month: 12, Day: 31 });
  });
}

appTest(
  'a member changes every detail, and the new email address is used after its confirmation',
  async ({ open }) => {
    const app = await open(as('anna'));
    const { page, errors } = app;
    await openDetails(page);
    await edit(page, 'Navn', { Fornavn: ' Annika ' });
    await sees(page, 'ANNIKA LUND');
    await edit(page, 'Telefon', { Telefon: '+46 70 123 45 67' });
    await sees(page, '+46 70 123 45 67');

    await button(page, 'Adresse').click();
    await field(page, 'Etage eller c/o').fill('');
    await button(page, /^Land/).click();
    await page.getByRole('radio', { name: 'Sverige' }).click();
    await button(page, 'Gem').click();
    await sees(page, 'SVERIGE');
    await sees(page, /^4700 NÆSTVED$/);

    await edit(page, 'Adgangskode', { Adgangskode: 'lanterne1', 'Ny adgangskode': 'karrusel2' });
    await edit(page, 'E-mail', { 'E-mail': 'annika@velora.test' });
    await button(page, 'Ok').click();
    await sees(page, 'ANNA@VELORA.TEST');
    await followMail(app);
    await sees(page, 'Din e-mail er ændret');
    await button(page, 'Ok').click();
    await page.getByRole('tab', { name: 'MitVelora' }).click();
    await openDetails(page);
    await sees(page, 'ANNIKA@VELORA.TEST');
    assert.deepEqual(errors, []);
  },
);

appTest('a failed form keeps its texts, and several taps send it once', async ({ open }) => {
  const app = await open(as('anna'));
  const { page, park } = app;
  await openDetails(page);
  park.moods.add({ path: 'EditProfileDetails', drop: true, times: 1 });
  await edit(page, 'Navn', { Fornavn: 'Annika', Efternavn: 'Lund-Holm' });
  await button(page, 'Ok').click();
  assert.equal(await field(page, 'Efternavn').inputValue(), 'Lund-Holm');

  park.moods.add({ path: 'EditProfileDetails', delay: 1500 });
  await tapRepeatedly(page, 'Gem', 5);
  await sees(page, 'ANNIKA LUND-HOLM');
  assert.equal(countRequests(app, 'EditProfileDetails'), 2);
});

appTest(
  'consents: the warning comes first, and a refusal puts the switch back',
  async ({ open }) => {
    const app = await open(as('viggo'));
    const { page, park } = app;
    const consent = (name: string) => page.getByRole('switch', { name });
    const isOn = (name: string, checked: boolean) =>
      page.getByRole('switch', { name, checked }).waitFor();
    await openDetails(page);
    await button(page, 'Samtykker').click();

    await consent('Nyheder fra Velora').click();
    await sees(page, 'Det gælder også børneklubben');
    await button(page, 'Behold det hele').click();
    await isOn('Nyheder fra Velora', true);
    assert.equal(countRequests(app, 'ChangePermission'), 0);
    await consent('Nyheder fra Velora').click();
    await button(page, 'Sig nej alligevel').click();
    await isOn('Nyheder fra Velora', false);

    park.moods.add({ path: 'ChangePermission', refuse: 'Prøv igen i morgen.', times: 1 });
    await consent('Service om dit årskort').click();
    await sees(page, 'Prøv igen i morgen.');
    await button(page, 'Ok').click();
    await isOn('Service om dit årskort', true);

    await button(page, 'Træk samtykke tilbage').click();
    await button(page, 'Ja, afmeld').click();
    await button(page, 'Træk samtykke tilbage').waitFor({ state: 'detached' });

    await button(page, 'Sig nej til alt').click();
    await button(page, 'Sig nej til alt').click();
    await isOn('Service om dit årskort', false);
    assert.equal(await page.getByRole('switch', { checked: true }).count(), 0);
  },
);

appTest('a member deletes the account, after a first refusal by the server', async ({ open }) => {
  const app = await open(as('anna'));
  const { page, park } = app;
  await openDetails(page);
  await button(page, 'Slet konto').click();
  await sees(page, 'Vil du slette din konto?');
  await button(page, 'Slet konto').click();
  park.moods.add({ path: 'DeleteProfileRequest', refuse: 'Du har et kort, der løber.', times: 1 });
  await button(page, 'Ja, slet konto').click();
  await sees(page, 'Du har et kort, der løber.');
  await button(page, 'Ok').click();
  await button(page, 'Ja, slet konto').click();
  await sees(page, 'Farvel for nu');

  // The phone's back button does not show the account again.
  await page.goBack();
  await sees(page, 'Velkommen til');
  assert.equal(park.accounts.find('anna@velora.test'), undefined);
  assert.equal(await app.readEntry('loginToken'), undefined);
});

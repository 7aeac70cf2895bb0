import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { button, countRequests, sees } from './onPage';
import { loggedInAs, type OpenedApp } from './openApp';
import { tap } from './tapping';

const asked = { purchasePermissionShown: true };

/** The bank's payment page inside the app. */
const bank = ({ page }: OpenedApp) => page.frameLocator('iframe');

appTest('two season cards are bought once on an unstable connection', async ({ open }) => {
  const app = await open({
    path: '/?link=app:600',
    stored: { ...loggedInAs('anna'), ...asked },
    park: { moods: [{ path: 'UpdateMembershipBasket', lose: true, times: 1 }] },
  });
  const { page, park } = app;
  // The home tab, which loads first, has a tile with the same text.
  await page.getByText('Billetter og årskort').waitFor({ timeout: 40_000 });
  await button(page, /Kom igen i morgen/i).click();
  await page.getByText('Sølvkort').click();
  await sees(page, 'Hvornår skal kortet begynde?');
  assert.equal(await button(page, 'Køb Sølvkort').count(), 0);
  await button(page, 'VÆLG DATO').click();
  await page.getByRole('radio').nth(1).click();
  await button(page, 'Køb Sølvkort').click();
  await button(page, '+ Sølvkort').click();
  await sees(page, '130 KR.');
  await button(page, 'TIL KURVEN').click();
  await sees(page, '2 X SØLVKORT');
  await sees(page, '130 kr. om måneden');
  await page.getByRole('checkbox').click();
  await button(page, 'GÅ TIL BETALING').click();
  await button(page, 'Nyt betalingskort').click();
  park.moods.add({ path: 'PlaceOrderApp', lose: true, times: 1 });
  await bank(app)
    .getByRole('button', { name: /^Betal/ })
    .click();
  await eventually(() => assert.deepEqual(park.orders.charges(), [130]));
  await eventually(() => {
    const passes = park.accounts.find('anna@velora.test')?.profile.AddedPasses;
    assert.equal(passes?.length, 2);
  });
  await page.getByText('TIL KURVEN').waitFor({ state: 'detached' });
});

appTest('a late second tap does not choose a card while the cards load', async ({ open }) => {
  const { page, context } = await open({ path: '/?link=app:600' });
  await page.getByText('Billetter og årskort').waitFor({ timeout: 40_000 });
  await context.route(/BuyVeloraCardScene/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    await route.continue();
  });
  await page.reload();
  await sees(page, 'Billetter og årskort');
  await tap(page, 'Kom igen i morgen');
  // The page taps by itself as soon as the cards are there.
  await page.waitForFunction(() => {
    const titles = Array.from(document.querySelectorAll<HTMLElement>('[role=heading]'));
    const title = titles.find(({ innerText }) => innerText === 'Juniorkort');
    if (!title) return false;
    const { x, y } = title.getBoundingClientRect();
    (document.elementFromPoint(x + 9, y + 9) as HTMLElement).click();
    return true;
  });
  await page.waitForTimeout(1000);
  await button(page, 'Guldkort').click({ trial: true });
});

appTest('a subscription gets another payment card, is cancelled and resumed', async ({ open }) => {
  const app = await open({ path: '/?link=app:502', stored: loggedInAs('signe') });
  const { page } = app;
  await page
    .getByRole('button', { name: /Signe Dam/ })
    .first()
    .click({ timeout: 40_000 });
  await page.getByText('ABONNEMENTER').click();
  await button(page, /^Ret abonnement/).click();
  await sees(page, '**** 4321');
  await button(page, 'SKIFT BETALING').click();
  await button(page, 'Mastercard **** 5588').click();
  await button(page, 'Træk og brug kortet').press('Enter');
  await sees(page, 'Betalingen er skiftet');
  assert.equal(countRequests(app, 'AddPaymentToMembership'), 1);

  await button(page, 'GÅ TIL MITVELORA').click();
  await page
    .getByRole('button', { name: /Signe Dam/ })
    .first()
    .click();
  await page.getByText('ABONNEMENTER').click();
  await button(page, /^Ret abonnement/).click();
  await sees(page, '**** 5588');
  await button(page, 'OPSIG ABONNEMENT').click();
  const cancel = button(page, 'OPSIG ABONNEMENT').last();
  assert.ok(await cancel.isDisabled());
  await page.getByRole('radio', { name: 'Det er for dyrt' }).click();
  await cancel.click();
  await button(page, 'FORTRYD OPSIGELSE').click();
  await button(page, /^Ret abonnement/).click();
  await sees(page, 'SKIFT BETALING');
});

import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { button, countRequests, sees, takesTouches } from './onPage';
import { loggedInAs } from './openApp';
import { readCodes } from './readCodes';
import { swipe } from './tapping';

const stored = loggedInAs('signe');

appTest('a gate can read a ticket when there is no connection', async ({ open }) => {
  const { page, park, calls, errors } = await open({ path: '/?link=app:508', stored });
  const ticket = button(page, 'Dagsbillet, barn');
  await ticket.waitFor({ timeout: 40_000 });
  await eventually(() => {
    const codes = park.log.filter(({ path }) => path.startsWith('/media/barcodes/3007'));
    assert.equal(new Set(codes.map(({ path }) => path)).size, 10);
  });
  park.moods.add({ path: '*', drop: true });
  // A phone has cached them now. This browser has no cache while requests are intercepted.
  park.moods.add({ path: '/media/barcodes/', delay: 1 });
  await ticket.click();
  await eventually(async () =>
    assert.deepEqual(await readCodes(page, 'Code128'), ['300700001338']),
  );
  assert.ok((await calls()).some(({ name }) => name === 'brightness.raise'));
  assert.deepEqual(errors, []);
});

appTest('a ticket for a ride without a scanner is used once, by a swipe', async ({ open }) => {
  const app = await open({ path: '/?link=app:509', stored });
  const { page } = app;
  const openTicket = async () => {
    const ticket = button(page, /^Enkelttur: Svanebådene.* 2226$/);
    await ticket.focus({ timeout: 40_000 });
    await ticket.press('Enter');
  };
  await openTicket();
  // Until the page has moved in, a click would scroll to where the button is now.
  await takesTouches(button(page, 'Brug billet'));
  await button(page, 'Brug billet').click();
  await sees(page, 'Står du ved forlystelsen?');
  // The panel has the focus, and the button behind it is out of reach.
  await eventually(async () => {
    const focused = await page.evaluate('document.activeElement.ariaLabel');
    assert.equal(focused, 'Står du ved forlystelsen?');
  });
  assert.equal(await page.getByRole('button', { name: 'Brug billet' }).count(), 1);
  // "Back" only closes the panel.
  await page.goBack();
  await button(page, 'Ikke endnu').waitFor({ state: 'detached' });
  await button(page, 'Brug billet').click();
  await button(page, 'Ikke endnu').waitFor();
  await swipe(button(page, 'Brug billet'), 150);
  await page.waitForTimeout(500);
  assert.equal(countRequests(app, 'MarkRideticketUsed'), 0);
  await swipe(button(page, 'Brug billet'), 290);
  await sees(page, /^BRUGT DEN/);
  assert.equal(countRequests(app, 'MarkRideticketUsed'), 1);

  await page.reload();
  await openTicket();
  await sees(page, 'BILLETTEN ER BRUGT');
});

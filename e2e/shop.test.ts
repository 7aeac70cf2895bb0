import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { button, countRequests, sees } from './onPage';
import type { OpenedApp } from './openApp';
import { tapRepeatedly } from './tapping';

const time = new Date('2027-06-12T12:00+02:00');
const shop = { path: '/?link=app:600', time };

/** Opens the page of a ticket and chooses a day of next month. */
async function chooseDay({ page }: OpenedApp) {
  await page.getByText('ENTRÉ').click({ timeout: 40_000 });
  await page.getByText('Dagsbillet', { exact: true }).click();
  await button(page, 'Vælg dato').click();
  await button(page, 'JULI →').click();
  await page.getByText('Lørdag den 3. juli 2027').click();
  await sees(page, '3. JUL. 2027');
}

appTest('tickets for a day next month are added to the basket', async ({ open }) => {
  const app = await open(shop);
  const { page, errors } = app;
  await sees(page, 'BILLETTER');
  await sees(page, '160 KR.');
  await chooseDay(app);

  await button(page, 'Køb Dagsbillet, voksen').click();
  await button(page, '+ Dagsbillet, voksen').click();
  await button(page, 'Køb Dagsbillet, barn').click();
  await sees(page, '400 KR.');
  const before = countRequests(app, 'modifybasket');
  await button(page, '+ Dagsbillet, voksen').click();
  await button(page, '+ Dagsbillet, barn').click();
  await sees(page, '640 KR.');
  assert.equal(countRequests(app, 'modifybasket'), before + 1);

  await button(page, 'TIL KURVEN').click();
  await sees(page, '3 X DAGSBILLET, VOKSEN');
  assert.equal(await page.getByText('Gælder 3. jul. 2027').count(), 2);
  const accept = button(page, 'GÅ TIL BETALING');
  assert.ok(await accept.isDisabled());
  await page.getByRole('checkbox').click();
  assert.ok(await accept.isEnabled());

  await button(page, 'Ret').click();
  app.park.moods.add({ path: 'ModifyBasket', delay: 1000 });
  await button(page, '− Dagsbillet, barn').click();
  await button(page, '− Dagsbillet, barn').click();
  assert.ok(await accept.isDisabled());
  await page.getByText('Dagsbillet, barn').last().waitFor({ state: 'detached' });
  await sees(page, '480 KR.');
  assert.deepEqual(errors, []);

  await page.reload();
  await sees(page, 'BILLETTER');
  assert.equal(await page.getByText('480 KR.').count(), 0);
});

appTest('several taps on a bad connection buy once, and an error is shown', async ({ open }) => {
  const app = await open({
    ...shop,
    park: { moods: [{ path: 'modifybasket', drop: true, times: 1 }] },
  });
  const { page, park } = app;
  await chooseDay(app);
  await button(page, 'Køb Dagsbillet, voksen').click();
  await sees(page, 'Du er vist offline');
  await button(page, 'Ok').click();

  park.moods.add({ path: 'modifybasket', delay: 2000 });
  await tapRepeatedly(page, 'Køb Dagsbillet, voksen', 4);
  await sees(page, '160 KR.');
  await button(page, 'TIL KURVEN').waitFor();
  await eventually(() =>
    assert.deepEqual(
      park.baskets.all().map(({ lines }) => lines.map(({ quantity }) => quantity)),
      [[1]],
    ),
  );
});

appTest('on a small phone, the basket over the shop covers no buy button', async ({ open }) => {
  const app = await open({ ...shop, width: 320, height: 568 });
  await chooseDay(app);
  await button(app.page, 'Køb Dagsbillet, voksen').click();
  await eventually(async () => {
    const buy = await button(app.page, 'Køb Dagsbillet, barn').boundingBox();
    const basket = await button(app.page, 'TIL KURVEN').boundingBox();
    assert.ok(buy && basket && buy.y + buy.height < basket.y);
  });
});

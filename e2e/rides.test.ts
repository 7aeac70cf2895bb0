import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { button, sees, takesTouches } from './onPage';

/** A Friday when the park is open. */
const time = new Date('2027-06-11T14:00+02:00');

appTest('a ride opens from the list and shows its pictures and opening hours', async ({ open }) => {
  const { page, errors } = await open({
    path: '/?link=app:203',
    time,
    // The park's clock counts, not the phone's.
    timeZone: 'America/New_York',
  });
  await sees(page, 'BALLONREJSEN');
  await sees(page, 'Lukket lige nu');
  await page.getByRole('checkbox', { name: 'FOR BØRN' }).click();
  await page.getByText('DRAGESKIBET').waitFor({ state: 'detached' });

  await page.getByTestId('Månekarrusellen').click();
  await takesTouches(page.getByText('Tredive håndskårne heste og én meget stædig and.'));
  // The picture is at the top, behind the scrolling content.
  await page.touchscreen.tap(195, 120);
  const picture = page.getByRole('button', { name: '1/2' });
  await picture.click();
  await picture.waitFor({ state: 'detached' });

  await button(page, 'Åbningstider').click();
  const days = page.getByText(/^(Man|Tirs|Ons|Tors|Fre|Lør|Søn)dag$/);
  await eventually(async () => assert.equal((await days.allInnerTexts())[0], 'Fredag'));
  assert.deepEqual(errors, []);
});

import assert from 'node:assert/strict';

import { contentId } from '../park-server/content/contentId';
import type { RideWire } from '../src/features/park/places/placeWire';

import { appTest, eventually } from './appTest';
import { button, openLink, sees, shown, takesTouches } from './onPage';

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

appTest('long opening hours do not make their label smaller on a small phone', async ({ open }) => {
  const { page, park, wait } = await open({ width: 320, height: 568, time });
  const { Data = [] } = park.lists.read('da', ['rides'])['rides'] as { Data?: RideWire[] };
  const Time = 'Kun i weekender fra kl. 12.00, og kun når vejret er godt';
  const withLongHours = Data.map((ride) => ({
    ...ride,
    OpeningHoursPeriods: ride.OpeningHoursPeriods?.map((period) => ({
      ...period,
      OpeningHourList: period?.OpeningHourList?.map((hours) => ({ ...hours, Time })),
    })),
  }));
  park.lists.replace('rides', withLongHours);
  // The app may have stored the rides already, and asks for new ones after some time.
  await wait(3_600_000);
  await page.reload();
  await shown(page);
  await openLink(page, `app:3|${contentId('comet')}`);
  await sees(page, Time);
  const sizeOf = (label: string) =>
    page
      .getByText(label, { exact: true })
      .last()
      .evaluate((text) => getComputedStyle(text).fontSize);
  assert.equal(await sizeOf('Åbningstider'), await sizeOf('Højde'));
});

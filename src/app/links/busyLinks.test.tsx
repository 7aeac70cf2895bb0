import { holdClock } from '@/app/testClock';
import { openAs } from '@/app/testNavigation';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { linkRequest } from '@/navigation/links/linkActions';
import { pageTypes } from '@/navigation/scenes/pageTypes';
import type { DataName } from '@/server/cache/dataNames';

import { specialPageTypes } from './specialLinkActions';

holdClock();

const types = new Set([
  ...Object.values(pageTypes).map(({ typeId }) => typeId),
  ...Object.keys(specialPageTypes).map(Number),
]);

/** The lists with the records that these page types show. */
const lists: Partial<Record<number, DataName>> = {
  0: 'events',
  1: 'locations',
  2: 'food',
  3: 'rides',
  6: 'locations',
  8: 'frontpageCampaign',
  10: 'events',
  11: 'events',
  599: 'shopMenuConcepts',
  801: 'rides',
};

test.each([
  ['a guest', undefined],
  ['a plain member', 'anna'],
  ['a member of the loyalty programme', 'viggo'],
])('no kind of link leaves the app busy for %s', async (_, member) => {
  const app = await openAs(member);
  const firstIdOf = (list: DataName) => {
    const [first] = app.park.lists.read('da', [list])[list]?.Data as { Id: string }[];
    return first?.Id ?? '';
  };
  const isBusy = () => spinnerSelector.spinners(app.store.getState()).length > 0;
  const busy: string[] = [];
  for (const type of types) {
    const list = lists[type];
    for (const id of ['unknown', list ? firstIdOf(list) : 'benefit-fish']) {
      await app.send(linkRequest(type, id));
      await app.advance();
      if (isBusy()) busy.push(`app:${type}|${id}`);
    }
  }
  expect(busy).toEqual([]);
});

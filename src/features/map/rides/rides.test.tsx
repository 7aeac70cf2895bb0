import { fireEvent, within } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { setOpeningHours } from '@/features/park/openingHours/openingHoursSlice';
import { recordedCalls } from '@/platform/recordedCalls';

import { contentId } from '../../../../park-server/content/contentId';

import { RideDetailsScene } from './RideDetailsScene';
import { RideListScene } from './RideListScene';

/** A Friday, several hours before the haunted inn opens. */
const now = () => new Date('2027-06-11T12:00').getTime();

holdClock({ now: now(), doNotFake: ['setImmediate'] });

async function openPark() {
  const app = createTestApp({ park: { now } });
  await app.loadData();
  return app;
}

test('the list shows prices and closed rides, and can be filtered by type', async () => {
  const app = await openPark();
  const screen = app.render(<RideListScene />);
  const cards = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect(cards().slice(0, 2)).toEqual(['BALLONREJSEN45 kr.', 'BLÆKSPRUTTENS DANS45 kr.']);

  fireEvent.click(screen.getByRole('checkbox', { name: 'DE VILDE' }));
  expect(cards()[0]).toBe('DRAGESKIBET60 kr.');
  expect(cards()).toHaveLength(5);

  fireEvent.click(screen.getByRole('checkbox', { name: 'DE VILDE' }));
  app.store.dispatch(setOpeningHours([]));
  await app.advance(100);
  expect(cards()[0]).toBe('BALLONREJSEN45 kr.Parken er lukket');
});

test.each([
  ['night-falcon', 'APP_SHOP_UPSELL_SCENE', 0],
  ['moon-carousel', 'RIDE_BUY_TICKET_SCENE', 1],
])('buying a ticket for %s opens %s', async (name, scene, addedToCart) => {
  const app = await openPark();
  const id = contentId(name);
  const screen = app.render(
    <RideDetailsScene route={{ key: '1', name: 'RIDE_DETAILS_SCENE', params: { id } }} />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'KØB BILLET' }));
  await app.advance(100);
  expect(app.opened.map((opened) => opened.name)).toEqual([scene]);
  const sales = recordedCalls.filter((call) => JSON.stringify(call).includes('add_to_cart'));
  expect(sales).toHaveLength(addedToCart);

  const hours = screen.getByRole('button', { name: /Åbningstider/ });
  fireEvent.click(hours);
  const week = within(hours.parentElement!).getByText('Fredag').parentElement;
  expect(week?.textContent).toBe('Fredag10.00-22.30');
});

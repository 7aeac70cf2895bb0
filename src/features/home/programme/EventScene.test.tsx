import { fireEvent, screen } from '@testing-library/react';
import { act } from 'react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { assembleEvents } from '@/features/park/programme/assembleEvents';
import { setEvents } from '@/features/park/programme/eventSlice';

import { EventScene } from './EventScene';

const inPark = { Id: '{P}', Name: 'Plænen', LocationLatitude: '55.2', LocationLongitude: '11.7' };
const fireworks = { PageTitle: 'Fyrværkeri', Location: [inPark], EventPrice1Url: 'velora.test' };
const endsOn = (day: number) => `/Date(${Date.UTC(2026, 5, day, 20)})/`;
const events = assembleEvents(
  {
    LastUpdatedUtc: '',
    Data: [
      { ...fireworks, Id: '{A}', EventPeriodStopDate: endsOn(13) },
      { ...fireworks, Id: '{Yesterday}', EventPeriodStopDate: endsOn(12) },
    ],
  },
  [],
);

holdClock({ now: Date.parse('2026-06-13T15:00+02:00') });

const open = (id: string) => {
  const app = createTestApp();
  app.store.dispatch(setEvents(events));
  app.render(<EventScene route={{ key: '1', name: 'EVENT_SCENE_NEW', params: { id } }} />);
  return app;
};

test('the map opens with the event’s id, whichever id the link had', async () => {
  const app = open(String(events[0]?.key));
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'VIS PÅ KORT' })));
  expect(app.opened).toEqual([
    { name: 'MAP_SCENE', params: { noTopBar: true, id: '{A}', category: 'SERVICE' }, pop: true },
  ]);
});

test('a removed event shows an empty page', () => {
  open('{B}');
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test.each([
  ['{A}', 1],
  ['{Yesterday}', 0],
])('the event %s has %d buttons to buy a ticket', (id, count) => {
  open(id);
  expect(screen.queryAllByRole('button', { name: 'KØB BILLET' })).toHaveLength(count);
});

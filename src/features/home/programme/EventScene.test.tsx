import { fireEvent, screen } from '@testing-library/react';
import { act } from 'react';

import { createTestApp } from '@/app/testApp';
import { assembleEvents } from '@/features/park/programme/assembleEvents';
import { setEvents } from '@/features/park/programme/eventSlice';

import { EventScene } from './EventScene';

const inPark = { Id: '{P}', Name: 'Plænen', LocationLatitude: '55.2', LocationLongitude: '11.7' };
const [event] = assembleEvents(
  { LastUpdatedUtc: '', Data: [{ Id: '{A}', PageTitle: 'Fyrværkeri', Location: [inPark] }] },
  [],
);

const open = (id: string) => {
  const app = createTestApp();
  app.store.dispatch(setEvents(event ? [event] : []));
  app.render(<EventScene route={{ key: '1', name: 'EVENT_SCENE_NEW', params: { id } }} />);
  return app;
};

test('the map opens with the event’s id, whichever id the link had', async () => {
  const app = open(String(event?.key));
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'VIS PÅ KORT' })));
  expect(app.opened).toEqual([
    { name: 'MAP_SCENE', params: { noTopBar: true, id: '{A}', category: 'SERVICE' }, pop: true },
  ]);
});

test('a removed event shows an empty page', () => {
  open('{B}');
  expect(screen.queryAllByRole('button')).toEqual([]);
});

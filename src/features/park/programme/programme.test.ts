import { holdClock } from '@/app/testClock';

import { assembleEvents, type EventRecord } from './assembleEvents';
import { getEventDataFromId } from './findEvent';
import { getTodaysProgramme } from './getTodaysProgramme';
import { getAllEventsCollapsed } from './groupEvents';

/** "13T20:30" is a time in June on the park's clock. */
const at = (time: string) => Date.parse(`2026-06-${time}:00+02:00`);
const clock = new Intl.DateTimeFormat('sv', {
  timeZone: 'Europe/Copenhagen',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
});
const read = (time = 0) => clock.format(time).replace(' ', 'T');

type Programme = Record<string, string[]>;

/** The shows of each event, such as "13T20:00 - 13T22:00". */
const assemble = (programme: Programme, stored: EventRecord[] = []) =>
  assembleEvents(
    {
      LastUpdatedUtc: '',
      Data: Object.entries(programme).map(([Id, shows]) => ({
        Id,
        PageTitle: Id,
        ShowTimes: shows.map((show) => {
          const [from = '', to = ''] = show.split(' - ');
          const [EventTimeStart, EventTimeEnd] = [`/Date(${at(from)})/`, `/Date(${at(to)})/`];
          return { EventTimeStart, EventTimeEnd };
        }),
      })),
    },
    stored,
  );

holdClock({ now: at('13T15:00') });

test.each([
  ['13T10:00 - 15T18:00', ['13T10:00 - 14T00:00', '14T10:00 - 15T00:00', '15T10:00 - 15T18:00']],
  ['13T10:00 - 15T09:00', ['13T10:00 - 14T00:00', '14T10:00 - 15T09:00']],
  ['13T20:00 - 14T20:00', ['13T20:00 - 14T00:00', '14T20:00 - 14T20:00']],
  ['13T22:00 - 14T21:59', ['13T22:00 - 14T21:59']],
  // As the park's editors enter shows that end after midnight, or whose end they do not know.
  ['13T23:30 - 13T00:45', ['13T23:30 - 14T00:45']],
  ['13T20:00 - 13T20:00', ['13T20:00 - 13T21:00']],
  ['13T20:00', ['13T20:00 - 13T21:00']],
])('a show from %s is split into %j', (show, pieces) => {
  const [{ showTimes } = { showTimes: [] }] = assemble({ a: [show] });
  expect(showTimes.map((piece) => `${read(piece.startTime)} - ${read(piece.endTime)}`)).toEqual(
    pieces,
  );
});

test('an event of one day stays one show on the day with 25 hours', () => {
  const [EventTimeStart, EventTimeEnd] = ['00:00+02:00', '23:59+01:00'].map(
    (time) => `/Date(${Date.parse(`2026-10-25T${time}`)})/`,
  );
  const events = assembleEvents(
    { Data: [{ Id: 'a', PageTitle: 'A', ShowTimes: [{ EventTimeStart, EventTimeEnd }] }] },
    [],
  );
  expect(events[0]?.showTimes).toHaveLength(1);
});

test.each([
  ['today', at('13T10:00')],
  ['many years ago', Date.UTC(1990, 0, 1)],
])('an exhibition without an end that began %s is shown, and costs no time', (_, from) => {
  const [EventTimeStart, EventTimeEnd] = [from, Date.UTC(9999, 11, 31)].map((t) => `/Date(${t})/`);
  const events = assembleEvents(
    { Data: [{ Id: 'a', PageTitle: 'A', ShowTimes: [{ EventTimeStart, EventTimeEnd }] }] },
    [],
  );
  expect(getTodaysProgramme(getAllEventsCollapsed(events), Date.now())).toHaveLength(1);
  expect(events[0]?.showTimes.length).toBeLessThan(200);
});

test('a refresh keeps the ids of shows whose times have not changed', () => {
  const before = assemble({ a: ['13T10:00 - 15T18:00', '16T20:00 - 16T21:00'] });
  const after = assemble({ a: ['16T20:15 - 16T21:00', '13T10:00 - 15T18:00'] }, before);
  const [old = [], fresh = []] = [before, after].map(([event]) =>
    event?.showTimes.map(({ id }) => id),
  );
  expect(fresh.slice(1)).toEqual(old.slice(0, 3));
  expect(old).not.toContain(fresh[0]);
});

test.each([
  ['13T15:00', ['lanterns 10:00', 'concert 18:00', 'parade 20:00', 'night 23:30']],
  ['13T20:30', ['lanterns 10:00', 'concert 18:00', 'night 23:30']],
  ['13T23:00', ['night 23:30']],
  ['14T00:30', []],
])('at %s the remaining shows of the day are %j', (now, shows) => {
  const programme = getAllEventsCollapsed(
    assemble({
      parade: ['13T20:00 - 13T20:30', '13T14:00 - 13T14:30'],
      night: ['13T23:30 - 14T00:45', '12T23:30 - 13T00:45'],
      concert: ['13T18:00 - 13T23:00', '15T18:00 - 15T23:00'],
      lanterns: ['12T10:00 - 13T22:00'],
    }),
  );
  const shown = getTodaysProgramme(programme, at(now)).map(
    ({ id, showTimes }) => `${id} ${read(showTimes[0]?.startTime).slice(3)}`,
  );
  expect(shown).toEqual(shows);
});

test('a link finds an event by its id, its key or one of its shows', () => {
  const events = assemble({
    '{A}': ['13T10:00 - 13T11:00', '13T20:00 - 13T21:00', '13T18:00 - 13T19:00'],
    '{B}': ['12T10:00 - 12T11:00', '11T10:00 - 11T11:00'],
  });
  const [a, b] = events;
  const find = (id: unknown) => {
    const found = getEventDataFromId(events, String(id));
    return found && [found.event.id, found.showTimeId];
  };
  const next = a?.showTimes[2]?.id;
  expect(find('{A}')).toEqual(['{A}', next]);
  expect(find(a?.key)).toEqual(['{A}', next]);
  expect(find(a?.showTimes[0]?.id)).toEqual(['{A}', a?.showTimes[0]?.id]);
  expect(find('{B}')).toEqual(['{B}', b?.showTimes[0]?.id]);
  expect([find('{C}'), find('')]).toEqual([null, null]);
});

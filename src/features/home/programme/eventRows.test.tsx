import type { ReactElement } from 'react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { assembleEvents, type EventRecord } from '@/features/park/programme/assembleEvents';
import type { EventWire } from '@/features/park/programme/eventWire';

import { EventPriceRow } from './EventPriceRow';
import { ShowTimesInfoRow } from './ShowTimesInfoRow';

const server = (time: string) => `/Date(${Date.parse(`2026-${time}+02:00`)})/`;

holdClock({ now: Date.parse('2026-06-13T15:00+02:00') });

const prices = { da: '{placeholder.price} kr.', en: 'DKK {placeholder.price}' };

function read(
  language: 'da' | 'en',
  wire: Partial<EventWire>,
  toRow: (event: EventRecord) => ReactElement,
) {
  const [event] = assembleEvents({ LastUpdatedUtc: '', Data: [{ Id: '{A}', ...wire }] }, []);
  if (!event) throw new Error('There is no event');
  const labels = { BasketPriceLabel: prices[language] };
  const { container } = createTestApp({ language, labels }).render(toRow(event));
  return container.textContent;
}

const shows = (...times: string[]): Partial<EventWire> => ({
  ShowTimes: times.map((time) => ({ EventTimeStart: server(time), EventTimeEnd: server(time) })),
});
const period = (from: string, to: string): Partial<EventWire> => ({
  EventPeriodStartDate: server(`${from}T10:00`),
  EventPeriodStopDate: server(`${to}T18:00`),
});
const noEnd = `/Date(${Date.UTC(9999, 11, 31)})/`;
const today = shows('06-13T19:00', '06-13T21:30', '06-14T19:00');
const places = { Location: [{ Id: '1', Name: 'Plænen' }] };

const weekly = { ...shows('06-13T22:15', '06-20T22:15'), ...period('05-01', '09-30') };

test.each([
  [
    'today and tomorrow',
    'da',
    { ...today, ...places },
    '13. jun. 2026Kl. 19:00, 21:30 · Plænen\nNæste gang 14. jun. kl. 19:00',
  ],
  [
    'today and then once a week',
    'en',
    weekly,
    '13 Jun 202610:15 PM\nNext on 20 Jun at 10:15 PM\nUntil 30 Sep 2026',
  ],
  ['until the end of its period', 'da', period('05-01', '09-30'), '13. jun. - 30. sep. 2026'],
  ['from the start of its period', 'da', period('07-01', '09-30'), '1. jul. - 30. sep. 2026'],
  ['no longer', 'da', period('05-01', '06-12'), ''],
  ['on one day', 'da', period('07-01', '07-01'), '1. jul. 2026'],
  [
    'on one evening',
    'da',
    { ...period('07-01', '07-01'), ...shows('07-01T19:30'), ...places },
    '1. jul. 2026Kl. 19:30 · Plænen',
  ],
  [
    'again on another day, after the last show of today',
    'da',
    {
      ...period('06-01', '07-02'),
      ...shows('07-02T19:30', '06-13T14:00', '07-01T20:00'),
      ...places,
    },
    '13. jun. - 2. jul. 2026Næste gang 1. jul. kl. 20:00 · Plænen',
  ],
  [
    'for the first time next month',
    'en',
    { ...period('07-01', '07-02'), ...shows('07-01T19:30', '07-02T19:30') },
    '1 Jul - 2 Jul 2026First on 1 Jul at 7:30 PM',
  ],
  ['no more after this afternoon', 'da', shows('06-13T14:00'), '13. jun. 2026Kl. 14:00'],
  ['from now on', 'da', { ...period('05-01', '07-01'), EventPeriodStopDate: noEnd }, ''],
  [
    'from a day on',
    'en',
    { ...period('07-01', '07-01'), EventPeriodStopDate: noEnd },
    'From 1 Jul 2026',
  ],
] as const)('an event is on %s (%s)', (_, language, wire, text) => {
  expect(read(language, wire, (event) => <ShowTimesInfoRow event={event} />)).toBe(text);
});

test('after midnight, the page of a show still says when it began', () => {
  jest.setSystemTime(Date.parse('2026-06-14T00:30+02:00'));
  const ShowTimes = [13, 20].map((day) => ({
    EventTimeStart: server(`06-${day}T23:30`),
    EventTimeEnd: server(`06-${day + 1}T00:45`),
  }));
  expect(read('da', { ShowTimes }, (event) => <ShowTimesInfoRow event={event} />)).toBe(
    '13. jun. 2026Kl. 23:30\nNæste gang 20. jun. kl. 23:30',
  );
});

test.each([
  ['da', '150', '150', '', '150 kr.'],
  ['da', '0', '200,5', 'Børn går gratis ind', '200,50 kr.Børn går gratis ind'],
  ['en', '100', '250', '', 'DKK 100 - DKK 250'],
  ['da', '0', 'x', 'Gratis', 'Gratis'],
  ['da', '0', '0', '', ''],
] as const)('a price in %s from %s to %s with %j is %j', (language, from, to, comment, text) => {
  const wire = {
    EventPrice1Lowest: from,
    EventPrice1Highest: to,
    EventPrice1Comment: comment,
  };
  expect(read(language, wire, (event) => <EventPriceRow event={event} />)).toBe(text);
});

import { execFileSync } from 'node:child_process';

import {
  formatAMPM,
  getFullLocalizedDate,
  getTimeZoneFormattedDate,
  toMediumDate,
  toPeriod,
} from '@/core/language/dateTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';

import {
  createDateObjectWithoutTime,
  ensureIsDateObjectWithoutTime,
  getUTCDateFromDateObjectWithoutTime,
} from './calendarDays';
import { dateAdd, getMinDate, isTimeSince, parseDate } from './dates';
import { danishTimeAsUtc, utcAsDanishTime, wallTime } from './parkTime';

const iso = (date: Date | null) => date?.toISOString();
const setLanguage = (language: string) => persistentStorage.language.set(language, true);

test.each([
  ['/Date(1766426400000)/', 1766426400000],
  ['/Date(1766426400000+0100)/', 1766426400000],
  ['1766426400000', 1766426400000],
  ['/Date(-3600000)/', -3600000],
  ['/Date()/', undefined],
  ['/Date(-62135596800000)/', undefined],
  [1766426400000, undefined],
  [null, undefined],
])('the server’s date %s is %s', (text, time) => {
  expect(parseDate(text)?.getTime()).toBe(time);
});

test.each([
  ['as 24', '02/07/2026, 24:30:00'],
  ['in twelve hours', '02/07/2026, 12:30:00 am'],
])('half past midnight is on the right day on a phone that writes it %s', (_, written) => {
  const format = { format: () => written } as Partial<Intl.DateTimeFormat>;
  const made = jest.spyOn(Intl, 'DateTimeFormat').mockReturnValue(format as Intl.DateTimeFormat);
  // Formatters are cached by zone, so each case uses another name for the zone.
  const wall = wallTime(new Date('2026-07-01T22:30:00Z'), written);
  made.mockRestore();
  expect(iso(wall)).toBe('2026-07-02T00:30:00.000Z');
});

describe('days begin at midnight in the park, whatever time zone the phone is set to', () => {
  const cases = [
    ['summer evening in UTC, the next day in the park', '2026-07-01T23:30:00Z'],
    ['before the clocks go forward', '2026-03-28T23:30:00Z'],
    ['after the clocks went forward', '2026-03-29T12:00:00Z'],
    ['before the clocks go back', '2026-10-24T22:30:00Z'],
    ['after the clocks went back', '2026-10-25T22:30:00Z'],
  ] as const;
  const expected = [
    ['2026-07-01T22:00:00.000Z', '2026-07-02T22:00:00.000Z'],
    ['2026-03-28T23:00:00.000Z', '2026-03-29T22:00:00.000Z'],
    ['2026-03-28T23:00:00.000Z', '2026-03-29T22:00:00.000Z'],
    ['2026-10-24T22:00:00.000Z', '2026-10-25T23:00:00.000Z'],
    ['2026-10-24T22:00:00.000Z', '2026-10-25T23:00:00.000Z'],
  ];

  // The time zone of a process cannot change, so each zone gets a new process.
  const onPhoneIn = (zone: string) => {
    const script = `
      const { startOfDay, startOfNextDay } = require('${__dirname}/dates.ts');
      const days = ${JSON.stringify(cases)}.map(([, at]) => new Date(at));
      console.log(JSON.stringify(days.map((day) => [startOfDay(day), startOfNextDay(day)])));`;
    const answer = execFileSync(process.execPath, ['--require', 'tsx/cjs', '--eval', script], {
      env: { ...process.env, TZ: zone },
    });
    return JSON.parse(String(answer)) as string[][];
  };

  test.each(['Europe/Copenhagen', 'America/Los_Angeles', 'Pacific/Auckland'])('%s', (zone) => {
    const days = onPhoneIn(zone).map((day, index) => [cases[index]?.[0], ...day]);
    expect(days).toEqual(expected.map((day, index) => [cases[index]?.[0], ...day]));
  });
});

test('adding a day keeps the time of day when the clocks change; adding 24 hours does not', () => {
  const beforeSummerTime = new Date('2026-03-28T09:00:00Z');
  expect(iso(dateAdd(beforeSummerTime, 'day', 1))).toBe('2026-03-29T08:00:00.000Z');
  expect(iso(dateAdd(beforeSummerTime, 'hour', 24))).toBe('2026-03-29T09:00:00.000Z');
  expect(dateAdd(beforeSummerTime, 'fortnight', 1)).toBeNull();
});

test('without a date every period has passed; with an invalid date none has', () => {
  const month = { type: 'month', quantity: 1 } as const;
  expect(isTimeSince(month, null)).toBe(true);
  expect(isTimeSince(month, Date.now())).toBe(false);
  expect(isTimeSince(month, new Date(NaN))).toBe(false);
  expect(getMinDate([null, 5, undefined, 3])).toBe(3);
});

test('the park’s clock changes at 1:00 UTC, in both directions', () => {
  const changes = ['2027-03-28T01:00Z', '2027-10-31T01:00Z'].map(Date.parse);
  const around = changes.flatMap((change) => [new Date(change - 1), new Date(change)]);
  expect(around.map((date) => iso(danishTimeAsUtc(date))?.slice(0, 16))).toEqual([
    '2027-03-28T01:59',
    '2027-03-28T03:00',
    '2027-10-31T02:59',
    '2027-10-31T02:00',
  ]);
});

test('a time of day in the park is converted to UTC, in summer, in winter and before the clock changes', () => {
  expect(iso(utcAsDanishTime(new Date('2027-03-28T01:30:00Z')))).toBe('2027-03-28T00:30:00.000Z');
  expect(iso(utcAsDanishTime(new Date('2027-10-31T01:30:00Z')))).toBe('2027-10-30T23:30:00.000Z');
  expect(iso(utcAsDanishTime(new Date('2026-07-01T05:00:00Z')))).toBe('2026-07-01T03:00:00.000Z');
  expect(iso(utcAsDanishTime(new Date('2026-12-22T05:00:00Z')))).toBe('2026-12-22T04:00:00.000Z');
});

test.each([
  ['midnight UTC', '/Date(631152000000)/', { year: 1990, month: 1, date: 1 }],
  ['midnight in the park', '/Date(631148400000)/', { year: 1990, month: 1, date: 1 }],
  ['a number', 631152000000, { year: 1990, month: 1, date: 1 }],
  ['the server’s record', { Year: 1990, Month: 1, Day: 1 }, { year: 1990, month: 1, date: 1 }],
  ['a day', { year: 1990, month: 1, date: 1 }, { year: 1990, month: 1, date: 1 }],
  ['an empty record', {}, null],
  ['no text of a date', 'x', null],
])('a birthday from %s', (_, value, day) => {
  expect(ensureIsDateObjectWithoutTime(value)).toEqual(day);
  expect(iso(getUTCDateFromDateObjectWithoutTime(value))).toBe(
    day ? '1990-01-01T00:00:00.000Z' : undefined,
  );
});

test('a year below 10 gives no day', () => {
  expect(createDateObjectWithoutTime(9, 5, 1)).toBeNull();
  expect(createDateObjectWithoutTime(undefined, 5)).toEqual({ year: 1900, month: 5, date: 1 });
});

test('dates and times are shown in the park’s time zone, in both languages', () => {
  const pastMidnight = new Date('2026-05-01T22:05:00Z');
  const read = () => [
    formatAMPM(pastMidnight),
    getFullLocalizedDate(pastMidnight),
    toMediumDate(pastMidnight),
    getTimeZoneFormattedDate(pastMidnight, 'Europe/Copenhagen', '[Gyldig den] D. MMM YYYY, HH:mm'),
  ];
  setLanguage('da');
  expect(read()).toEqual([
    '00:05',
    'Lørdag den 2. maj 2026',
    '2. maj 2026',
    'Gyldig den 2. maj 2026, 00:05',
  ]);
  setLanguage('en');
  expect(read()).toEqual([
    '12:05 am',
    'Saturday, 2 May 2026',
    'May 2nd, 2026',
    'Gyldig den 2. May 2026, 00:05',
  ]);
});

test.each([
  ['2026-05-24', '2026-05-24', '24. maj 2026', '24 May 2026'],
  ['2026-06-16', '2026-06-20', '16. jun. - 20. jun. 2026', '16 Jun - 20 Jun 2026'],
  ['2026-05-30', '2026-09-01', '30. maj - 1. sep. 2026', '30 May - 1 Sep 2026'],
  ['2026-12-28', '2027-01-03', '28. dec. 2026 - 3. jan. 2027', '28 Dec 2026 - 3 Jan 2027'],
])('the period from %s to %s is "%s", or "%s" in English', (from, until, danish, english) => {
  const read = () => toPeriod(Date.parse(`${from}T21:00Z`), Date.parse(until));
  setLanguage('da');
  expect(read()).toBe(danish);
  setLanguage('en');
  expect(read()).toBe(english);
});

import { holdClock } from '@/app/testClock';

import { isUpsellRuleActive } from './isUpsellRuleActive';

const day = (date: string) => new Date(date).getTime();

/** An offer for one weekday in June, by default Friday. */
const offer = (time: string, weekDay = 5) =>
  ({
    periods: [
      {
        openingHoursValidFrom: day('2027-06-01T00:00'),
        openingHoursValidTo: day('2027-06-30T23:59'),
        openingHourList: [{ weekDay, time }],
      },
    ],
  }) as Parameters<typeof isUpsellRuleActive>[0];

holdClock();

test.each([
  ['2027-06-11T10:00', offer('10.00-22.00'), false],
  ['2027-06-11T10:01', offer('10.00-22.00'), true],
  ['2027-06-11T21:59', offer('10:00 - 22:00'), true],
  ['2027-06-11T22:00', offer('10:00 - 22:00'), false],
  ['2027-06-11T12:00', offer('10.00-22.00', 6), false],
  ['2027-07-02T12:00', offer('10.00-22.00'), false],
  ['2027-07-02T12:00', { periods: [] }, true],
])('at %s an offer %j holds: %s', (now, rule, holds) => {
  jest.setSystemTime(new Date(now));
  expect(isUpsellRuleActive(rule)).toBe(holds);
});

import { fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { InformationLine } from '@/features/map/sheet/InformationLine';
import { assembleOpeningHours } from '@/features/park/openingHours/assembleOpeningHours';
import { setOpeningHours } from '@/features/park/openingHours/openingHoursSlice';

import { RideOpeningTimes } from './RideOpeningTimes';

/** A Friday. */
holdClock({ now: Date.parse('2027-06-11T12:00+02:00') });

const days = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const daily = {
  OpeningHourList: days.map((Label, WeekDay) => ({ Label, WeekDay, Time: '10.00-22.30' })),
  OpeningHoursValidFrom: Date.parse('2027-06-01T00:00+02:00'),
  OpeningHoursValidTo: Date.parse('2027-07-01T00:00+02:00'),
  ShowOpeningHoursFrom: 0,
  ShowOpeningHoursTo: 0,
};

test.each([
  ['not sent its days', [], 23, '10.00 - 22.30', []],
  // The phone was offline since then.
  ['sent only days that are over', ['2027-06-09', '2027-06-10'], 23, '10.00 - 22.30', []],
  ['sent today', ['2027-06-11'], 23, '10.00 - 22.30', []],
  ['not sent today', ['2027-06-12', '2027-06-14'], 23, 'Lukket', ['Fri', 'Sun']],
  ['shortened today because of a storm', ['2027-06-11'], 14, '10.00 - 14.00', []],
])('when the park has %s, rides show the right hours', async (_, dates, until, today, closed) => {
  const app = createTestApp({ labels: { RideClosed: 'Lukket', RideOpeningTimes: 'Tider' } });
  const Data = dates.map((Date) => ({ Id: Date, Date, FromHour: 10, UntilHour: until }));
  app.store.dispatch(setOpeningHours(assembleOpeningHours({ Data, LastUpdatedUtc: '' })));
  const { container, getByRole, getAllByText, queryAllByText } = app.render(
    <>
      <InformationLine isRide periods={[daily]} />
      <InformationLine isOutsidePark periods={[daily]} />
      <RideOpeningTimes periods={[daily]} />
    </>,
  );
  expect(container.textContent).toContain(`${today}10.00 - 22.30Tider${today.replaceAll(' ', '')}`);
  fireEvent.click(getByRole('button'));
  expect(getAllByText(/^(Sun|Mon|Tue|Wed|Thu|Fri|Sat)$/)).toHaveLength(7);
  const closedDays = queryAllByText('Lukket').map((text) => text.previousSibling?.textContent);
  expect(closedDays.filter((day) => days.includes(day ?? ''))).toEqual(closed);
});

import { act } from '@testing-library/react';
import type { ReactElement } from 'react';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { HOUR } from '@/core/time/durations';
import type { OpeningHoursWire } from '@/features/home/frontPage/frontPageWire';
import { InformationLine } from '@/features/map/sheet/InformationLine';
import { assembleOpeningHours } from '@/features/park/openingHours/assembleOpeningHours';
import { setOpeningHours } from '@/features/park/openingHours/openingHoursSlice';
import { useRideHours } from '@/features/park/openingHours/useRideHours';
import type { Ride } from '@/features/park/places/assembleRides';
import { appStateService } from '@/platform/appStateService';

import { OpeningHours } from './OpeningHours';

const day = (date: string, hours: Partial<OpeningHoursWire> = {}): OpeningHoursWire => ({
  Id: `${date} ${JSON.stringify(hours)}`,
  Date: date,
  FromHour: 10,
  FromMinute: 0,
  UntilHour: 22,
  UntilMinute: 30,
  ...hours,
});

const labels = { AppOpenTodayTitle: 'Åbent', AppDateNextOpenTitle: 'Vi åbner igen' };

holdClock({ now: Date.parse('2026-06-13T23:30+02:00') });

test.each([
  ['open', 'da', [day('2026-06-13')], 'ÅBENT102230'],
  [
    'open with two entries',
    'da',
    [day('2026-06-13'), day('2026-06-13', { UntilHour: '24' })],
    'ÅBENT102430',
  ],
  ['open at night', 'da', [day('2026-06-13', { FromHour: 23 })], 'ÅBENT232230'],
  [
    'closed',
    'da',
    [day('2026-06-12'), day('2026-07-05'), day('2026-06-20')],
    'VI ÅBNER IGEN20. JUN.',
  ],
  ['closed', 'en', [day('2026-07-05')], 'VI ÅBNER IGEN5 JUL'],
  ['out of season', 'da', [day('2026-06-12')], ''],
  ['not known yet', 'da', [], ''],
] as const)('a day that is %s (%s)', (_, language, days, text) => {
  const app = createTestApp({ language, labels });
  app.store.dispatch(
    setOpeningHours(assembleOpeningHours({ Data: [...days], LastUpdatedUtc: '' })),
  );
  expect(app.render(<OpeningHours />).container.textContent).toBe(text);
});

test.each([
  ['stays open', (app: ReturnType<typeof createTestApp>) => app.advance(HOUR)],
  [
    'returns from the background',
    async () => {
      appStateService.handleAppStateChange('background');
      // Phones stop the timers of an app in the background.
      jest.setSystemTime(Date.now() + HOUR);
      await act(async () => appStateService.handleAppStateChange('active'));
    },
  ],
])('an app that %s shows the next day’s hours after midnight', async (_, pass) => {
  const app = createTestApp({ labels });
  const days = [day('2026-06-13'), day('2026-06-14', { UntilHour: 20 })];
  app.store.dispatch(setOpeningHours(assembleOpeningHours({ Data: days, LastUpdatedUtc: '' })));
  const { container } = app.render(<OpeningHours />);
  expect(container.textContent).toBe('ÅBENT102230');
  await pass(app);
  expect(container.textContent).toBe('ÅBENT102030');
});

const weekDays = ['søn', 'man', 'tir', 'ons', 'tor', 'fre', 'lør'];

/** Opening hours of a place, the same on every day until the end of a day. */
const daily = (times: string[], lastDay: string) => [
  {
    OpeningHourList: weekDays.flatMap((Label, WeekDay) =>
      times.map((Time) => ({ Label, WeekDay, Time })),
    ),
    OpeningHoursValidFrom: 0,
    OpeningHoursValidTo: Date.parse(`${lastDay}T23:59:59.999`),
    ShowOpeningHoursFrom: 0,
    ShowOpeningHoursTo: 0,
  },
];

const late = { FromHour: 10, UntilHour: 1, UntilMinute: 0 };
const saturday = day('2027-06-12', late);
const sunday = day('2027-06-13', { UntilHour: 22, UntilMinute: 0 });
const cleared = { FromHour: null, FromMinute: null, UntilHour: null, UntilMinute: null };
const zero = { FromHour: 0, FromMinute: 0, UntilHour: 0, UntilMinute: 0 };
const nextSeason = day('2028-05-12');

test.each<[string, string, OpeningHoursWire[], string[]]>([
  [
    'before midnight',
    '2027-06-12T23:59',
    [saturday, sunday],
    ['ÅBENT101', 'åben', 'åben', '12.00 - 1.00'],
  ],
  [
    'after midnight',
    '2027-06-13T00:01',
    [saturday, sunday],
    ['ÅBENT101', 'åben', 'åben', '12.00 - 1.00'],
  ],
  [
    'after midnight, before a closed day',
    '2027-06-13T00:01',
    [saturday, nextSeason],
    ['ÅBENT101', 'åben', 'åben', '12.00 - 1.00'],
  ],
  [
    'after the late closing',
    '2027-06-13T01:01',
    [saturday, sunday],
    ['ÅBENT1022', 'park lukket', 'park lukket', '12.00 - 1.00'],
  ],
  [
    'after the last night of the season',
    '2027-06-13T01:01',
    [saturday, nextSeason],
    ['VI ÅBNER IGEN12. MAJ', 'park lukket', 'park lukket', 'Lukket'],
  ],
  [
    'between lunch and dinner',
    '2027-06-13T16:00',
    [sunday],
    ['ÅBENT1022', 'åben', 'lukket', '12.00 - 1.00'],
  ],
  [
    'when a storm closes the park early',
    '2027-06-13T14:01',
    [day('2027-06-13', { UntilHour: 14, UntilMinute: 0 })],
    ['ÅBENT1014', 'park lukket', 'park lukket', '12.00 - 1.00'],
  ],
  [
    'shortly before a storm closes the park early',
    '2027-06-13T13:50',
    [day('2027-06-13', { UntilHour: 14, UntilMinute: 0 })],
    ['ÅBENT1014', 'lukket', 'lukket', '12.00 - 1.00'],
  ],
  [
    'when the hours of the day are cleared',
    '2027-06-13T14:00',
    [day('2027-06-13', cleared), nextSeason],
    ['VI ÅBNER IGEN12. MAJ', 'park lukket', 'park lukket', 'Lukket'],
  ],
  [
    'when the hours of the day are 0',
    '2027-06-13T14:00',
    [day('2027-06-13', zero), nextSeason],
    ['VI ÅBNER IGEN12. MAJ', 'park lukket', 'park lukket', 'Lukket'],
  ],
  [
    'in the night to summer time',
    '2027-03-28T00:30',
    [day('2027-03-27', late), day('2027-03-28')],
    ['ÅBENT101', 'åben', 'åben', '12.00 - 1.00'],
  ],
  [
    'in the night to winter time',
    '2027-10-31T00:30',
    [day('2027-10-30', late), day('2027-10-31')],
    ['ÅBENT101', 'åben', 'åben', '12.00 - 1.00'],
  ],
])('the front page, rides and places agree %s', (_, time, Data, expected) => {
  jest.setSystemTime(new Date(time));
  const texts = {
    RideClosed: 'Lukket',
    RideQueueListRideClosed: 'lukket',
    RideQueueListParkClosed: 'park lukket',
  };
  const app = createTestApp({ language: 'da', labels: { ...labels, ...texts } });
  app.store.dispatch(setOpeningHours(assembleOpeningHours({ Data, LastUpdatedUtc: '' })));
  const Closed = ({ hours }: { hours: string[] }) => {
    const getClosed = useRideHours();
    const closed = getClosed({ OpeningHoursPeriods: daily(hours, '2027-12-31') } as Ride);
    return closed ? texts[closed as keyof typeof texts] : 'åben';
  };
  const read = (element: ReactElement) => {
    const { container, unmount } = app.render(element);
    const text = container.textContent;
    unmount();
    return text;
  };
  expect([
    read(<OpeningHours />),
    read(<Closed hours={['10.00-04.00']} />),
    read(<Closed hours={['12.00-15.00', '17.30-01.00']} />),
    read(<InformationLine periods={daily(['12.00-01.00'], '2027-12-31')} />),
  ]).toEqual(expected);
});

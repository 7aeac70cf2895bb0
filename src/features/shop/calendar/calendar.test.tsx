import { fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { daysUntil } from '@/core/time/parkDay';
import type { ShopProduct } from '@/features/park/products/assembleProducts';

import { getProductCalendar } from './productCalendar';
import { SlideDatePickerScene } from './SlideDatePickerScene';

const at = (time: string) => Date.parse(time);
/** Days in the format of the catalogue. */
const [today, tomorrow, later] = ['2027-06-12', '2027-06-13', '2027-06-14'].map((day) =>
  at(`${day}T02:00+02:00`),
);

const product = (id: string, fields: Partial<ShopProduct> = {}): ShopProduct => ({
  id,
  specificDate: true,
  redeemableDates: [today!, tomorrow!, later!],
  cutOffDates: [],
  ...fields,
});

test.each([
  ['every day from today on', [product('A')], [today, tomorrow, later]],
  ['from the day after tomorrow on', [product('A', { startDayOffset: 2 })], [later]],
  [
    'a shared day once',
    [product('A', { startDayOffset: 2 }), product('B')],
    [today, tomorrow, later],
  ],
  [
    'a product without days first',
    [product('A'), product('B', { specificDate: false })],
    [undefined, today, tomorrow, later],
  ],
])('the calendar offers %s', (_, products, days) => {
  const calendar = getProductCalendar(products, [], [], at('2027-06-12T23:59+02:00'));
  expect(calendar.map(({ date }) => date)).toEqual(days);
  const last = calendar.at(-1);
  expect(last).toEqual({ date: later, productId: 'A', price: null });
});

test.each(['00:30', '12:00', '23:30'])('at %s, the day after tomorrow is in two days', (time) => {
  jest.useFakeTimers({ now: at(`2027-06-12T${time}+02:00`) });
  expect([daysUntil(today!), daysUntil(later!)]).toEqual([0, 2]);
  jest.useRealTimers();
});

test.each([
  ['da', 'JUNI 2030', 'JUNI 2031'],
  ['en', 'JUNE 2030', 'JUNE 2031'],
] as const)('in "%s" the same month of two years is two months', (language, month, next) => {
  const { render, store } = createTestApp({ language });
  const calendar = ['2030-06-30T02:00+02:00', '2031-06-01T02:00+02:00'].map((day) => ({
    date: at(day),
    productId: 'A',
    price: 100,
  }));
  const params = { calendar, theme: 'white', specificDate: true };
  render(<SlideDatePickerScene route={{ key: '1', name: 'SLIDE_DATE_PICKER_SCENE', params }} />);
  expect(screen.queryByText(month)).not.toBeNull();
  expect(screen.getAllByRole('radio')).toHaveLength(1);

  fireEvent.click(screen.getByLabelText(new RegExp(`^${next} →`, 'i')));
  expect(screen.queryByText(next)).not.toBeNull();
  fireEvent.click(screen.getByRole('radio'));
  expect(store.getState().basket.selectedCalendarItem).toEqual(calendar[1]);
});

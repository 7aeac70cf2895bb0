import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { DAY, MINUTE } from '@/core/time/durations';
import { productsSelector, setShopMenuProducts } from '@/features/park/products/productsSlice';
import { basketSelectors, setSelectedCalendarItem } from '@/features/shop/basket/basketSlice';
import { createTestShop } from '@/features/shop/testShop';
import { recordedCalls } from '@/platform/recordedCalls';

import { contentId } from '../../../../park-server/content/contentId';

import { ShopCategoryProductScene } from './ShopCategoryProductScene';

const { NoTicketsNow } = danishTexts;
const saturday = Date.parse('2027-06-12T02:00+02:00');
const sunday = Date.parse('2027-06-13T02:00+02:00');

async function openPage(
  category: string,
  now: string,
  tickets?: string,
  day: number | null = sunday,
) {
  jest.setSystemTime(Date.parse(now));
  const shop = await createTestShop();
  if (tickets) shop.buy(tickets, 2, day);
  await advanceClock(100);
  const params = { id: contentId(category), disableCalendarReset: false };
  const page = shop.render(
    <ShopCategoryProductScene route={{ key: '1', name: 'SHOP_CATEGORY_PRODUCT_SCENE', params }} />,
  );
  const choose = (date: number, product = 'day-adult') =>
    act(() => {
      const productId = contentId(product);
      shop.store.dispatch(setSelectedCalendarItem({ date, productId, price: 160 }));
    });
  return { ...shop, ...page, choose };
}

const buttons = () => screen.queryAllByRole('button', { name: /Køb Dagsbillet/ }).length;

holdClock();

test('tickets for a day are sold until the evening of that day', async () => {
  const { choose } = await openPage('day-ticket', '2027-06-12T21:01+02:00');
  expect(buttons()).toBe(0);
  choose(saturday);
  expect(buttons()).toBe(0);
  expect(screen.queryByText(/for sent/)).not.toBeNull();
  choose(sunday);
  expect(buttons()).toBe(2);
  expect(screen.queryByText(/for sent/)).toBeNull();
});

test('what else there is that day is offered on that day alone', async () => {
  const { choose } = await openPage('day-ticket', '2027-06-12T12:00+02:00');
  choose(saturday);
  expect(screen.queryByText('Se også Aftenbillet')).not.toBeNull();
  choose(sunday);
  expect(screen.queryByText('Se også Aftenbillet')).toBeNull();
});

test('the page starts with the day of the basket and forgets it when it is left', async () => {
  const page = await openPage('day-ticket', '2027-06-12T12:00+02:00', 'day-adult');
  expect(screen.queryByText('13. JUN. 2027')).not.toBeNull();
  page.unmount();
  expect(page.store.getState().basket.selectedCalendarItem).toBeUndefined();
});

test('a ticket in the basket for another kind of day does not change what is sold', async () => {
  const friday = saturday - DAY;
  const page = await openPage('family-ticket', '2027-06-10T12:00+02:00', 'family-weekday', friday);
  expect(screen.queryByText('11. JUN. 2027')).not.toBeNull();
  expect(screen.queryByText('449 KR.')).not.toBeNull();
  page.choose(saturday, 'family-weekend');
  fireEvent.click(screen.getByRole('button', { name: /^Køb Familiebillet, weekend/ }));
  await advanceClock(100);
  const lines = basketSelectors.orderLines(page.store.getState());
  expect(lines.map(({ productId }) => productId)).toEqual(
    ['family-weekday', 'family-weekend'].map(contentId),
  );
});

test('with a ticket for yesterday in the basket, the user first chooses a day', async () => {
  await openPage('day-ticket', '2027-06-14T12:00+02:00', 'day-adult');
  expect(buttons()).toBe(0);
  expect(screen.queryByText('VÆLG DATO')).not.toBeNull();
});

test('a page that stays open overnight no longer offers yesterday, even if it was chosen', async () => {
  const page = await openPage('day-ticket', '2027-06-12T23:58+02:00');
  const firstDay = () => {
    fireEvent.click(screen.getByText('VÆLG DATO'));
    const { calendar } = page.opened.at(-1)!.params as { calendar: { date: number }[] };
    return calendar[0]!.date;
  };
  expect(firstDay()).toBe(saturday);
  page.choose(saturday);
  await advanceClock(3 * MINUTE);
  expect(firstDay()).toBe(sunday);
  expect(screen.queryByText(/for sent/)).toBeNull();
});

test.each([
  ['its last day', '2027-06-12T12:00+02:00', [saturday], 'Lørdag den 12. juni 2027', 2],
  ['the evening of its last day', '2027-06-12T21:01+02:00', [saturday], NoTicketsNow, 0],
  ['no days', '2027-06-13T12:00+02:00', [saturday], NoTicketsNow, 0],
])('the page of a ticket with %s', async (_, now, redeemableDates, text, count) => {
  const { store } = await openPage('day-ticket', now);
  const products = productsSelector.allProducts(store.getState());
  act(
    () =>
      void store.dispatch(
        setShopMenuProducts(products.map((product) => ({ ...product, redeemableDates }))),
      ),
  );
  expect(screen.queryByText(text)).not.toBeNull();
  expect(buttons()).toBe(count);
  expect(screen.queryByText('VÆLG DATO')).toBeNull();
});

test('the kind of ticket that is already in the basket is chosen', async () => {
  await openPage('tour-pass', '2027-06-12T12:00+02:00', 'tour-pass-photo', null);
  expect(screen.getAllByRole('radio').map((kind) => kind.getAttribute('aria-checked'))).toEqual([
    'false',
    'true',
  ]);
});

test('the products on screen are reported once for each content', async () => {
  const { choose } = await openPage('day-ticket', '2027-06-12T12:00+02:00');
  const views = () =>
    recordedCalls
      .filter(({ name, args }) => name === 'firebase.logEvent' && args[0] === 'view_item')
      .map(
        ({ args }) => (args[1] as { items: { date_selected?: string }[] }).items[0]?.date_selected,
      );
  const before = views().length;
  choose(sunday);
  choose(sunday);
  expect(views().slice(before)).toEqual(['20270613']);
});

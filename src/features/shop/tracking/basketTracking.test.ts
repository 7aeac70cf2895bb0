import { advanceClock, holdClock } from '@/app/testClock';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { createBasketItem, type BasketActionType } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { createTestShop } from '@/features/shop/testShop';
import { recordedCalls } from '@/platform/recordedCalls';

import { trackViewCartRequest } from './trackingActions';

holdClock();

const reports = () =>
  recordedCalls.flatMap(({ name, args }) => {
    const [event, values] = args as [string, { quantity?: number; value?: number }];
    if (name === 'firebase.logEvent' && event === 'add_to_cart') return `sale of ${values.value}`;
    return /^sc(Add|Remove)$/.test(event) ? `${event} ${values.quantity}` : [];
  });

test('added and removed products are reported with the difference in quantity', async () => {
  const { store, buy } = await createTestShop();
  const change = async (type: BasketActionType, quantity: number) => {
    const [line] = basketSelectors.orderLines(store.getState());
    const basketItem = { ...createBasketItem(line!), quantity };
    store.dispatch(addToBasketActionQueueRequest({ type, basketItem }));
    await advanceClock(30);
  };
  buy('cocoa-and-waffle', 2);
  await advanceClock(30);
  await change('changequantity', 5);
  await change('changequantity', 1);
  await change('remove', 1);
  expect(reports()).toEqual([
    'sale of 130',
    'scAdd 2',
    'sale of 65',
    'scAdd 3',
    'scRemove 4',
    'scRemove 1',
  ]);
});

test.each(['MEMBERSHIP', 'SINGLE_RIDE'] as const)(
  'a basket with tickets is reported as such after a look at another purchase: %s',
  async (context) => {
    const { store, buy } = await createTestShop();
    buy('cocoa-and-waffle', 2);
    await advanceClock(30);
    store.dispatch(setPurchaseContext(context));
    store.dispatch(trackViewCartRequest(false, 'Button'));
    const report = { value: 130, items: [{ item_category: 'Other' }] };
    expect(recordedCalls.at(-1)?.args).toMatchObject(['view_cart', report]);
  },
);

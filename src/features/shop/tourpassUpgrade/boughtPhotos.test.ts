import { advanceClock, holdClock } from '@/app/testClock';
import { refreshRidePhotos } from '@/features/ridephotos/photos/refreshRidePhotos';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { createBasketItem, newBasketItem } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { buy, openShop, purchases, type ShopApp } from '@/features/shop/purchase/testPurchases';
import { navigationService } from '@/navigation/navigationService';

import { contentId } from '../../../../park-server/content/contentId';

import { addEntitlementToBasketRequest } from './tourpassUpgradeActions';

holdClock({ doNotFake: ['requestAnimationFrame'] });

const withNewPass = async ({ send }: ShopApp) => {
  const productId = contentId('tour-pass-photo');
  const basketItem = newBasketItem({ productId, quantity: 1 });
  await send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  navigationService.navigate('APP_SHOP_BASKET_SCENE');
};

test.each([
  ['for a tour pass', purchases['a better tour pass'].choose],
  ['with a new one', withNewPass],
])('ride photos bought %s are unlocked, also if the first request fails', async (_, choose) => {
  const app = await openShop();
  await app.logIn('signe');
  await app.run(refreshRidePhotos);
  const locked = () =>
    ridePhotosSelector
      .ridePhotos(app.store.getState())
      .flatMap(({ imageCode, downloadUrl }) => (downloadUrl ? [] : imageCode));
  expect(locked()).toEqual(['SIGNE-4', 'SIGNE-3']);

  await choose(app);
  app.park.moods.add({ path: 'GetRidePhotoData', drop: true, times: 1 });
  await buy(app, 'signe@velora.test', 'saved card');
  await advanceClock(5000);
  // The other one is from an earlier day.
  expect(locked()).toEqual(['SIGNE-3']);
  expect(app.alerts()).toEqual([]);
});

test('who has bought photos for two passes is not asked to choose one of them again', async () => {
  const app = await openShop();
  await app.logIn('signe');
  await purchases['a better tour pass'].choose(app);
  await app.send(addEntitlementToBasketRequest('400700008113', contentId('tour-pass-plus-photos')));
  // Somebody who comes back to the upgrades of the first pass chooses the same again.
  await purchases['a better tour pass'].choose(app);
  const lines = basketSelectors.orderLines(app.store.getState());
  expect(lines).toMatchObject([{ quantity: 1 }, { quantity: 1 }]);
  const [, second] = lines;
  const basketItem = { ...createBasketItem(second!), quantity: 2 };
  await app.send(addToBasketActionQueueRequest({ type: 'changequantity', basketItem }));
  await buy(app, 'signe@velora.test', 'saved card');
  await advanceClock(5000);
  expect(app.alerts()).toEqual([]);
  expect(app.park.orders.all()[0]?.basket.lines).toMatchObject([{ quantity: 1 }, { quantity: 2 }]);
});

test.each([
  ['the answer is lost', 0],
  ['the connection is lost', 1],
])(
  'photos for a tour pass are sold once, also if %s and the buyer tries again',
  async (_, times) => {
    const app = await openShop();
    await app.logIn('signe');
    await withNewPass(app);
    await advanceClock(1000);
    app.park.moods.add({ path: 'AddEntitlementToBasket', lose: true, times: 1 });
    if (times) app.park.moods.add({ path: 'GetBasketById', drop: true, times });
    await purchases['a better tour pass'].choose(app);
    await purchases['a better tour pass'].choose(app);
    await advanceClock(1000);
    const lines = basketSelectors.orderLines(app.store.getState());
    expect(lines).toMatchObject([{ quantity: 1 }, { quantity: 1 }]);
  },
);

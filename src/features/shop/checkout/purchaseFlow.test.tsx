import { fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, logInAs, openNavigation } from '@/app/testNavigation';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY } from '@/core/time/durations';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { newBasketItem } from '@/features/shop/basket/basketItem';
import { purchaseSelectors, setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { loseAddress } from '@/features/shop/purchase/testPurchases';
import { navigationService } from '@/navigation/navigationService';

import { contentId } from '../../../../park-server/content/contentId';
import type { Mood } from '../../../../park-server/moods';

import { BuyerNameForm } from './BuyerNameForm';
import { startPurchaseFlowRequest } from './purchaseFlowActions';

holdClock({ doNotFake: ['requestAnimationFrame'] });

type Case = { buyer?: string; day?: number; mood?: Mood; alert?: boolean; count?: number };

test.each<[string, Case, string]>([
  ['a visitor is asked to log in', {}, 'INTRO_ASK_MIT_VELORA_SCENE'],
  ['a member without a last name is asked for it', { buyer: 'oskar' }, 'PURCHASE_LAST_NAME_SCENE'],
  ['a member whom the park knows chooses how to pay', { buyer: 'viggo' }, 'APP_SHOP_PAYING_SCENE'],
  [
    'a ticket for yesterday is shown first',
    { buyer: 'viggo', day: -1 },
    'APP_SHOP_EXPIRED_ORDERLINE_SCENE',
  ],
  [
    'a buyer whom the server refuses stays at the basket',
    { buyer: 'viggo', mood: { path: 'PostDelivery', refuse: 'Nej' }, alert: true },
    'APP_SHOP_BASKET_SCENE',
  ],
  [
    'a buyer whose login has ended logs in again',
    { buyer: 'viggo', mood: { path: 'PostDelivery', status: 403 }, alert: true },
    'LOGIN_METHOD_SCENE',
  ],
  [
    'a member without an address cannot pay for tickets that come only by mail',
    { buyer: 'viggo', count: 11, alert: true },
    'APP_SHOP_BASKET_SCENE',
  ],
])('on the way from the basket %s', async (_, options, screen) => {
  const { buyer, day = 1, mood, alert = false, count = 1 } = options;
  const app = await openNavigation();
  const { send, store, park } = app;
  persistentStorage.purchasePermissionShown.set(true);
  if (buyer) await app.logIn(buyer);
  if (count > 1) await loseAddress(app, 'viggo');
  const basketItem = newBasketItem({
    productId: contentId('day-adult'),
    quantity: count,
    selectedDate: Date.now() + day * DAY,
  });
  await send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  await advanceClock(100);
  if (mood) park.moods.add(mood);
  navigationService.navigate('APP_SHOP_BASKET_SCENE');
  // An earlier purchase has left another context, which must not matter.
  await send(setPurchaseContext('UPGRADE_CARD'));
  await send(startPurchaseFlowRequest());
  await advanceClock(1000);
  expect(getScreen().name).toBe(screen);
  expect(app.alert() !== undefined).toBe(alert);
  expect(purchaseSelectors.purchaseContext(store.getState())).toBe(
    day < 0 ? 'UPGRADE_CARD' : 'REGULAR',
  );
});

test('after the login, the app is busy until the payment opens', async () => {
  const app = await openNavigation();
  persistentStorage.purchasePermissionShown.set(true);
  const basketItem = newBasketItem({ productId: contentId('tour-pass'), quantity: 1 });
  await app.send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  await advanceClock(100);
  navigationService.navigate('APP_SHOP_BASKET_SCENE');
  await app.send(startPurchaseFlowRequest());
  await advanceClock(1000);
  await app.send(startLoginRequest('PURCHASE'));
  app.park.moods.add({ path: 'PostDelivery', delay: 8000 });
  await app.send(logInAs('viggo'));
  const see = () => [getScreen().name, spinnerSelector.spinners(app.store.getState()).length > 0];
  await advanceClock(5000);
  expect(see()).toEqual(['APP_SHOP_BASKET_SCENE', true]);
  await advanceClock(5000);
  expect(see()).toEqual(['APP_SHOP_PAYING_SCENE', false]);
});

test('a buyer cannot go on without a name while the name field is missing', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'GetData', drop: true }] } });
  const onAnswer = jest.fn();
  const { container } = app.render(
    <BuyerNameForm field="FirstName" titleId="Cancel" startValue={null} onAnswer={onAnswer} />,
  );
  fireEvent.click(container.querySelector('[tabindex="-1"]')!);
  await advanceClock();
  expect(onAnswer).not.toHaveBeenCalled();
});

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { logOutRequest } from '@/features/account/login/loginActions';
import { setProfile } from '@/features/member/mitVeloraSlice';
import { rideBasketSelectors, setRideBasket } from '@/features/shop/basket/basketSlice';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { contentId } from '../../../../park-server/content/contentId';

import { createRideTicketBasketForCheckout } from './rideBasketActions';

holdClock();

test('tickets for a ride are paid from their own basket; a failure leaves the old one', async () => {
  const { store, park, alert, opened, render, logIn } = createTestApp({
    park: { moods: [{ path: 'CreateRideTicketBasket', drop: true }] },
  });
  render();
  await logIn('signe');
  const buy = async () => {
    store.dispatch(createRideTicketBasketForCheckout(contentId('ticket-swan-boats'), 2));
    await advanceClock(1000);
  };
  const basket = () => rideBasketSelectors.basket(store.getState());
  store.dispatch(setRideBasket({ id: 'filled' }));
  await buy();
  expect([basket().id, alert()]).toEqual(['filled', danishTexts.GeneralNoInternetDescription]);

  park.moods.clear();
  await buy();
  expect(basket()).toMatchObject({ totalWithDiscount: 100, orderLines: [{ quantity: 2 }] });
  expect(purchaseSelectors.purchaseContext(store.getState())).toBe('SINGLE_RIDE');
  expect(purchaseSelectors.creditCards(store.getState()).map(({ maskedPan }) => maskedPan)).toEqual(
    ['**** 4321', '**** 5588'],
  );
  expect(opened.map(({ name }) => name)).toEqual(['APP_SHOP_PAYING_SCENE']);

  park.moods.add({ path: 'CreateRideTicketBasket', late: 2000, times: 1 });
  const buying = buy();
  store.dispatch(logOutRequest());
  await buying;
  await advanceClock(5000);
  expect(purchaseSelectors.creditCards(store.getState())).toEqual([]);

  const { id } = basket();
  store.dispatch(setProfile(null));
  await buy();
  expect(basket().id).toBe(id);
});

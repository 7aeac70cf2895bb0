import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { Profile } from '@/features/member/profile/assembleProfile';
import { recordedCalls } from '@/platform/recordedCalls';

import type { TrackedPurchase } from './commerceTexts';
import { trackScreen } from './facebookServices';
import { trackZulBenefitAction } from './shopEvents';
import { trackingServices as tracking } from './trackingServices';

const environment = 'development';

beforeEach(() => void createTestApp({ language: 'en' }));

/** The arguments of all calls since the last time. */
const sent = () => recordedCalls.splice(0).map(({ args }) => args);

const order: TrackedPurchase = {
  total: 250,
  items: [
    { productId: '1', title: 'Entrance, adult', quantity: 2, price: 100 },
    { productId: '2', title: 'Tour pass', price: 50 },
  ],
  currency: 'DKK',
  category: 'Entre og varira',
  paymentMethod: 'CreditCard',
};
const seasonCard: TrackedPurchase = {
  total: 99,
  items: [{ productId: '3', title: 'Season card', quantity: 1, price: 99 }],
  currency: 'DKK',
  category: 'Revurozava',
  paymentMethod: 'MobilePaySubscription',
  subscriptionType: 'Monthly',
  subscriptionStartDate: 'TODAY',
};

test('only allowed parameters are sent, as texts, with the language, the build and the user', () => {
  tracking.trackScene('RIDE', { id: '7', email: 'a@b.dk', appLanguage: 'fr' });
  tracking.trackDownloadRidePhoto();
  persistentStorage.profile.set({ profileId: 'p1' } as Profile);
  tracking.trackFilterShowResults('RIDES', ['Wild', 'Wet'], true, '');
  expect(sent()).toEqual([
    ['RIDE', { id: '7', appLanguage: 'en', environment }],
    ['download ride photo', { environment }],
    [
      'filter',
      {
        pageName: 'RIDES',
        filterLabels: 'Wild;Wet',
        inVelora: 'true',
        appLanguage: 'en',
        userID: 'p1',
        environment,
      },
    ],
  ]);
});

test.each([
  [
    'of two tickets',
    order,
    'Entre og varira;Entrance adult;2;200,Entre og varira;Tour pass;1;50;event21=Entre og varira;eVar5=CreditCard',
  ],
  [
    'of a season card',
    seasonCard,
    'Revurozava;Season card;1;99;event21=Revurozava;eVar5=MobilePaySubscription|evar11=Monthly|evar12=TODAY',
  ],
  [
    'of nothing',
    { ...order, items: [], category: '', paymentMethod: '' },
    ';event21=Entre og varira',
  ],
  [
    'without a way of payment',
    { ...seasonCard, paymentMethod: '' },
    'Revurozava;Season card;1;99;event21=Revurozava;evar11=Monthly|evar12=TODAY',
  ],
])('an order %s is sent in the form of the park’s reports', (_, purchase, products) => {
  tracking.trackPurchase(purchase);
  expect(sent()).toEqual([
    [
      'purchase',
      expect.objectContaining({ '&&products': products, 'm.purchase': '1', total: purchase.total }),
    ],
  ]);
});

test('a basket change sends the changed quantity and its price', () => {
  const product = { productId: '1', title: 'Day ticket, adult', price: 150 };
  tracking.trackAddToBasket({ product, quantity: 2, isMembership: false });
  expect(sent()).toEqual([
    [
      'scAdd',
      expect.objectContaining({
        '&&products': 'Entre og varira;Day ticket adult;2;300',
        'm.scAdd': '1',
        productPrice: 150,
      }),
    ],
  ]);
});

test('an opened push message is sent to all four reports', () => {
  tracking.trackPush({ deliveryId: 'd', broadlogId: 'b', action: '1' });
  const rest = { appLanguage: 'en', environment };
  expect(sent()).toEqual([
    ['tracking', { deliveryId: 'd', broadlogId: 'b', action: '1', ...rest }],
    [{ deliveryId: 'd', broadlogId: 'b', action: '1' }],
    [
      'push_tracking',
      { pushBroadlogId: 'b', pushDeliveryId: 'd', pushAction: '1', action: '1', ...rest },
    ],
    ['click', { logId: 'b', deliverId: 'd', pushEvent: '1', ...rest }],
  ]);
});

test('Facebook gets screen names only with the visitor’s consent', () => {
  trackScreen('Rides');
  persistentStorage.isFacebookSDKConsentEnabled.set(true);
  trackScreen('Food');
  trackScreen('');
  expect(sent()).toEqual([['Food']]);
});

test('a press on a benefit has a name that depends on the kind of benefit', () => {
  trackZulBenefitAction({ title: 'Is', type: 'fulgo' }, 'Open');
  trackZulBenefitAction({ title: 'Is', type: 'personal' }, 'vaelg');
  expect(sent()).toEqual([
    ['click', { Zulfulgo: 'zulfulgo_[Is]_open', button: 'zulfulgo_[Is]_open' }],
    ['click', { Zulfordel: 'zul_fordel[Is]_vaelg', button: 'zul_fordel[Is]_vaelg' }],
  ]);
});

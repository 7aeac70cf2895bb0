import { Platform } from 'react-native';

import { noteReview } from '@/features/more/review/reviewRules';

import { contentId } from '../park-server/content/contentId';

import { logIn, logInAgain, logOut, openPhone, signUp } from './openPhone';
import { phone } from './phone';

let app: Awaited<ReturnType<typeof openPhone>>;

// The tests are one visit.
beforeAll(async () => {
  phone.allowed = ['notifications'];
  app = await openPhone();
  await app.press('Not now');
  // Otherwise the question for a review opens at some time after a purchase.
  noteReview();
});

/** Presses buttons one after the other. */
const press = async (...names: (string | RegExp)[]) => {
  for (const name of names) await app.press(name);
};
const openShop = () => app.followLink('vuruzaziv://app:600');

const goToPayment = () => press('To basket', /^I accept the terms/, 'Go to payment');
const buyTicket = async () => {
  await openShop();
  await press(/^entry/i, /^day ticket/i, 'Choose date', /DKK 160$/, 'Buy');
  await goToPayment();
};

/** Pays with a new card. The bank then sends the buyer to a page of the park. */
const payOnPage = async () => {
  await app.press('New payment card');
  const { props } = await app.seeWebPage();
  const id = /id=([^&]+)/.exec(String(props.source.uri))?.[1];
  const url = `http://park/pages/app/purchaseRedirect?transactionId=${id}&status=ok&error=&externalId=${id}`;
  await app.park.handle({ method: 'GET', url });
  await app.openNextPage(url);
};
const seeThanks = async () => {
  await app.see(/^thank you for your purchase/i);
  await app.wait(8000);
};

test('a visitor signs up during a purchase, corrects the address, and pays on the page of the bank', async () => {
  const signUpAs = async (name: string) => {
    await signUp(app, name);
    await app.type('First name', name);
    await app.pressReturn();
    await app.type('Last name', 'Bro');
    await press('Continue');
  };
  await buyTicket();
  await app.press(/create account$/i);
  await signUpAs('Oel');
  await press('No thanks', /^wrong address/i);
  await signUpAs('Ole');
  await payOnPage();
  await seeThanks();
  const [order] = app.park.orders.all();
  expect(order?.buyer?.profile.PrimaryContact?.Email).toBe('ole@velora.test');
  await app.followMail();
  await app.see(/^a little more/i);
});

test('a member logs in during a purchase, and pays with a saved card', async () => {
  await app.press('Not now');
  await logOut(app);
  await buyTicket();
  await logIn(app);
  await press(/^visa/i);
  await app.doubleTap(/^swipe to pay/i);
  await seeThanks();
});

test('a member buys a season card, and says who will have it', async () => {
  await openShop();
  await press(/come back tomorrow/i, /silver/i, 'Choose date', /july/i, /^buy/i);
  await goToPayment();
  await payOnPage();
  await seeThanks();
  await press('Get the card ready');
  await press('It’s for someone else', /^no, I’ll do it/i);
  await app.type('First name', 'Liv');
  await press('Birthday');
  await app.see('Add birthday');
});

test('the card is ready as soon as its holder’s birthday is saved', async () => {
  await logOut(app);
  await logIn(app);
  await app.followLink('vuruzaziv://app:500');
  await press('Season cards', 'My cards', /^gold card/i, 'Add birthday', 'Save');
  await app.see(/ready/i);
  await press('Done', 'Close');
});

test('a member gets a better season card', async () => {
  await logOut(app);
  await logIn(app, 'vera');
  await app.followLink('vuruzaziv://app:500');
  await press('Season cards', 'My cards', /^silver card/i, 'Upgrade card', 'Choose card');
  await press(/^I accept/, 'Go to payment');
  await payOnPage();
  await app.see('Congratulations');
  await app.wait(3000);
  await press('See your new card', /^silver card/i, 'Close');
});

test.each([
  [
    'a ride',
    0,
    async () => {
      await app.followLink(`vuruzaziv://app:801|${contentId('moon-carousel')}`);
      await press(/^I accept/, /^buy/i);
    },
  ],
  [
    'a better season card',
    // So long that the app loads the account at the return, and notices it before the tap.
    120_000,
    async () => {
      await press('Season cards', 'My cards', /^velora card/i, 'Upgrade card', /^gold card/i);
      await press(/^I accept/, 'Go to payment');
    },
  ],
])(
  'a member whose login has expired at the payment of %s logs in again, and pays once',
  async (_, awayMs, choose) => {
    const { accounts, orders } = app.park;
    const paid = orders.charges().length;
    await app.followLink('vuruzaziv://app:500');
    await choose();
    await app.see('New payment card');
    accounts.endLogins(accounts.find('vera@velora.test')!);
    await app.leave();
    await app.wait(awayMs);
    await app.comeBack();
    await press('New payment card', 'OK');
    await logInAgain(app);
    await payOnPage();
    await app.see(/^(thank you for your purchase|congratulations)/i);
    await app.wait(8000);
    expect(orders.charges()).toHaveLength(paid + 1);
  },
);

test('who has only a wristband finds where to add ride photos, and sees them', async () => {
  await logOut(app);
  await openShop();
  await press(/^ride pass/i, /^ride pass/i, 'Scan it to add ride photos');
  await logIn(app, 'anna');
  await app.scan('300700003113000018');
  await press(/^ride photos/i, /^I accept the terms/, 'Go to payment');
  await payOnPage();
  await seeThanks();
  await press('See your purchase', 'Scan ride photo');
  // This one has a watermark for everybody else.
  await app.scan('https://velora.test/turfoto?ID=SVING-1');
  await press('Save', 'OK');
  expect(phone.savedPictures).toHaveLength(1);
});

if (Platform.OS === 'ios') {
  test('a visitor signs up with Apple at the second try, and need not type the name', async () => {
    await logOut(app);
    await buyTicket();
    await press(/create account$/i, /^I accept the MitVelora/);
    app.park.moods.add({ path: 'SignupApple', refuse: 'Try again', times: 1 });
    await press('Sign up with Apple', 'OK', 'Sign up with Apple');
    await app.see('First name');
    expect((await app.seeView('TextInput')).props.value).toBe('Emil');
  });
}

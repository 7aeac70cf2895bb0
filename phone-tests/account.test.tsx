import { persistentStorage } from '@/core/storage/persistentStorage';

import { contentId } from '../park-server/content/contentId';

import { logIn, logInAgain, logOut, openPhone, signUp } from './openPhone';
import { phone } from './phone';

let app: Awaited<ReturnType<typeof openPhone>>;

// The tests are one visit, each from a login to its logout.
beforeAll(async () => {
  phone.allowed = ['notifications'];
  app = await openPhone();
});

const open = (page: number) => app.followLink(`vuruzaziv://app:${page}`);
const account = 500;

test('a new member signs up at the first start, and follows the link of the mail', async () => {
  await app.press('Create account');
  await signUp(app, 'Ida');
  await app.see('Welcome, Ida');
  await app.followMail();
  await app.see(/^a little more/i);
  await app.press('Not now');
  await logOut(app);
});

test('a member with a card on the phone follows the link for a forgotten password', async () => {
  const card = { visualId: '1', token: 'card-1', settingsToken: 'card-1', kind: 'VC' };
  persistentStorage.registeredPasses.set([card] as never);
  await app.press('Log in');
  await app.press('Log in with email');
  await app.press('Forgot your password?');
  await app.type('Email', 'anna@velora.test');
  await app.press('Send me a link');
  await app.press(/^ok$/i);
  await app.followMail();
  await app.type('Password', 'lanterne3');
  await app.press('Save password');
  await app.press('Keep them here');
  await app.see(/anna/i);
  persistentStorage.registeredPasses.set([]);
  await logOut(app);
});

/** The member tries to remove the card, and the login opens. */
async function loseLoginOnCard(card: RegExp) {
  await logIn(app);
  await open(account);
  await app.press('Season cards');
  await app.press('My cards');
  await app.press(card);
  app.park.moods.add({ path: 'RemovePass', status: 403, times: 2 });
  await app.press('Remove card from app');
  await app.press(/^fjern kort/i);
}

test('a member whose login has expired on the page of a card logs in again, and removes it', async () => {
  await loseLoginOnCard(/^friends card/i);
  await logInAgain(app);
  await app.press(/^fjern kort/i);
  await app.press('OK');
  await logOut(app);
});

test('a member whose login has expired can log in, or close the login, in a new window', async () => {
  await loseLoginOnCard(/^gold card/i);
  await app.comeBackToNewWindow();
  await logInAgain(app);
  await app.press('Keep the card');
  await logOut(app);

  await loseLoginOnCard(/^gold card/i);
  await app.comeBackToNewWindow();
  await app.press('Close');
  await app.see('Create account');
});

test('who follows the link of a ride when the login has expired can buy it', async () => {
  await loseLoginOnCard(/^gold card/i);
  await app.see('Log in with email');
  await app.followLink(`vuruzaziv://app:801|${contentId('moon-carousel')}`);
  await app.press(/^I accept/);
  await app.press('Close');
});

test('a member whose login has expired during an upgrade opens a new account', async () => {
  await logIn(app, 'vera');
  await open(account);
  await app.press('Season cards');
  await app.press('My cards');
  await app.press(/^silver card/i);
  await app.press('Upgrade card');
  await app.press('Choose card');
  await app.press(/^I accept/);
  app.park.moods.add({ path: 'PostDelivery', status: 403, times: 2 });
  await app.press('Go to payment');
  await app.press(/create account$/i);
  await signUp(app, 'Eva');
  await app.followMail();
  await app.see(/^a little more/i);
  await logOut(app);
});

test('a link and a push message open pages above the login', async () => {
  await app.press('Log in');
  await app.press('Log in with email');
  await open(900);
  await app.wait(1000);
  await app.tapPush({ link: 'app:600' });
  await app.see('Tickets and season cards');
});

test('a ride is bought with a login of its own, and a page above a slow login stays open', async () => {
  await app.press('MitVelora');
  await app.press('Log in');
  await app.followLink(`vuruzaziv://app:801|${contentId('moon-carousel')}`);
  await app.press(/^I accept/);
  await app.press(/^buy/i);
  await app.see('Log in with Facebook');
  await app.press('Log in with email');
  await app.type('Email', 'viggo@velora.test');
  await app.press('Close');
  await app.press('Close');
  await app.press('Close');
  app.park.moods.add({ path: 'LoginEmail', delay: 2000, times: 1 });
  await logIn(app, 'viggo');
  await app.tapPush({ link: 'app:104' });
  await app.wait(4000);
  await app.see('Show map');
});

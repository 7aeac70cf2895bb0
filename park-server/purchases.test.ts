import type {
  EmailConfirmedReplyWire,
  SignUpReplyWire,
} from '../src/features/account/login/loginWire';
import type { ProfileWire } from '../src/features/member/profile/profileWire';
import type { RidePhotoWire } from '../src/features/ridephotos/photos/ridePhotoWire';
import type { EntitlementOptionsWire } from '../src/features/shop/tourpassUpgrade/tourpassUpgradeWire';

import { contentId } from './content/contentId';
import { createPark } from './createPark';

const DAY = 24 * 60 * 60_000;

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2027-06-12T12:00+02:00') }));
afterEach(() => jest.useRealTimers());

/** A park with somebody who sends requests as a member. */
function openPark() {
  const park = createPark();
  async function ask<Data>(path: string, body: object = {}, headers: Record<string, string> = {}) {
    const request = { method: 'POST', url: path, headers, body: JSON.stringify(body) };
    const answer = JSON.parse(String((await park.handle(request)).body)) as { Data: Data };
    return answer.Data;
  }
  function logIn(email: string) {
    const logintoken = park.accounts.logIn(park.accounts.find(email)!).LoginToken!;
    const send = <Data>(path: string, body?: object, basketid = '') =>
      ask<Data>(path, body, { logintoken, basketid });
    return {
      send,
      cards: async () => {
        const { Profile } = await send<{ Profile: ProfileWire }>(
          '/MitVelora/AccountApp/GetProfile',
        );
        const cards = Profile?.AddedPasses ?? [];
        const paidWith = Profile?.PaymentMethods?.find(
          (method) => method?.Id === cards[0]?.PaymentMethodId,
        );
        return { hasZul: Profile?.HasZul, cards, paidWith: paidWith?.MaskedPan };
      },
      async pay(basketid: string) {
        const form = { Email: 'anna@velora.test', EmailPermission: true };
        const checkout = '/AppShop/AppShopCheckout';
        await send(`${checkout}/PostDeliveryInformationApp`, { Form: form }, basketid);
        await send(`${checkout}/StartPaymentApp`, { PaymentMethod: 'CreditCard' }, basketid);
        await park.handle({
          method: 'GET',
          url: '/pages/app/purchaseRedirect?transactionId=payment-1',
        });
        const paid = { TransactionId: 'payment-1' };
        await send('/WebShop/AppShopCheckout/PlaceOrderApp', paid, basketid);
        await jest.advanceTimersByTimeAsync(5000);
      },
    };
  }
  const read = async (url: string) => String((await park.handle({ method: 'GET', url })).body);
  return { ask, logIn, read };
}

test('a family gets the season cards that it bought, with Zul, and can cancel also a card that it sent away', async () => {
  const { ask, logIn } = openPark();
  const anna = logIn('anna@velora.test');
  const shop = '/AppShop/AppShopMembershipBasket';
  const { Basket } = await anna.send<{ Basket: { EncryptedId: string } }>(`${shop}/InitBasket`);
  const wanted = { junior: 2, plain: 1, gold: 1 };
  const ProductQuantities = Object.entries(wanted).map(([name, Quantity]) => ({
    ProductId: contentId(`season-card-${name}`),
    Quantity,
  }));
  const changed = { Basket: { ProductQuantities, SubscriptionValidFromSelectorValue: 1 } };
  await anna.send(`${shop}/UpdateMembershipBasket`, changed, Basket.EncryptedId);
  await anna.pay(Basket.EncryptedId);

  const { cards, hasZul, paidWith } = await anna.cards();
  expect(cards.map((card) => card?.PassType)).toEqual([
    'Juniorkort',
    'Juniorkort',
    'Velorakort',
    'Guldkort',
  ]);
  expect([hasZul, paidWith]).toEqual([true, '**** 9010']);
  const [junior] = cards;
  expect(junior).toMatchObject({
    CanRemove: false,
    MembershipDetails: {
      ActiveFromDate: '12.06.2027',
      AgeLimits: { Maximum: 11 },
      SubscriptionNextPayment: '12.07.2027',
      CanUnsubscribe: true,
    },
  });

  const gold = cards[3]!.VisualId;
  const mother = {
    PassOverviewEmail: 'mor@velora.test',
    PassOverviewRepeatEmail: 'mor@velora.test',
  };
  await anna.send('/MitVelora/MyVeloraCardsApp/AssignCardToEmail', {
    Form: { ...mother, PassOverviewVisualId: gold },
  });
  // Another phone may still show the card without a holder.
  const child = { PassOverviewFirstName: 'Bo', PassOverviewBirthday: '2019-03-10T00:00:00Z' };
  await anna.send('/MitVelora/MyVeloraCardsApp/AssignCardToNoEmail', {
    Form: { ...child, PassOverviewVisualId: gold },
  });
  expect((await anna.cards()).cards[3]).toMatchObject({ FirstName: 'mor' });
  const person = { Email: 'mor@velora.test', FirstName: 'Mor', Password: 'lanterne2' };
  const login = '/MitVelora/MitVuruzaZivLogin';
  const { TempLoginToken: temptoken } = await ask<SignUpReplyWire>(`${login}/SignupEmail`, {
    Form: person,
  });
  const check = () =>
    ask<EmailConfirmedReplyWire>(`${login}/VerifyEmailConfirmed`, {}, { temptoken: temptoken! });
  await check();
  const received = (await check())?.LoginDetails?.Profile?.AddedPasses ?? [];
  expect(received).toMatchObject([{ VisualId: gold, MembershipDetails: { HasUser: false } }]);
  expect(received[0]?.PaymentMethodId).toBeUndefined();
  // Anna may cancel the card, and does so below.
  expect(received[0]?.MembershipDetails?.ShowExpiryDateOngoing).toBeFalsy();

  await anna.send('/MitVelora/MitVeloraPassApp/RemovePaymentFromMembership', { VisualId: gold });
  expect((await anna.cards()).cards[3]).toMatchObject({
    CanRemove: true,
    MembershipDetails: { SubscriptionStatus: 'Opsagt', ExpiryDateString: '12.06.2028' },
  });
});

test('a ticket that was bought a month ahead gets its code two weeks before its day', async () => {
  const { logIn } = openPark();
  const anna = logIn('anna@velora.test');
  const ProductId = contentId('day-adult');
  const Values = { ProductId, Quantity: 1, Date: new Date(Date.now() + 30 * DAY).toISOString() };
  const { Basket } = await anna.send<{ Basket: { EncryptedId: string } }>(
    '/AppShop/AppShopBasket/ModifyBasket',
    { Modifications: [{ Type: 'add', Values }] },
  );
  await anna.pay(Basket.EncryptedId);
  const readTicket = async () => {
    const profile = await anna.send<{ Profile: ProfileWire }>('/MitVelora/AccountApp/GetProfile');
    return profile.Profile?.PrimaryContact?.Tickets?.[0];
  };
  expect(await readTicket()).toMatchObject({ TicketStatus: 'NotReady' });
  await jest.advanceTimersByTimeAsync(17 * DAY);
  expect(await readTicket()).toMatchObject({
    TicketStatus: 'Unused',
    BarcodeUrl: expect.stringContaining('/media/barcodes/'),
  });
});

test('the mail for more than ten tickets says what each code is for', async () => {
  const { logIn, read } = openPark();
  const anna = logIn('anna@velora.test');
  const Date = '2027-06-14T00:00+02:00';
  const add = (name: string, Quantity: number) => ({
    Type: 'add',
    Values: { ProductId: contentId(name), Quantity, Date },
  });
  const { Basket } = await anna.send<{ Basket: { EncryptedId: string } }>(
    '/AppShop/AppShopBasket/ModifyBasket',
    { Modifications: [add('day-adult', 2), add('day-child', 9)] },
  );
  await anna.pay(Basket.EncryptedId);
  const words = (await read('/pages/receipt?id=payment-1&language=en')).replace(/<[^>]*>/g, ' ');
  const codes = words.match(/Day ticket, \w+\s+14 June 2027\s+3007\d{8}/g) ?? [];
  expect(codes.map((text) => text.split(/\W+/)[2])).toEqual([
    ...Array<string>(2).fill('adult'),
    ...Array<string>(9).fill('child'),
  ]);
});

test('a ride pass with photos unlocks all photos of the first day with one, for good', async () => {
  const { logIn } = openPark();
  const anna = logIn('anna@velora.test');
  const Values = { ProductId: contentId('tour-pass-photo'), Quantity: 1 };
  const { Basket } = await anna.send<{ Basket: { EncryptedId: string } }>(
    '/AppShop/AppShopBasket/ModifyBasket',
    { Modifications: [{ Type: 'add', Values }] },
  );
  const photos = '/AppShop/AppRidePhoto';
  const read = () => anna.send<{ RidePhotos: RidePhotoWire[] }>(`${photos}/GetRidePhotoData`);
  await anna.pay(Basket.EncryptedId);
  await read();
  await jest.advanceTimersByTimeAsync(DAY);
  const unlocked = { DownloadUrl: expect.any(String), TakenAt: `/Date(${Date.now()})/` };
  const scanned = await anna.send(`${photos}/ScanRidePhoto`, { imageCode: 'SVING-1' });
  expect(scanned).toMatchObject({ RidePhotoImage: unlocked });
  await jest.advanceTimersByTimeAsync(DAY);
  expect((await read()).RidePhotos).toMatchObject([unlocked]);
});

test('a wristband gets its ride photos once, also if it is in nobody’s account', async () => {
  const { logIn } = openPark();
  const anna = logIn('anna@velora.test');
  const entitlements = '/AppShop/AppShopEntitlement';
  const band = { VisualId: '300700003113000018' };
  const photos = contentId('tour-pass-plus-photos');
  const readUpgrades = () =>
    anna.send<EntitlementOptionsWire>(`${entitlements}/GetApplicableEntitlementOptions`, band);
  expect((await readUpgrades()).EntitlementProductIds).toContain(photos);
  const { Basket } = await anna.send<{ Basket: { EncryptedId: string } }>(
    `${entitlements}/AddEntitlementToBasket`,
    { ...band, EntitlementProductId: photos },
  );
  await anna.pay(Basket.EncryptedId);
  expect((await readUpgrades()).EntitlementProductIds).not.toContain(photos);
});

test('a season card that was sent to a wrong address can be added by its number, once', async () => {
  const { logIn } = openPark();
  const [signe, anna, viggo] = ['signe', 'anna', 'viggo'].map((name) =>
    logIn(`${name}@velora.test`),
  );
  const VisualId = '400700003452';
  const wrong = {
    PassOverviewEmail: 'ana@velora.test',
    PassOverviewRepeatEmail: 'ana@velora.test',
  };
  await signe!.send('/MitVelora/MyVeloraCardsApp/AssignCardToEmail', {
    Form: { ...wrong, PassOverviewVisualId: VisualId },
  });
  for (const member of [anna, viggo]) {
    await member!.send('/MitVelora/MitVeloraPassApp/AddPass', { VisualId: '40070000 3452' });
  }
  expect((await anna!.cards()).cards).toMatchObject([{ VisualId }]);
  expect((await viggo!.cards()).cards).toEqual([]);
});

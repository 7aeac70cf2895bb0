/*
 * Runs the season card payments against a simulated park server, from login to receipt, alert and
 * analytics. `openAs` prepares a member with a chosen season card and loaded payment cards. A test
 * then gives the park a mood, such as a request that never arrives or an answer that is lost,
 * dispatches an action and moves the clock. The results are read from the store, the park's
 * accounts, the opened scenes and the alerts.
 */
import type { Action } from '@reduxjs/toolkit';
import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { logOutRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { allCards } from '@/features/passes/cards/cardSelectors';
import { ConfirmCardRemovalScene } from '@/features/passes/removal/ConfirmCardRemovalScene';
import { CancelVeloraCardScene } from '@/features/seasonCards/subscriptions/CancelVeloraCardScene';
import { VeloraPassAdministrationScene } from '@/features/seasonCards/subscriptions/VeloraPassAdministrationScene';
import { createTestShop } from '@/features/shop/testShop';
import { recordedCalls } from '@/platform/recordedCalls';
import { reloadActions } from '@/server/cache/reloadActions';

import type { Mood } from '../../../../park-server/moods';

import {
  cancelVeloraCardRequest,
  getSavedCreditCardsRequest,
  membershipUseExistingCreditCardRequest,
  removeCreditCardRequest,
  startAddNewCreditCardRequest,
} from './membershipPaymentActions';
import {
  membershipPaymentCreditCardsSet,
  membershipPaymentSelectors,
  membershipPaymentVisualIdSet,
} from './membershipPaymentSlice';

/**
 * The season card that `openAs` selects. Tests about another card must set its number afterwards.
 */
const CARD = '400700006128';

/**
 * Derived from `openAs`, so helpers that take an app follow whatever it returns.
 */
type App = Awaited<ReturnType<typeof openAs>>;

/**
 * The order matters: the saved cards can be loaded only for a member who is logged in. `redirect`
 * is false so that no payment sheet is among the opened scenes when a test begins.
 */
async function openAs(name: string) {
  const shop = await createTestShop();
  const { store, park } = shop;
  shop.render();
  await shop.logIn(name);
  store.dispatch(membershipPaymentVisualIdSet(CARD));
  store.dispatch(getSavedCreditCardsRequest(false));
  await advanceClock(100);
  // Takes the state anew at each call, so the same selector can be read before and after a change.
  const read = <Value,>(selector: (state: ReturnType<typeof store.getState>) => Value) =>
    selector(store.getState());
  return {
    ...shop,
    read,
    // Looked up at each call. Once the second card has been removed, this would give the one that
    // moved up into its place.
    second: () => read(membershipPaymentSelectors.cards)![1]!,
    /** The payment card that the park will charge next. */
    paidWith: () =>
      park.accounts
        .find(`${name}@velora.test`)
        ?.profile.PrimaryContact?.Passes?.find(({ VisualId }) => VisualId === CARD)
        ?.PaymentMethodId,
  };
}

/**
 * Renders the administration page for `CARD`, whatever `visualId` the store holds.
 */
const openSubscription = (app: App) =>
  app.render(
    <VeloraPassAdministrationScene
      route={{
        key: '1',
        name: 'VELORA_PASS_ADMINISTRATION_SCENE',
        params: { visualId: CARD },
      }}
    />,
  );

holdClock();

const RECEIPT = 'MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE';

// The last column tells whether the park made the change. With `lose` it did and only the answer
// is missing, so the member must see a success; with `drop` the request did not get there.
test.each<[string, Mood, boolean]>([
  ['worked although the profile does not load', { path: 'GetProfile', drop: true }, true],
  ['worked although the answer was lost', { path: 'AddPaymentToMember', lose: true }, true],
  ['was refused', { path: 'AddPaymentToMember', refuse: 'Kortet er spærret' }, false],
  ['never arrived', { path: 'AddPaymentToMember', drop: true }, false],
])('a season card’s new payment that %s shows the right result', async (_, mood, works) => {
  const app = await openAs('signe');
  // Read before the payment, as the failing rows must end with this same payment card.
  const before = app.paidWith();
  app.park.moods.add(mood);
  const release = jest.fn();
  const pay = membershipUseExistingCreditCardRequest(release, app.second().id);
  app.store.dispatch(pay);
  // The second dispatch stands for a double tap. It is ignored while the first runs, which is why
  // exactly one receipt, or one alert and one `onError`, is expected below.
  app.store.dispatch(pay);
  await advanceClock(5000);
  // Asks the park and not the store, so a success that exists only in the app would not pass.
  expect(app.paidWith()).toBe(works ? app.second().id : before);
  expect(app.opened.filter((screen) => screen.name === RECEIPT)).toHaveLength(works ? 1 : 0);
  expect([app.alerts().length, release.mock.calls.length]).toEqual(works ? [0, 0] : [1, 1]);
});

// The number is the place, among the saved cards, of the one that already pays for this
// subscription.
test.each([
  ['A cancelled subscription', '400700008225', 0],
  ['A subscription whose payment has failed', '400700008337', 1],
])(
  '%s is paid with the same card as before: a lost answer counts only if it runs again',
  async (_, visualId, index) => {
    const app = await openAs('bente');
    app.store.dispatch(membershipPaymentVisualIdSet(visualId));
    const card = app.read(membershipPaymentSelectors.cards)![index]!;
    // Makes sure of the premise: the payment method is the same before and after, so it cannot
    // show whether the payment worked. The cancellation or the failed payment has to be gone as
    // well.
    expect(app.read(mitVeloraSelector.passes)).toContainEqual(
      expect.objectContaining({ visualId, paymentMethodId: card.id }),
    );
    const pay = async (mood: Partial<Mood>) => {
      // `times: 1` spoils one request only; those after it are answered normally.
      app.park.moods.add({ path: 'AddPaymentToMember', times: 1, ...mood });
      app.store.dispatch(membershipUseExistingCreditCardRequest(() => {}, card.id));
      await advanceClock(5000);
      return [app.opened.filter(({ name }) => name === RECEIPT).length, app.alerts()];
    };
    expect(await pay({ drop: true })).toEqual([0, [danishTexts.ChangeNotMade]]);
    // Receipts and alerts add up over both attempts: the one alert here is still that of the
    // dropped request, and the lost answer added a receipt but no alert.
    expect(await pay({ lose: true })).toEqual([1, [danishTexts.ChangeNotMade]]);
  },
);

/**
 * Reads the current profile, so call it again after a change instead of keeping its result.
 */
const pass = (app: App, visualId: string) =>
  app.read(mitVeloraSelector.passes)!.find((one) => one.visualId === visualId)!;

test('who has cancelled a season card can pay what is due without taking that back', async () => {
  const app = await openAs('bente');
  const visualId = '400700008337';
  // The cancellation has to be complete before the payment starts, or the payment would not be
  // that of a cancelled card.
  app.store.dispatch(cancelVeloraCardRequest(visualId, 'Andet', ''));
  await advanceClock(5000);
  app.store.dispatch(membershipPaymentVisualIdSet(visualId));
  app.park.moods.add({ path: 'AddPaymentToMember', lose: true, times: 1 });
  // This is the card that already pays for the subscription. What shows that the lost request
  // worked is that the account no longer asks for a payment.
  app.store.dispatch(membershipUseExistingCreditCardRequest(() => {}, app.second().id));
  await advanceClock(5000);
  expect([app.alerts(), app.opened.at(-1)?.name]).toEqual([[], RECEIPT]);
  const { canResubscribe, recommendedActionFunctional } = pass(app, visualId).details;
  // Both must hold: the subscription can still be resumed, so it stayed cancelled, and nothing is
  // left to pay.
  expect([canResubscribe, recommendedActionFunctional]).toEqual([true, []]);
});

// Each row gives the changing request, the action that sends it, the load whose answer could bring
// back the old state, and the check on the store. The cancellation ignores the card id that it is
// handed.
test.each<[string, string, (card: string) => Action, string, (app: App) => boolean]>([
  [
    'cancelled subscription',
    'RemovePaymentFromMembership',
    () => cancelVeloraCardRequest(CARD, 'Andet', ''),
    'GetProfile',
    (app) => pass(app, CARD).details.canResubscribe === true,
  ],
  [
    'removed payment card',
    'RemoveSavedCreditCard',
    removeCreditCardRequest,
    'GetSavedCreditCards',
    (app) => app.read(membershipPaymentSelectors.cards)!.length === 2,
  ],
])('a %s stays so after a lost and a late answer', async (_, change, request, load, isDone) => {
  const app = await openAs('signe');
  // In the first round the change does not reach the park, so the store must stay as it was and
  // the member must be told.
  app.park.moods.add({ path: change, drop: true, times: 1 });
  const send = async () => {
    app.store.dispatch(request(app.second().id));
    await advanceClock(2000);
  };
  await send();
  expect([isDone(app), app.alerts()]).toEqual([false, [danishTexts.ChangeNotMade]]);

  // This load starts before the change and answers after it: it takes 8000 ms, while the change is
  // sent at 2000 and checked at 4000. Its answer is older than the change and must not undo it.
  app.park.moods.add({ path: load, late: 8000, times: 1 });
  app.store.dispatch(reloadActions.reloadProfileQuietly);
  app.store.dispatch(getSavedCreditCardsRequest(false));
  await advanceClock(2000);
  app.park.moods.add({ path: change, lose: true, times: 1 });
  await send();
  // The lost answer adds no alert; the one counted is from the first round.
  expect([isDone(app), app.alerts().length]).toEqual([true, 1]);
  // Goes well past the 8000 ms, so the late answer has arrived when the same check is repeated.
  await advanceClock(20_000);
  expect([isDone(app), app.alerts().length]).toEqual([true, 1]);
});

test('analytics hears which kind of season card gets or loses its payment, not the number', async () => {
  const app = await openAs('signe');
  app.store.dispatch(membershipUseExistingCreditCardRequest(() => {}, app.second().id));
  await advanceClock(5000);
  app.store.dispatch(cancelVeloraCardRequest(CARD, 'Andet', ''));
  await advanceClock(5000);
  // Taken from the profile, so the test does not depend on which kind the park gives this card.
  const { kind } = pass(app, CARD);
  const reports = recordedCalls.map(({ args }) => args);
  expect(reports).toEqual(
    expect.arrayContaining([
      ['addSubscription', expect.objectContaining({ subscriptionType: kind })],
      ['removeSubscription', expect.objectContaining({ subscriptionType: kind })],
    ]),
  );
  // Searches the whole text of the reports, so the number is found in whatever field it might
  // appear.
  expect(JSON.stringify(reports)).not.toContain(CARD);
});

test('who changes the payment card does not agree to messages by that', async () => {
  const app = await openAs('signe');
  // Set up after the login, so it records only the requests of this test.
  const requests = jest.spyOn(globalThis, 'fetch');
  openSubscription(app);
  fireEvent.click(screen.getByText(/skift betaling/i));
  await advanceClock(1000);
  app.store.dispatch(startAddNewCreditCardRequest());
  await advanceClock(1000);
  const [, sent] = requests.mock.calls.find(([url]) => /AddPaymentToMember/.test(String(url)))!;
  // The slice starts with `newsletterAccepted` true. A false here shows that the answer came from
  // the account and not from that default.
  expect(JSON.parse(String(sent?.body))).toMatchObject({
    Memberships: [{ VisualId: CARD, Permission: false }],
  });
});

test('a payment page that has no address opens nothing and says so', async () => {
  const app = await openAs('signe');
  const data = { RedirectUrl: 'https://bank.test', EncryptedId: '' };
  // Replaces the park's reply with an incomplete one: the saga needs both the address and the id.
  app.park.moods.add({ path: 'AddPaymentToMember', data });
  app.store.dispatch(startAddNewCreditCardRequest());
  await advanceClock(500);
  expect([app.alerts().length, app.opened]).toEqual([1, []]);
  // The reply is checked before the payment is kept, so nothing may be left to pick up later.
  expect(persistentStorage.mobilePayPurchaseData.get()).toBeNull();
});

test('after a logout none of the member’s payment cards is left', async () => {
  const app = await openAs('signe');
  // Without this the check after the logout would also pass if the cards had never been loaded.
  expect(app.read(membershipPaymentSelectors.cards)).toHaveLength(3);
  app.store.dispatch(logOutRequest());
  await advanceClock(3000);
  expect(app.read(mitVeloraSelector.isLoggedIn)).toBe(false);
  // Undefined means not loaded; an empty list would mean a member without cards.
  expect(app.read(membershipPaymentSelectors.cards)).toBeUndefined();
  expect(app.read(membershipPaymentSelectors.visualId)).toBe('');
});

test('the page of a subscription shows a payment card that was added after the cards were loaded', async () => {
  const app = await openAs('signe');
  const others = app.read(membershipPaymentSelectors.cards)!.slice(1);
  // Takes the first card out of the store while the park still has it, as if it had been added
  // elsewhere.
  app.store.dispatch(membershipPaymentCreditCardsSet(others));
  openSubscription(app);
  expect(screen.queryByText('**** 4321')).toBeNull();
  await advanceClock(1000);
  // `getByText` throws when nothing matches, so this line is itself the check.
  screen.getByText('**** 4321');
});

test.each([
  [CARD, true],
  ['400700005236', false],
])('the removal of card %s says that its payments go on: %p', async (visualId, isPaid) => {
  const app = await openAs('signe');
  const params = { visualId };
  app.render(
    <ConfirmCardRemovalScene route={{ key: '1', name: 'CARD_REMOVAL_CONFIRM_SCENE', params }} />,
  );
  // A pattern also matches when the warning is part of a longer text; a plain string would have to
  // equal all of it.
  const warning = new RegExp(danishTexts.CardRemovalPaymentsGoOn);
  expect(screen.queryByText(warning) !== null).toBe(isPaid);
});

test('a comment goes along only with the reason that it was typed for', async () => {
  const app = await openAs('signe');
  const veloraCard = app.read(allCards).find(({ visualId }) => visualId === CARD)!;
  app.render(
    <CancelVeloraCardScene
      route={{ key: '1', name: 'CANCEL_VELORA_CARD_SCENE', params: { veloraCard } }}
    />,
  );
  const cancel = screen.getByRole<HTMLButtonElement>('button', { name: /Opsig/i });
  // Without a reason the subscription cannot be cancelled.
  expect(cancel.disabled).toBe(true);
  fireEvent.click(screen.getByRole('radio', { name: 'Noget andet' }));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Privat' } });
  // Changing the reason after typing is the point: the comment belonged to the first one and must
  // be sent empty.
  fireEvent.click(screen.getByRole('radio', { name: 'Jeg er flyttet' }));
  fireEvent.click(cancel);
  const sent = app.actions.find(({ type }) => type === 'CANCEL_VELORA_CARD');
  expect(sent).toMatchObject({ reason: 'Jeg er flyttet', comment: '' });
  // Lets the request that the click started finish before the test ends.
  await advanceClock(1000);
});

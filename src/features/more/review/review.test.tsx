import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { noteTap } from '@/core/interruptions/interruptions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY, SECOND } from '@/core/time/durations';
import { belongings } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import { navigationService } from '@/navigation/navigationService';

import { scheduleReviewFlowRequest } from './reviewActions';
import { ReviewPopUpScene } from './ReviewPopUpScene';
import { noteReview, pushReviewFifteenDays } from './reviewRules';

holdClock({ now: new Date('2027-03-01T12:00:00') });

const show = (name: string) =>
  jest.spyOn(navigationService, 'getCurrentRoute').mockReturnValue({ key: name, name });

async function openApp() {
  const app = createTestApp();
  await act(async () => void app.render());
  show('HOME_SCENE');
  const ask = async () => {
    app.store.dispatch(scheduleReviewFlowRequest());
    await advanceClock(7 * SECOND);
  };
  const asked = () => app.opened.filter(({ name }) => name === 'REVIEW_POP_UP_SCENE').length;
  return { ...app, ask, asked };
}

const inDays = (days: number) => jest.setSystemTime(Date.now() + days * DAY);
const later = () => void pushReviewFifteenDays();
const update = () => {
  const entry = persistentStorage.lastReviewEntry;
  entry.set({ ...entry.get()!, lastAppVersionAtReview: '0.9.0' });
};

const nothing = () => {};

test.each<[string, days: number, isAsked: boolean, before: () => void]>([
  ['not within 122 days', 121.9, false, nothing],
  ['after 122 days', 122.1, true, nothing],
  ['not 20 days after "ask me later"', 20, false, later],
  ['30 days after "ask me later"', 30.1, true, later],
  ['in a new version of the app', 1, true, update],
  ['in a new year', 1, true, () => jest.setSystemTime(new Date('2027-12-31T12:00:00'))],
])('asks again %s', async (_, days, isAsked, before) => {
  const { ask, asked } = await openApp();
  void noteReview();
  before();
  inDays(days);
  await ask();
  expect(asked()).toBe(Number(isAsked));
});

test('the question appears once, after a delay, and not if the user goes on to assign a card', async () => {
  const { store, asked } = await openApp();
  store.dispatch(scheduleReviewFlowRequest());
  await advanceClock(2 * SECOND);
  store.dispatch({ type: 'ASSIGN_CARD_START_FLOW' });
  await advanceClock(10 * SECOND);
  expect(asked()).toBe(0);

  store.dispatch(scheduleReviewFlowRequest());
  await advanceClock(5 * SECOND);
  store.dispatch(scheduleReviewFlowRequest());
  await advanceClock(5 * SECOND);
  expect(asked()).toBe(0);
  await advanceClock(2 * SECOND);
  expect(asked()).toBe(1);
});

test.each([
  ['shows a code', 'APP_SHOP_RECIEPT'],
  ['has a new card to make ready', 'BUY_VELORACARD_SUCCESS_START_SCENE'],
  ['is asked whether to use a benefit', 'ZUL_ACTIVATE_BENEFIT_SCENE'],
])('the question waits while the user %s', async (_, name) => {
  const { ask, asked } = await openApp();
  show(name);
  await ask();
  expect(asked()).toBe(0);
  show('MIT_VELORA_SCENE');
  await advanceClock(6 * SECOND);
  expect(asked()).toBe(1);
});

test('the question waits until 6 s after the last tap', async () => {
  const { store, asked } = await openApp();
  store.dispatch(scheduleReviewFlowRequest());
  for (let second = 0; second < 20; second += 4) {
    await advanceClock(4 * SECOND);
    noteTap();
  }
  await advanceClock(5 * SECOND);
  expect(asked()).toBe(0);
  await advanceClock(2 * SECOND);
  expect(asked()).toBe(1);
});

test('the question leaves time to look at a ticket that has just arrived', async () => {
  const { store, logIn, member, asked } = await openApp();
  await logIn('anna');
  const before = belongings(store.getState());
  const { purchasesOnTheirWay } = persistentStorage;
  purchasesOnTheirWay.set([
    { email: member() ?? null, products: [], isUpgrade: false, before, orderedAt: Date.now() },
  ]);
  store.dispatch(scheduleReviewFlowRequest());
  await advanceClock(5 * SECOND);
  purchasesOnTheirWay.set([]);
  await advanceClock(5 * SECOND);
  expect(asked()).toBe(0);
  await advanceClock(3 * SECOND);
  expect(asked()).toBe(1);
});

test('a complaint that could not be sent stays in its field and can be sent again', async () => {
  const refusal = { path: 'AddAppReview', refuse: 'Prøv igen', times: 1 };
  const labels = { AppReviewSend: 'Send', AppReviewYourDescription: 'Skriv her' };
  const app = createTestApp({ labels, park: { moods: [refusal] } });
  await act(async () => void app.render(<ReviewPopUpScene />));
  const field = screen.getByLabelText<HTMLTextAreaElement>('Skriv her');
  const send = async () => {
    fireEvent.click(screen.getByText('SEND'));
    await advanceClock(SECOND);
  };

  await act(async () => void fireEvent.change(field, { target: { value: ' Kortet ' } }));
  await send();
  expect(app.alert()).toBe('Prøv igen');
  expect(field.value).toBe(' Kortet ');
  expect(app.actions).not.toContainEqual({ type: 'LINK_POP_REQUEST' });

  await send();
  expect(app.park.phones.complaints).toEqual([' Kortet ']);
  expect(app.actions).toContainEqual({ type: 'LINK_POP_REQUEST' });
});

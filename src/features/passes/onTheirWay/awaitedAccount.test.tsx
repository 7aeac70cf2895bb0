import { act } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { noteTap } from '@/core/interruptions/interruptions';
import { danishTexts } from '@/core/language/danishTexts';
import { setInitialLoadCompleted } from '@/core/start/mainSlice';
import { DAY, HOUR } from '@/core/time/durations';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';
import { appLinkRequest, pushNotificationLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';

import { ticketsOfSigne } from '../../../../park-server/accounts/tickets';
import { serverDate } from '../../../../park-server/parkTime';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

holdClock();

const pages = [
  ['ticket', 'EntranceTicket', 'SCANNABLE_FULL_SCREEN_SCENE'],
  ['package', 'PackageEntranceTourPass', 'DIGITAL_PACKAGE_SCENE'],
] as const;

/** Opens the page of a ticket whose code is not ready on the phone, but at the park. */
async function openWithoutCode(
  app: Awaited<ReturnType<typeof openAs>>,
  group: string,
  scene: (typeof pages)[number][2],
) {
  const profile = mitVeloraSelector.profile(app.store.getState());
  if (!profile) throw new Error('Not logged in');
  const tickets = profile.tickets.map((ticket) => ({ ...ticket, imageUrl: '' }));
  const items = tickets.filter(({ displayGroup }) => displayGroup === group);
  await app.send(setProfile({ ...profile, tickets }));
  const params = { items, index: 0, itemType: 'ticket', receipt: false } as const;
  await act(async () => navigationService.navigate(scene, params));
}

const isCodeMissing = () => document.body.textContent?.includes(danishTexts.BarcodeNotReady);

test.each(pages)(
  'a %s that is opened before its code is ready gets the code without a tap',
  async (_, group, scene) => {
    const app = await openAs('signe');
    app.park.moods.add({ path: 'GetProfile', drop: true, times: 1 });
    const before = app.requests('GetProfile');
    const see = () => [isCodeMissing(), app.requests('GetProfile') - before];
    await openWithoutCode(app, group, scene);
    await advanceClock(10_000);
    expect(see()).toEqual([true, 1]);
    await advanceClock(6000);
    expect(see()).toEqual([false, 2]);
    await advanceClock(60_000);
    expect(see()).toEqual([false, 2]);
  },
);

test('a missing code also comes after the phone’s clock was set back', async () => {
  const app = await openAs('signe');
  app.park.moods.add({ path: 'GetProfile', drop: true, times: 1 });
  await openWithoutCode(app, 'EntranceTicket', 'SCANNABLE_FULL_SCREEN_SCENE');
  await advanceClock(1000);
  jest.setSystemTime(Date.now() - 5 * HOUR);
  await advanceClock(15_000);
  expect(isCodeMissing()).toBe(false);
});

test.each(pages)(
  'the code of a %s comes after a new login if the old one is over',
  async (_, group, scene) => {
    const app = await openAs('signe');
    app.park.accounts.endLogins(app.park.accounts.find('signe@velora.test')!);
    await openWithoutCode(app, group, scene);
    await advanceClock(3000);
    expect([getScreen().name, isCodeMissing()]).toEqual(['LOGIN_METHOD_SCENE', true]);
    await app.send(logInAs('signe'));
    await advanceClock();
    expect([getScreen().name, isCodeMissing()]).toEqual([scene, false]);
  },
);

test('an expired login is not asked for while the member swipes past a missing code', async () => {
  const app = await openAs('signe');
  app.park.accounts.endLogins(app.park.accounts.find('signe@velora.test')!);
  noteTap();
  await openWithoutCode(app, 'EntranceTicket', 'SCANNABLE_FULL_SCREEN_SCENE');
  for (let swipes = 0; swipes < 4; swipes += 1) {
    await advanceClock(2000);
    noteTap();
  }
  expect(getScreen().name).toBe('SCANNABLE_FULL_SCREEN_SCENE');
  await advanceClock(5000);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
});

test('tickets that somebody else buys for the account appear on the open page', async () => {
  const app = await openAs('viggo');
  const before = app.requests('GetProfile');
  await app.send(appLinkRequest(scenes.getMitVeloraScene('ticketsAndTourpass')));
  await advanceClock(60_000);
  expect(document.body.textContent).toContain(danishLabels.TicketsAndTourpassNoTickets);

  const viggo = app.park.accounts.find('viggo@velora.test')!;
  const PrimaryContact = { ...viggo.profile.PrimaryContact!, Tickets: ticketsOfSigne(Date.now()) };
  viggo.profile = { ...viggo.profile, PrimaryContact };
  await advanceClock(60_000);
  expect(document.body.textContent).toContain('Dagsbillet, barn');

  // The page may stay open on thousands of phones.
  await advanceClock(HOUR);
  expect(app.requests('GetProfile') - before).toBeLessThan(40);
});

test('who taps the message about a moved ticket reads the new day at once', async () => {
  const app = await openAs('signe');
  await app.send(setInitialLoadCompleted());
  await app.send(appLinkRequest(scenes.getMitVeloraScene('ticketsAndTourpass')));
  await advanceClock(5000);

  const signe = app.park.accounts.find('signe@velora.test')!;
  const newDay = Date.now() + 5 * DAY;
  const [first, ...others] = ticketsOfSigne(Date.now());
  const Tickets = [{ ...first!, TicketDate: serverDate(newDay) }, ...others];
  signe.profile = {
    ...signe.profile,
    PrimaryContact: { ...signe.profile.PrimaryContact!, Tickets },
  };
  await app.send(pushNotificationLinkRequest('app:508'));
  await advanceClock(1000);
  expect(document.body.textContent).toContain(formatTicketDate(newDay));
});

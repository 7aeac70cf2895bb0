import { act } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { openAs } from '@/app/testNavigation';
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

test.each([
  ['ticket', 'EntranceTicket', 'SCANNABLE_FULL_SCREEN_SCENE'],
  ['package', 'PackageEntranceTourPass', 'DIGITAL_PACKAGE_SCENE'],
] as const)(
  'a %s that is opened before its code is ready gets the code without a tap',
  async (_, group, scene) => {
    const app = await openAs('signe');
    const profile = mitVeloraSelector.profile(app.store.getState());
    if (!profile) throw new Error('Not logged in');
    const tickets = profile.tickets.map((ticket) => ({ ...ticket, imageUrl: '' }));
    const items = tickets.filter(({ displayGroup }) => displayGroup === group);
    await app.send(setProfile({ ...profile, tickets }));

    app.park.moods.add({ path: 'GetProfile', drop: true, times: 1 });
    const before = app.requests('GetProfile');
    const see = () => [
      document.body.textContent?.includes(danishTexts.BarcodeNotReady),
      app.requests('GetProfile') - before,
    ];
    const params = { items, index: 0, itemType: 'ticket', receipt: false } as const;
    await act(async () => navigationService.navigate(scene, params));
    await advanceClock(10_000);
    expect(see()).toEqual([true, 1]);
    await advanceClock(6000);
    expect(see()).toEqual([false, 2]);
    await advanceClock(60_000);
    expect(see()).toEqual([false, 2]);
  },
);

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

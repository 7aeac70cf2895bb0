import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { mitVeloraSelector, setProfile } from '@/features/account/mitVeloraSlice';
import { DigitalPackageScene } from '@/features/passes/digitalPackages/DigitalPackageScene';
import { ScannableFullScreenScene } from '@/features/passes/scannable/ScannableFullScreenScene';

import { CategoryContentTicketsAndTourpass } from './CategoryContentTicketsAndTourpass';

holdClock();

async function openAsSigne() {
  const app = createTestApp();
  await app.loadData();
  await app.logIn('signe');
  return { ...app, profile: mitVeloraSelector.profile(app.store.getState())! };
}

test('a link to an empty ticket group shows the first group with tickets', async () => {
  const { store, render, profile } = await openAsSigne();
  const tickets = profile.tickets.filter(({ displayGroup }) =>
    ['TourPass', 'PackageEntranceTourPass'].includes(displayGroup ?? ''),
  );
  store.dispatch(setProfile({ ...profile, tickets }));

  const onSectionShown = jest.fn();
  const props = { onSectionShown, sectionToShowId: 'singleRideTickets' as const };
  render(<CategoryContentTicketsAndTourpass {...props} />);
  await advanceClock(1000);
  expect(screen.getAllByRole('radio').map((one) => one.getAttribute('aria-checked'))).toEqual([
    'true',
    'false',
  ]);
  screen.getByLabelText('Turpas, 3113');
  expect(onSectionShown).toHaveBeenCalledTimes(1);
});

test.each([
  ['ticket', 'TourPass', ScannableFullScreenScene],
  ['package', 'PackageEntranceTourPass', DigitalPackageScene],
])('the open page of a %s gets its code from the account', async (_, group, Scene) => {
  const { store, render, profile } = await openAsSigne();
  const ticket = profile.tickets.find(({ displayGroup }) => displayGroup === group)!;
  const items = [{ ...ticket, imageUrl: undefined }];
  store.dispatch(setProfile({ ...profile, tickets: items }));
  const params = { items, index: 0, itemType: 'ticket' as const, receipt: false };
  render(<Scene route={{ key: '1', name: '', params } as never} />);
  await advanceClock(1000);
  screen.getByText(danishTexts.BarcodeNotReady);
  await act(async () => void store.dispatch(setProfile(profile)));
  expect(screen.queryByText(danishTexts.BarcodeNotReady)).toBeNull();
});

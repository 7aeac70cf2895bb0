import { screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';

import { CategoryContentTicketsAndTourpass } from './CategoryContentTicketsAndTourpass';

holdClock();

test('a link to an empty ticket group shows the first group with tickets', async () => {
  const { store, render, loadData, logIn } = createTestApp();
  await loadData();
  await logIn('signe');
  const profile = mitVeloraSelector.profile(store.getState())!;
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

test('a screen reader says which ride ticket is used', async () => {
  const { render, loadData, logIn } = createTestApp();
  await loadData();
  await logIn('signe');
  const props = { onSectionShown: jest.fn(), sectionToShowId: 'singleRideTickets' as const };
  render(<CategoryContentTicketsAndTourpass {...props} />);
  await advanceClock(1000);
  const boats = screen.getAllByLabelText(/^Enkelttur: Svanebådene/);
  expect(boats.map((one) => one.getAttribute('aria-label'))).toEqual([
    'Enkelttur: Svanebådene, 2226',
    'Enkelttur: Svanebådene, Brugt, 2337',
  ]);
});

import { act, screen } from '@testing-library/react';

import { mitVeloraSelector, setProfile } from '@/features/account/mitVeloraSlice';
import { dataSaga } from '@/server/cache/dataSaga';

import { CategoryContentTicketsAndTourpass } from './CategoryContentTicketsAndTourpass';
import { openAsTicketHolder, advanceTimers } from './testTickets';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a link to an empty ticket group shows the first group with tickets', async () => {
  const { store, run, render } = await openAsTicketHolder();
  const loading = run(dataSaga);
  await advanceTimers(3000);
  await loading;
  const profile = mitVeloraSelector.profile(store.getState())!;
  const tickets = profile.tickets.filter(({ displayGroup }) =>
    ['TourPass', 'PackageEntranceTourPass'].includes(displayGroup ?? ''),
  );
  store.dispatch(setProfile({ ...profile, tickets }));

  const onSectionShown = jest.fn();
  const props = { onSectionShown, sectionToShowId: 'singleRideTickets' as const };
  render(<CategoryContentTicketsAndTourpass {...props} />);
  await act(() => advanceTimers(1000));
  expect(screen.getAllByRole('radio').map((one) => one.getAttribute('aria-checked'))).toEqual([
    'true',
    'false',
  ]);
  screen.getByLabelText('Turpas, 3113');
  expect(onSectionShown).toHaveBeenCalledTimes(1);
});

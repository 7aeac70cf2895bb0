import { fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';

import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { CategoryContentTicketsAndTourpass } from './CategoryContentTicketsAndTourpass';

holdClock();

test('a link to an empty ticket group shows the first group with tickets', async () => {
  const { store, render, loadData, logIn, park } = createTestApp();
  await loadData();
  await logIn('signe');
  // Keeps the tickets of this test.
  park.moods.add({ path: 'GetProfile', drop: true });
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
  screen.getByLabelText('Turpas, Spring køen over, 3113');
  expect(onSectionShown).toHaveBeenCalledTimes(1);
});

test('a ride pass in the account is upgraded without a scan', async () => {
  const { render, loadData, logIn, opened, requests } = createTestApp({ labels: danishLabels });
  await loadData();
  await logIn('signe');
  render(
    <CategoryContentTicketsAndTourpass onSectionShown={jest.fn()} sectionToShowId="tourpass" />,
  );
  await advanceClock(1000);
  fireEvent.click(screen.getByText(/^opgrader turpas$/i));
  await advanceClock(1000);
  const visualId = '300700003113';
  expect(opened).toMatchObject([{ name: 'TOURPASS_UPGRADE_SCENE', params: { visualId } }]);
  expect(requests('GetApplicableEntitlementOptions')).toBe(1);
});

test.each([
  ['rides', 'singleRideTickets', /^Enkelttur: Svanebådene/, { 2226: false, 2337: true }],
  [
    'entry, which let their holder in again on the same day',
    'entranceTickets',
    /voksen/,
    { 1002: false, 1117: false, 1445: false },
  ],
] as const)(
  'a screen reader says which tickets are used: for %s',
  async (_, section, name, used) => {
    const { render, loadData, logIn } = createTestApp();
    await loadData();
    await logIn('signe');
    const props = { onSectionShown: jest.fn(), sectionToShowId: section };
    render(<CategoryContentTicketsAndTourpass {...props} />);
    await advanceClock(1000);
    const labels = screen.getAllByLabelText(name).map((one) => one.getAttribute('aria-label')!);
    const isUsed = labels.map((label) => [label.slice(-4), label.includes(', Brugt, ')]);
    expect(Object.fromEntries(isUsed)).toEqual(used);
  },
);

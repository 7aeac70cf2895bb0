import { delay, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { ProfileTicket } from '@/features/account/profile/assembleProfile';
import { setAssingCardJustPurchasedPass } from '@/features/passes/assignCard/assignCardSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';

type Owned = { visualId: string };

/** What was not there before. */
const findNew = <Item extends Owned>(after: readonly Item[] = [], before: readonly Owned[] = []) =>
  after.filter(({ visualId }) => !before.some((old) => old.visualId === visualId));

function* findNewTickets(before: readonly Owned[] | undefined) {
  return findNew(yield* appSelect(mitVeloraSelector.tickets), before);
}

/** Where the account shows each kind of ticket; of several the first one here counts. */
const sections: [displayGroup: string, section: MitVeloraSection][] = [
  ['EntranceTicket', 'entranceTickets'],
  ['TourPass', 'tourpass'],
  ['PackageEntranceTourPass', 'packages'],
];

/** Opens the account where the new tickets are. */
export function* showNewTickets(before: readonly Owned[] | undefined) {
  const tickets = yield* findNewTickets(before);
  if (!tickets.length) return;
  const found = sections.find(([group]) => tickets.some((one) => one.displayGroup === group));
  if (found) yield* put(appLinkRequest(scenes.getMitVeloraScene(found[1])));
  yield* delay(1000);
}

const newestFirst = (one: ProfileTicket, other: ProfileTicket) =>
  (other.createdTime ?? 0) - (one.createdTime ?? 0);

/** A ride is waiting: its codes open at once, over the account that keeps them. */
export function* showRideTickets(before: readonly Owned[] | undefined) {
  const rides = (yield* findNewTickets(before))
    .filter(({ displayGroup }) => displayGroup === 'SingleRideTicket')
    .sort(newestFirst);
  yield* put(appLinkRequest(scenes.getMitVeloraScene('singleRideTickets')));
  yield* delay(500);
  yield* put(appLinkRequest(scenes.getScannableFullScreenScene(rides, 0, 'singleride', true)));
}

/** A single new season card is offered to its holder at once. */
export function* prepareCardAssignment(before: readonly Owned[] | undefined) {
  const passes = findNew(yield* appSelect(mitVeloraSelector.passes), before);
  const [only = null, ...others] = passes;
  yield* put(setAssingCardJustPurchasedPass(others.length ? null : only));
}

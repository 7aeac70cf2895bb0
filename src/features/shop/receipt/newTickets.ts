import { delay, put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { ProfileTicket } from '@/features/account/profile/assembleProfile';
import { setAssingCardJustPurchasedPass } from '@/features/passes/assignCard/assignCardSlice';
import { SINGLE_RIDE, ticketGroups } from '@/features/passes/tickets/ticketGroups';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import type { OpenPayment } from '@/features/shop/openPayments/openPayment';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';

import { isUpgrade } from './purchasesOnTheirWay';

type Owned = { visualId: string };

/** The items that were not in the account before the purchase. */
const findNew = <Item extends Owned>(after: readonly Item[] = [], before: readonly Owned[] = []) =>
  after.filter(({ visualId }) => !before.some((old) => old.visualId === visualId));

/** An order, and the tickets that the account contained before it. */
export type PlacedOrder = {
  payment: OpenPayment;
  products: PurchasedProduct[];
  before: readonly Owned[] | undefined;
};

/**
 * Another phone on the same account may have bought tickets, too. So these are only the tickets of
 * this order, if the server has named them (`products`).
 */
const findNewTickets =
  ({ products, before }: PlacedOrder) =>
  (state: AppState) => {
    const tickets = findNew(mitVeloraSelector.tickets(state), before);
    const ordered = products.flatMap(({ VisualId }) => VisualId || []);
    return ordered.length ? tickets.filter(({ visualId }) => ordered.includes(visualId)) : tickets;
  };

/** The first section of the account that contains one of these tickets. */
const findSection = (tickets: readonly ProfileTicket[]) =>
  ticketGroups.find((group) =>
    tickets.some(({ displayGroup }) => displayGroup === group.displayGroup),
  )?.section;

/** Where tickets will appear that have not arrived yet. */
const upcoming: Partial<Record<PurchaseContext, MitVeloraSection>> = {
  REGULAR: 'ticketsAndTourpass',
  SINGLE_RIDE: 'singleRideTickets',
};

/**
 * The section of the account with what was bought or upgraded. If it has not arrived yet, the section
 * in which it will appear.
 */
export const sectionOfOrder =
  (order: PlacedOrder) =>
  (state: AppState): MitVeloraSection => {
    const { payment } = order;
    const section = findSection(findNewTickets(order)(state));
    if (section) return section;
    if (!isUpgrade(payment)) return upcoming[payment.purchaseContext] ?? 'veloraCards';
    const upgraded = payment.lines?.map(({ upgradedPass }) => upgradedPass);
    const isCard = mitVeloraSelector
      .passes(state)
      ?.some((card) => upgraded?.includes(card.visualId));
    return isCard ? 'veloraCards' : 'tourpass';
  };

/** Opens the section of the account that contains the new tickets. */
export function* showNewTickets(order: PlacedOrder) {
  const tickets = yield* appSelect(findNewTickets(order));
  if (!tickets.length) return;
  const section = findSection(tickets);
  if (section) yield* put(appLinkRequest(scenes.getMitVeloraScene(section)));
  yield* delay(1000);
}

const newestFirst = (one: ProfileTicket, other: ProfileTicket) =>
  (other.createdTime ?? 0) - (one.createdTime ?? 0);

/** Empty if the account does not contain them yet. */
export const findNewRideTickets = (order: PlacedOrder) => (state: AppState) =>
  findNewTickets(order)(state)
    .filter(({ displayGroup }) => displayGroup === SINGLE_RIDE)
    .sort(newestFirst);

/** Opens the account and, above it, the codes of the new ride tickets. */
export function* showRideTickets(rides: ProfileTicket[]) {
  yield* put(appLinkRequest(scenes.getMitVeloraScene('singleRideTickets')));
  yield* delay(500);
  yield* put(appLinkRequest(scenes.getScannableFullScreenScene(rides, 0, 'singleride', true)));
}

/** If exactly one season card was bought, the account offers to assign it. */
export function* prepareCardAssignment(before: readonly Owned[] | undefined) {
  const passes = findNew(yield* appSelect(mitVeloraSelector.passes), before);
  const [only = null, ...others] = passes;
  yield* put(setAssingCardJustPurchasedPass(others.length ? null : only));
}

import { put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { setAssingCardJustPurchasedPass } from '@/features/passes/assignCard/assignCardSlice';
import { numbersOf } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import { SINGLE_RIDE, ticketGroups, TOUR_PASS } from '@/features/passes/tickets/ticketGroups';
import { countProducts } from '@/features/shop/basket/basketSlice';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import { isUpgrade, type OpenPayment } from '@/features/shop/openPayments/openPayment';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

import { isSentByMail } from './orderSize';

type Owned = { visualId: string };

type Order = { products: readonly PurchasedProduct[]; before: readonly Owned[] | undefined };

/**
 * The items of an order, by the numbers that the server has named. Without numbers, the items that
 * were not in the account `before` the order. That may be wrong: another phone on the same account may
 * have bought something, too, or the account was loaded between the payment and the order.
 */
function findOrdered<Item extends Owned>(items: readonly Item[] = [], order: Order) {
  const { products, before = [] } = order;
  const ordered = numbersOf(products);
  return items.filter(({ visualId }) =>
    ordered.length ? ordered.includes(visualId) : !before.some((old) => old.visualId === visualId),
  );
}

/** An order, and the tickets that the account contained before it. */
export type PlacedOrder = Order & { payment: OpenPayment; products: PurchasedProduct[] };

const isUpgraded =
  ({ payment }: PlacedOrder) =>
  ({ visualId }: Owned) =>
    Boolean(payment.lines?.some(({ upgradedPasses }) => upgradedPasses?.includes(visualId)));

/** Without the ride passes that the order upgrades. */
const findNewTickets = (order: PlacedOrder) => (state: AppState) =>
  findOrdered(mitVeloraSelector.tickets(state), order).filter((one) => !isUpgraded(order)(one));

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
    // Tickets that come by mail are not in the account, so it must not open with "no tickets".
    if (isSentByMail(countProducts(payment.lines))) return 'veloraCards';
    const section = findSection(findNewTickets(order)(state));
    if (section) return section;
    if (!isUpgrade(payment)) return upcoming[payment.purchaseContext] ?? 'veloraCards';
    if (mitVeloraSelector.passes(state)?.some(isUpgraded(order))) return 'veloraCards';
    const isTourPass = ({ displayGroup }: ProfileTicket) => displayGroup === TOUR_PASS;
    // The wristband may come from a ticket booth. Then only its photos are in the account.
    return mitVeloraSelector.tickets(state)?.some(isTourPass) ? 'tourpass' : 'tourPhotos';
  };

const newestFirst = (one: ProfileTicket, other: ProfileTicket) =>
  (other.createdTime ?? 0) - (one.createdTime ?? 0);

/** Empty if the account does not contain them yet. */
export const findNewRideTickets = (order: PlacedOrder) => (state: AppState) =>
  findNewTickets(order)(state)
    .filter(({ displayGroup }) => displayGroup === SINGLE_RIDE)
    .sort(newestFirst);

/** If exactly one season card was bought, the account offers to assign it. */
export function* prepareCardAssignment({ products, before }: Order) {
  // The server may name only some of the cards.
  const named = products.every(({ VisualId }) => VisualId) ? products : [];
  const passes = findOrdered(yield* appSelect(mitVeloraSelector.passes), {
    products: named,
    before,
  });
  const [only = null, ...others] = passes;
  yield* put(setAssingCardJustPurchasedPass(others.length ? null : only));
}

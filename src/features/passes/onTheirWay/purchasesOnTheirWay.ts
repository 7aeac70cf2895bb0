import isEqual from 'fast-deep-equal';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { isTicketSwiped } from '@/features/passes/tickets/isTicketSwiped';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';

/** What a purchase can change about the cards and tickets in the account. */
export function belongings(state: AppState) {
  const { passes = [], tickets = [] } = mitVeloraSelector.profile(state) ?? {};
  return [
    ...passes.map(({ visualId, appliedEntitlements, kind, paymentMethodId }) => ({
      visualId,
      details: JSON.stringify([appliedEntitlements, kind, paymentMethodId]),
    })),
    ...tickets.map(({ visualId, appliedEntitlements }) => ({
      visualId,
      details: JSON.stringify([appliedEntitlements]),
    })),
  ];
}

type Belongings = ReturnType<typeof belongings>;

/** A purchase that the buyer's account does not contain yet. */
export type PurchaseOnItsWay = {
  /** The account. A new one has no id until its address is confirmed. */
  memberId?: string;
  email: string | null;
  /** Empty for upgrades, and if the server has not named what was bought. */
  products: readonly PurchasedProduct[];
  isUpgrade: boolean;
  /** What the account contained before the purchase. */
  before: Belongings;
  /** Epoch milliseconds. */
  orderedAt: number;
};

/** The buyer may be offline at the gate, so the phone needs the code before that. */
const isWithoutCode = (visualId: string) => (state: AppState) => {
  const ticket = mitVeloraSelector
    .profile(state)
    ?.tickets.find((candidate) => candidate.visualId === visualId);
  return Boolean(ticket && !ticket.imageUrl && !isTicketSwiped(ticket)(state));
};

/** The numbers of the cards and tickets that were bought. The server may leave them out. */
export const numbersOf = (products: readonly PurchasedProduct[]) =>
  products.flatMap(({ VisualId }) => VisualId || []);

type Awaited = Pick<PurchaseOnItsWay, 'products' | 'before'>;

/** The account shows what was bought, maybe without its code. */
const hasArrived =
  ({ products, before }: Awaited) =>
  (state: AppState) => {
    const now = belongings(state);
    const numbers = numbersOf(products);
    if (!numbers.length) return !isEqual(now, before);
    return numbers.every((number) => now.some(({ visualId }) => visualId === number));
  };

export const isInAccount = (purchase: Awaited) => (state: AppState) =>
  hasArrived(purchase)(state) &&
  !numbersOf(purchase.products).some((number) => isWithoutCode(number)(state));

const isSeasonCard = ({ ProductType }: PurchasedProduct) =>
  ProductType === 'MembershipSubscriptionProduct';

export const mayBringCards = ({ products }: PurchaseOnItsWay) =>
  !products.length || products.some(isSeasonCard);

const { mobilePayPurchaseData, purchasesOnTheirWay } = persistentStorage;

/** The buyer is the member who is logged in, who may have no address. */
const isOwn =
  (state: AppState) =>
  ({ memberId, email }: Pick<PurchaseOnItsWay, 'memberId' | 'email'>) => {
    const ownEmail = mitVeloraSelector.primaryEmail(state);
    return memberId
      ? memberId === mitVeloraSelector.memberId(state)
      : ownEmail !== null && email === ownEmail;
  };

/** What is on its way to the account of the member who is logged in. */
export const findOnTheirWay = (state: AppState) =>
  (purchasesOnTheirWay.get() ?? []).filter(isOwn(state));

/** The same without tickets that lack only their code, which may come on the day of the visit. */
export const findMissing = (state: AppState) =>
  findOnTheirWay(state).filter((purchase) => !hasArrived(purchase)(state));

/** Whether new season cards, or new tickets, are missing in the account. */
export function useIsPurchaseOnItsWay(what: 'cards' | 'tickets') {
  // Renders again also when only the stored value has changed.
  useStored(purchasesOnTheirWay);
  return useAppSelector((state) =>
    findMissing(state).some(
      ({ products, isUpgrade }) =>
        !isUpgrade &&
        (!products.length || products.some((one) => isSeasonCard(one) === (what === 'cards'))),
    ),
  );
}

/**
 * Whether the member may have paid for tickets, and nobody knows yet. Does not count a page of the bank
 * that the member has left: usually, nothing was paid there.
 */
export function useIsTicketPaymentOpen() {
  useStored(mobilePayPurchaseData);
  return useAppSelector((state) =>
    (mobilePayPurchaseData.get() ?? [])
      .filter(isOwn(state))
      .some(
        ({ purchaseContext, way, paidAt }) =>
          ['REGULAR', 'SINGLE_RIDE'].includes(purchaseContext) &&
          (way !== 'page' || paidAt !== undefined),
      ),
  );
}

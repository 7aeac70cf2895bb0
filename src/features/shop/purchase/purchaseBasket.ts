import type { Action } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import {
  keepMembershipStart,
  membershipBasketSelectors,
  resetMembershipBasket,
} from '@/features/seasonCards/basket/membershipBasketSlice';
import { modifyMembershipBasketQuantityRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { seasonCardBasket } from '@/features/seasonCards/basket/seasonCardBasket';
import {
  membershipPaymentBasketIdSet,
  membershipPaymentSelectors,
} from '@/features/seasonCards/payment/membershipPaymentSlice';
import { cardUpgradeBasket } from '@/features/seasonCards/upgrade/cardUpgradeBasket';
import {
  resetUpgradeBasket,
  upgradeBasketSelectors,
} from '@/features/seasonCards/upgrade/upgradeBasketSlice';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { basketCertaintySelectors } from '@/features/shop/basket/basketCertaintySlice';
import { newBasketItem } from '@/features/shop/basket/basketItem';
import {
  basketSelectors,
  countProducts,
  resetBasket,
  resetRideBasket,
  rideBasketSelectors,
} from '@/features/shop/basket/basketSlice';
import type { ServerBasket } from '@/features/shop/basket/changeBasket';
import { rideBasket, ticketBasket } from '@/features/shop/basket/ticketBasket';
import { findByBasketId } from '@/features/shop/openPayments/storedPayments';
import { isSentByMail } from '@/features/shop/receipt/orderSize';

import type { PurchaseContext } from './purchaseContexts';
import { purchaseSelectors } from './purchaseSlice';

type Read<Value> = (state: AppState) => Value;

/** A kind of ticket or season card in a basket. */
export type BasketLine = {
  productId: string;
  quantity: number;
  /** The day of a ticket, in epoch milliseconds. */
  date?: number | null;
  /** The shop category in which it was chosen. */
  categoryId?: string;
  /** The numbers of the tour passes that it upgrades. Known only for lines that were paid. */
  upgradedPasses?: readonly string[];
};

type PurchaseBasket = {
  id: Read<string | null | undefined>;
  empty: () => Action;
  /** What is in the basket, and how to add more. */
  lines?: Read<readonly BasketLine[]>;
  add?: (line: BasketLine) => Action;
  /** Makes the next basket start on the same day as this one. */
  keepStart?: Read<Action>;
  /** In kroner. */
  total: Read<number | undefined>;
  /** The user has made changes that the server has not confirmed. */
  hasOpenChanges?: Read<boolean>;
  /** Left out when the basket cannot be changed. */
  server?: ServerBasket;
};

const tickets: PurchaseBasket = {
  id: basketSelectors.basketId,
  empty: resetBasket,
  lines: basketSelectors.orderLines,
  add: ({ productId, quantity, date = null, categoryId }) =>
    addToBasketActionQueueRequest({
      type: 'add',
      basketItem: newBasketItem({
        productId,
        quantity,
        selectedDate: date,
        conceptId: categoryId,
      }),
    }),
  total: basketSelectors.basketTotalPrice,
  hasOpenChanges: basketSelectors.hasActionsInQueue,
  server: ticketBasket,
};

const cardUpgrade: PurchaseBasket = {
  id: upgradeBasketSelectors.basketId,
  empty: resetUpgradeBasket,
  lines: upgradeBasketSelectors.lines,
  total: upgradeBasketSelectors.basketPrice,
  server: cardUpgradeBasket,
};

/** Purchases that have their own basket. All others use the ticket basket. */
const baskets: Partial<Record<PurchaseContext, PurchaseBasket>> = {
  MEMBERSHIP: {
    id: membershipBasketSelectors.basketId,
    empty: resetMembershipBasket,
    lines: membershipBasketSelectors.wantedLines,
    add: ({ productId, quantity, categoryId }) =>
      modifyMembershipBasketQuantityRequest({ id: productId }, quantity, categoryId),
    keepStart: (state) =>
      keepMembershipStart({
        options: membershipBasketSelectors.membershipOptions(state),
        startDate: membershipBasketSelectors.wantedStartDate(state),
      }),
    total: membershipBasketSelectors.basketTotal,
    hasOpenChanges: membershipBasketSelectors.hasOpenChanges,
    server: seasonCardBasket,
  },
  SINGLE_RIDE: {
    id: rideBasketSelectors.basketId,
    empty: resetRideBasket,
    lines: rideBasketSelectors.orderLines,
    total: rideBasketSelectors.basketTotalPrice,
    server: rideBasket,
  },
  // The card is only saved. Nothing is charged now.
  ADD_CARD: {
    id: membershipPaymentSelectors.basketId,
    empty: () => membershipPaymentBasketIdSet(''),
    total: () => 0,
  },
  UPGRADE_CARD: cardUpgrade,
  UPGRADE_KVR_CARD: cardUpgrade,
};

/** The basket that is bought in a context. */
export const basketFor = (context: PurchaseContext) => baskets[context] ?? tickets;

const currentBasket = (state: AppState) => basketFor(purchaseSelectors.purchaseContext(state));

export const basketIdFor = (context: PurchaseContext) => (state: AppState) =>
  basketFor(context).id(state) ?? null;

const idsOf: Read<{ id?: string; newestId?: string }>[] = [
  basketSelectors.basket,
  rideBasketSelectors.basket,
  membershipBasketSelectors.basket,
];

/**
 * The id that requests about a basket send: the server may name it by a new one in each reply. That of
 * a paid basket is stored with the payment.
 */
export const idToSend = (id: string | null) => (state: AppState) =>
  idsOf.map((read) => read(state)).find((basket) => basket.id === id)?.newestId ||
  findByBasketId(id)?.newestId ||
  id;

/** The basket that is being bought. */
export const purchaseBasketId = (state: AppState) => currentBasket(state).id(state) ?? null;

/** The amount that the buyer will pay, in kroner. */
export const purchaseTotal = (state: AppState) => currentBasket(state).total(state) ?? 0;

/** Whether the tickets come only by mail and never into the account, because there are so many. */
export const isPurchaseSentByMail = (state: AppState) =>
  isSentByMail(countProducts(currentBasket(state).lines?.(state)));

/** Whether the app shows the total that the server would charge. The user cannot pay before. */
export const isTotalCertainFor = (context: PurchaseContext) => (state: AppState) => {
  const { server, hasOpenChanges } = basketFor(context);
  if (hasOpenChanges?.(state)) return false;
  return !server || basketCertaintySelectors.isCertain(server.name)(state);
};

/** The same for the basket that is being bought. */
export const isTotalCertain = (state: AppState) =>
  isTotalCertainFor(purchaseSelectors.purchaseContext(state))(state);

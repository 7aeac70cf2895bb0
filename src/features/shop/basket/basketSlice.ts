import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import type { CalendarItem } from '@/features/shop/calendar/productCalendar';

import type { OrderLine, ShopBasket } from './assembleBasket';
import type { BasketAction } from './basketItem';

type BasketState = {
  /** The last basket that the server sent. */
  basket: ShopBasket;
  /** Tickets for a single ride have a basket of their own, which the shop does not show. */
  rideBasket: ShopBasket;
  /** Changes that have not been sent yet, oldest first. */
  basketActionQueue: BasketAction[];
  /** Changes that were sent and have no answer yet. */
  basketActionsSent: BasketAction[];
  /** The day that the user has chosen in the shop. */
  selectedCalendarItem?: CalendarItem;
};

const initialState: BasketState = {
  basket: {},
  rideBasket: {},
  basketActionQueue: [],
  basketActionsSent: [],
};

const noLines: OrderLine[] = [];

export const countProducts = (lines: readonly Pick<OrderLine, 'quantity'>[] = noLines) =>
  lines.reduce((sum, { quantity }) => sum + quantity, 0);

const isNewProduct = ({ basketItem }: BasketAction) => basketItem.orderLineId === null;

/** Whether both change the same line. New products are compared by product and day. */
export const isSameLine = (one: BasketAction, other: BasketAction) =>
  one.basketItem.orderLineId === other.basketItem.orderLineId &&
  (!isNewProduct(one) ||
    (one.basketItem.productId === other.basketItem.productId &&
      one.basketItem.selectedDate === other.basketItem.selectedDate));

/**
 * The server may name a basket by a new id in each reply. The app recognises it by the first one.
 * So a basket must be emptied before another one takes its place.
 */
const update = (old: ShopBasket, basket: ShopBasket) => ({ ...basket, id: old.id || basket.id });

const slice = createSlice({
  name: 'basket',
  initialState,
  reducers: {
    setBasket: (state, { payload }: PayloadAction<ShopBasket>) => {
      state.basket = update(state.basket, payload);
    },
    resetBasket: (state) => {
      state.basket = {};
      // The next basket does not have the lines that these were about to change.
      state.basketActionQueue = state.basketActionQueue.filter(isNewProduct);
    },
    setRideBasket: (state, { payload }: PayloadAction<ShopBasket>) => {
      state.rideBasket = update(state.rideBasket, payload);
    },
    resetRideBasket: (state) => {
      state.rideBasket = {};
    },
    addToBasketActionQueue: (state, { payload }: PayloadAction<BasketAction>) => {
      const others = state.basketActionQueue.filter((waiting) => !isSameLine(waiting, payload));
      state.basketActionQueue = [...others, payload];
    },
    /** The changes in the queue are being sent. */
    sendBasketActionQueue: (state) => {
      state.basketActionsSent = state.basketActionQueue;
      state.basketActionQueue = [];
    },
    basketActionsAnswered: (state) => {
      state.basketActionsSent = [];
    },
    setSelectedCalendarItem: (state, { payload }: PayloadAction<CalendarItem | undefined>) => {
      state.selectedCalendarItem = payload;
    },
  },
});

export const basketReducer = slice.reducer;
export const {
  setBasket,
  resetBasket,
  setRideBasket,
  resetRideBasket,
  addToBasketActionQueue,
  sendBasketActionQueue,
  basketActionsAnswered,
  setSelectedCalendarItem,
} = slice.actions;

const selectorsOf = (basket: (state: AppState) => ShopBasket) => ({
  basket,
  basketId: (state: AppState) => basket(state).id ?? null,
  orderLines: (state: AppState) => basket(state).orderLines ?? noLines,
  basketTotalPrice: (state: AppState) => basket(state).totalWithDiscount ?? 0,
});

export const rideBasketSelectors = selectorsOf((state) => state.basket.rideBasket);

const tickets = selectorsOf((state) => state.basket.basket);

export const basketSelectors = {
  ...tickets,
  /** Free tickets are ordered like all others, so a total of 0 does not mean that it is empty. */
  basketIsEmpty: (state: AppState) => tickets.orderLines(state).length === 0,
  basketActionQueue: (state: AppState) => state.basket.basketActionQueue,
  basketActionsSent: (state: AppState) => state.basket.basketActionsSent,
  /** The server has not confirmed all changes, so the user cannot pay yet. */
  hasActionsInQueue: (state: AppState) =>
    state.basket.basketActionQueue.length > 0 || state.basket.basketActionsSent.length > 0,
  /** The user's last change of a line that the server has not confirmed. */
  getOpenAction:
    (line: BasketAction) =>
    ({ basket }: AppState) =>
      [...basket.basketActionsSent, ...basket.basketActionQueue].findLast((action) =>
        isSameLine(action, line),
      ),
  selectedCalendarItem: (state: AppState) => state.basket.selectedCalendarItem,
  hasDiscountOrderline: (state: AppState) =>
    Boolean(tickets.basket(state).discountOrderLines?.length),
};

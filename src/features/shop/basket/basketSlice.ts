import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import type { CalendarItem } from '@/features/shop/calendar/productCalendar';

import type { OrderLine, ShopBasket } from './assembleBasket';
import type { BasketAction } from './basketItem';

type BasketState = {
  /** As the server last told it. */
  basket: ShopBasket;
  /** Changes that wait to be sent, oldest first. */
  basketActionQueue: BasketAction[];
  /** Changes that the server has not answered yet. */
  basketActionsSent: BasketAction[];
  /** The day that is chosen in the shop. */
  selectedCalendarItem?: CalendarItem;
  /** How many products the last basket held; it outlives a reset, for the confirmation. */
  quantity?: number;
};

const initialState: BasketState = { basket: {}, basketActionQueue: [], basketActionsSent: [] };

const noLines: OrderLine[] = [];

export const countProducts = (lines: readonly OrderLine[] = noLines) =>
  lines.reduce((sum, { quantity }) => sum + quantity, 0);

/** Two changes of one line; the line of a new product is known by the product and its day. */
export const isSameLine = (one: BasketAction, other: BasketAction) =>
  one.basketItem.orderLineId === other.basketItem.orderLineId &&
  (one.basketItem.orderLineId !== null ||
    (one.basketItem.productId === other.basketItem.productId &&
      one.basketItem.selectedDate === other.basketItem.selectedDate));

const slice = createSlice({
  name: 'basket',
  initialState,
  reducers: {
    setBasket: (state, { payload }: PayloadAction<ShopBasket>) => {
      state.basket = payload;
      state.quantity = countProducts(payload.orderLines);
    },
    resetBasket: (state) => {
      state.basket = {};
    },
    addToBasketActionQueue: (state, { payload }: PayloadAction<BasketAction>) => {
      const others = state.basketActionQueue.filter((waiting) => !isSameLine(waiting, payload));
      state.basketActionQueue = [...others, payload];
    },
    resetBasketActionQueue: (state) => {
      state.basketActionQueue = [];
    },
    /** All that waits is on its way. */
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
  addToBasketActionQueue,
  resetBasketActionQueue,
  sendBasketActionQueue,
  basketActionsAnswered,
  setSelectedCalendarItem,
} = slice.actions;

const basket = (state: AppState) => state.basket.basket;

export const basketSelectors = {
  basket,
  basketId: (state: AppState) => basket(state).id ?? null,
  orderLines: (state: AppState) => basket(state).orderLines ?? noLines,
  /** Free products alone are nothing that could be paid for. */
  basketIsEmpty: (state: AppState) =>
    !basket(state).orderLines?.length || basket(state).totalWithDiscount === 0,
  basketTotalPrice: (state: AppState) => basket(state).totalWithDiscount ?? 0,
  basketActionQueue: (state: AppState) => state.basket.basketActionQueue,
  basketActionsSent: (state: AppState) => state.basket.basketActionsSent,
  /** The basket is not what the visitor sees yet: nothing may be paid now. */
  hasActionsInQueue: (state: AppState) =>
    state.basket.basketActionQueue.length > 0 || state.basket.basketActionsSent.length > 0,
  /** What the visitor has asked for last of a line (or of a product's day), answered or not. */
  getOpenAction:
    (line: BasketAction) =>
    ({ basket }: AppState) =>
      [...basket.basketActionsSent, ...basket.basketActionQueue].findLast((action) =>
        isSameLine(action, line),
      ),
  selectedCalendarItem: (state: AppState) => state.basket.selectedCalendarItem,
  quantity: (state: AppState) => state.basket.quantity,
  hasDiscountOrderline: (state: AppState) => Boolean(basket(state).discountOrderLines?.length),
};

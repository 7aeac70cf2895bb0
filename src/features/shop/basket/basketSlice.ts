import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import type { CalendarItem } from '@/features/shop/calendar/productCalendar';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  resetPurchaseInformation,
  setPurchaseContext,
} from '@/features/shop/purchase/purchaseSlice';

import type { OrderLine, ShopBasket } from './assembleBasket';
import type { BasketAction } from './basketItem';

type BasketState = {
  /** The last basket that the server sent. */
  basket: ShopBasket;
  /** Changes that have not been sent yet, oldest first. */
  basketActionQueue: BasketAction[];
  /** Changes that were sent and have no answer yet. */
  basketActionsSent: BasketAction[];
  /** The basket has tickets for a single ride. The shop never shows or sells them. */
  isForRide?: boolean;
  /** The day that the user has chosen in the shop. */
  selectedCalendarItem?: CalendarItem;
  /** The number of products in the last basket. Kept after a reset, for the confirmation screen. */
  quantity?: number;
};

const initialState: BasketState = { basket: {}, basketActionQueue: [], basketActionsSent: [] };

const noLines: OrderLine[] = [];

export const countProducts = (lines: readonly OrderLine[] = noLines) =>
  lines.reduce((sum, { quantity }) => sum + quantity, 0);

/** Whether both change the same line. New products are compared by product and day. */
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
  extraReducers: (builder) =>
    void builder.addMatcher(
      isAnyOf(setPurchaseContext, resetPurchaseInformation),
      (state, { payload }) => {
        const isForRide = payload === PURCHASE_FLOW_CONTEXT.SINGLE_RIDE;
        // Another purchase begins, so the ride tickets were not bought.
        if (state.isForRide && !isForRide) state.basket = {};
        state.isForRide = isForRide;
      },
    ),
});

export const basketReducer = slice.reducer;
export const {
  setBasket,
  resetBasket,
  addToBasketActionQueue,
  sendBasketActionQueue,
  basketActionsAnswered,
  setSelectedCalendarItem,
} = slice.actions;

const basket = (state: AppState) => state.basket.basket;

export const basketSelectors = {
  basket,
  basketId: (state: AppState) => basket(state).id ?? null,
  orderLines: (state: AppState) => basket(state).orderLines ?? noLines,
  /** A basket with only free products counts as empty, since there is nothing to pay. */
  basketIsEmpty: (state: AppState) =>
    !basket(state).orderLines?.length || basket(state).totalWithDiscount === 0,
  basketTotalPrice: (state: AppState) => basket(state).totalWithDiscount ?? 0,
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
  quantity: (state: AppState) => state.basket.quantity,
  hasDiscountOrderline: (state: AppState) => Boolean(basket(state).discountOrderLines?.length),
};

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type {
  MembershipBasketRecord,
  MembershipMiniBasket,
  MembershipOptions,
} from './assembleMembershipBasket';
import { monthlyMembershipBasket } from './membershipRows';

export type MembershipChanges = {
  /** How many there are to be, by the card's product id. */
  quantities: Partial<Record<string, { quantity: number; categoryId?: string }>>;
  /** A value of the option list `validFrom`. */
  startDate?: number;
};

type MembershipBasketState = {
  basket: MembershipBasketRecord;
  membershipOptions?: MembershipOptions;
  /** What the basket costs at checkout. */
  miniBasket?: MembershipMiniBasket;
  /** What the visitor wants and the server has not confirmed yet. */
  openChanges: MembershipChanges;
};

const initialState: MembershipBasketState = { basket: {}, openChanges: { quantities: {} } };

const slice = createSlice({
  name: 'membershipBasket',
  initialState,
  reducers: {
    setMembershipBasket: (state, { payload }: PayloadAction<MembershipBasketRecord>) => {
      state.basket = payload;
    },
    setMembershipOptions: (state, { payload }: PayloadAction<MembershipOptions>) => {
      state.membershipOptions = payload;
    },
    setMembershipMiniBasket: (state, { payload }: PayloadAction<MembershipMiniBasket>) => {
      state.miniBasket = payload;
    },
    wishMembershipQuantity: (
      { openChanges },
      { payload }: PayloadAction<{ productId: string; quantity: number; categoryId?: string }>,
    ) => {
      const { productId, ...wish } = payload;
      openChanges.quantities[productId] = wish;
    },
    wishMembershipStartDate: ({ openChanges }, { payload }: PayloadAction<number>) => {
      openChanges.startDate = payload;
    },
    /** The server has carried these out; what was changed once more meanwhile stays open. */
    settleMembershipChanges: ({ openChanges }, { payload }: PayloadAction<MembershipChanges>) => {
      for (const [id, sent] of Object.entries(payload.quantities)) {
        if (openChanges.quantities[id]?.quantity === sent?.quantity) {
          delete openChanges.quantities[id];
        }
      }
      if (openChanges.startDate === payload.startDate) delete openChanges.startDate;
    },
    resetMembershipBasket: () => initialState,
  },
});

export const membershipBasketReducer = slice.reducer;
export const {
  setMembershipBasket,
  setMembershipOptions,
  setMembershipMiniBasket,
  wishMembershipQuantity,
  wishMembershipStartDate,
  settleMembershipChanges,
  resetMembershipBasket,
} = slice.actions;

const basket = (state: AppState) => state.membershipBasket.basket;

const totalProducts = (state: AppState) =>
  (basket(state).quantities ?? []).reduce((sum, { quantity }) => sum + quantity, 0);

const openChanges = (state: AppState) => state.membershipBasket.openChanges;

export const membershipBasketSelectors = {
  basket,
  basketId: (state: AppState) => basket(state).id ?? null,
  basketIsEmpty: (state: AppState) => !basket(state).quantities?.some((line) => line.quantity > 0),
  totalProducts,
  basketTotal: (state: AppState) => basket(state).total ?? 0,
  /** A basket that costs nothing counts as paid by the year. */
  isMonthlyPeriod: (state: AppState) =>
    Boolean(basket(state).total) && monthlyMembershipBasket(basket(state)),
  membershipOptions: (state: AppState) => state.membershipBasket.membershipOptions,
  miniBasket: (state: AppState) => state.membershipBasket.miniBasket,
  openChanges,
  /** What is shown may not be what would be paid. */
  hasOpenChanges: (state: AppState) =>
    openChanges(state).startDate !== undefined ||
    Object.keys(openChanges(state).quantities).length > 0,
  /** How many of a card the visitor wants. */
  wantedQuantity: (productId: string | undefined) => (state: AppState) =>
    openChanges(state).quantities[productId ?? '']?.quantity ??
    basket(state).quantities?.find((line) => line.productId === productId)?.quantity ??
    0,
  /** The start that the visitor wants. */
  wantedStartDate: (state: AppState) =>
    openChanges(state).startDate ?? basket(state).subscriptionValidFromValue,
};

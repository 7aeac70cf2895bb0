import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import {
  setMembershipUpgradeOptions,
  setShopMenuMemberships,
  setShopPrices,
} from '@/features/park/products/productsSlice';

/** The baskets that the server keeps for this phone. Tour pass upgrades are in `tickets`. */
export type BasketName = 'tickets' | 'ride' | 'seasonCards' | 'cardUpgrade';

type Certainty = {
  /** A request that may change the basket is running. */
  isChanging?: boolean;
  /** A change got no answer, and the basket could not be loaded since. */
  isLost?: boolean;
  /** When the server last sent the total. Epoch milliseconds. */
  totalAt?: number;
};

/** For each basket: whether the app shows the same total as the server would charge. */
const slice = createSlice({
  name: 'basketCertainty',
  initialState: {} as Partial<Record<BasketName, Certainty>>,
  reducers: {
    basketChangeBegun: (state, { payload: name }: PayloadAction<BasketName>) => {
      state[name] = { ...state[name], isChanging: true };
    },
    basketChangeEnded: (
      state,
      { payload: { name, isLost } }: PayloadAction<{ name: BasketName; isLost: boolean }>,
    ) => {
      state[name] = { ...state[name], isChanging: false, isLost };
    },
    basketFound: (state, { payload: name }: PayloadAction<BasketName>) => {
      state[name] = { ...state[name], isLost: false };
    },
    basketLost: (state, { payload: name }: PayloadAction<BasketName>) => {
      state[name] = { ...state[name], isLost: true };
    },
    /** The server has refused the basket, so its total counts as old. */
    totalDoubted: (state, { payload: name }: PayloadAction<BasketName>) => {
      state[name] = { ...state[name], totalAt: 0 };
    },
    totalReceived: {
      prepare: (name: BasketName) => ({ payload: { name, totalAt: Date.now() } }),
      reducer: (
        state,
        { payload: { name, totalAt } }: PayloadAction<{ name: BasketName; totalAt: number }>,
      ) => {
        state[name] = { ...state[name], totalAt };
      },
    },
  },
  extraReducers: (builder) =>
    // The park has changed its prices or its season cards, so all totals count as old.
    builder.addMatcher(
      isAnyOf(setShopPrices, setShopMenuMemberships, setMembershipUpgradeOptions),
      (state) => {
        for (const basket of Object.values(state)) basket.totalAt = 0;
      },
    ),
});

export const basketCertaintyReducer = slice.reducer;
export const {
  basketChangeBegun,
  basketChangeEnded,
  basketFound,
  basketLost,
  totalDoubted,
  totalReceived,
} = slice.actions;

export const basketCertaintySelectors = {
  isChanging: (name: BasketName) => (state: AppState) =>
    Boolean(state.basketCertainty[name]?.isChanging),
  /** A change got no answer. The screens explain this to the user. */
  isLost: (name: BasketName) => (state: AppState) => Boolean(state.basketCertainty[name]?.isLost),
  totalAt: (name: BasketName) => (state: AppState) => state.basketCertainty[name]?.totalAt ?? 0,
  /** The user can accept and pay the basket only while this is true. */
  isCertain: (name: BasketName) => (state: AppState) => {
    const { isChanging, isLost } = state.basketCertainty[name] ?? {};
    return !isChanging && !isLost;
  },
};

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

/** The baskets that the server keeps for this phone. Upgraded tour passes are among the tickets. */
export type BasketName = 'tickets' | 'seasonCards' | 'cardUpgrade';

type Certainty = {
  /** A request that may change the basket is under way. */
  isChanging?: boolean;
  /** A change got no answer, and the basket could not be read since. */
  isLost?: boolean;
};

/** Whether the app shows what the server would charge, for each basket. */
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
      state[name] = { isLost };
    },
    basketFound: (state, { payload: name }: PayloadAction<BasketName>) => {
      state[name] = { ...state[name], isLost: false };
    },
  },
});

export const basketCertaintyReducer = slice.reducer;
export const { basketChangeBegun, basketChangeEnded, basketFound } = slice.actions;

export const basketCertaintySelectors = {
  isChanging: (name: BasketName) => (state: AppState) =>
    Boolean(state.basketCertainty[name]?.isChanging),
  /** The visitor needs a word about it: a change was lost on the way. */
  isLost: (name: BasketName) => (state: AppState) => Boolean(state.basketCertainty[name]?.isLost),
  /** Nothing may be accepted or paid before. */
  isCertain: (name: BasketName) => (state: AppState) => {
    const { isChanging, isLost } = state.basketCertainty[name] ?? {};
    return !isChanging && !isLost;
  },
};

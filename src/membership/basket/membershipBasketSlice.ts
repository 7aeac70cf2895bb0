import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '../../core/app/rootReducer';

import type {
  MembershipBasketRecord,
  MembershipMiniBasket,
  MembershipOptions,
} from './assembleMembershipBasket';
import { monthlyMembershipBasket } from './membershipRows';

type MembershipBasketState = {
  basket: MembershipBasketRecord;
  membershipOptions?: MembershipOptions;
  /** What the basket costs at checkout. */
  miniBasket?: MembershipMiniBasket;
};

const initialState: MembershipBasketState = { basket: {} };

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
    resetMembershipBasket: () => initialState,
  },
});

export const membershipBasketReducer = slice.reducer;
export const {
  setMembershipBasket,
  setMembershipOptions,
  setMembershipMiniBasket,
  resetMembershipBasket,
} = slice.actions;

const basket = (state: AppState) => state.membershipBasket.basket;

const totalProducts = (state: AppState) =>
  (basket(state).quantities ?? []).reduce((sum, { quantity }) => sum + quantity, 0);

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
};

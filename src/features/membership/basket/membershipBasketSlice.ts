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
  /** The total of `basket`; absent until the server has sent it for the basket as it is now. */
  miniBasket?: MembershipMiniBasket;
  /** What the user wants and the server has not confirmed yet. */
  openChanges: MembershipChanges;
};

/** What the server has to answer next, before the season cards can be paid. */
export type OpenQuestion = 'basket' | 'changes' | 'total';

const initialState: MembershipBasketState = { basket: {}, openChanges: { quantities: {} } };

const slice = createSlice({
  name: 'membershipBasket',
  initialState,
  reducers: {
    setMembershipBasket: (state, { payload }: PayloadAction<MembershipBasketRecord>) => {
      state.basket = payload;
      state.miniBasket = undefined;
    },
    setMembershipOptions: (state, { payload }: PayloadAction<MembershipOptions>) => {
      state.membershipOptions = payload;
    },
    setMembershipMiniBasket: (state, { payload }: PayloadAction<MembershipMiniBasket>) => {
      state.miniBasket = payload;
    },
    forgetMembershipTotal: (state) => {
      state.miniBasket = undefined;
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
    /** The server has confirmed these; a line that has been changed again stays open. */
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
  forgetMembershipTotal,
  wishMembershipQuantity,
  wishMembershipStartDate,
  settleMembershipChanges,
  resetMembershipBasket,
} = slice.actions;

const basket = (state: AppState) => state.membershipBasket.basket;

const totalProducts = (state: AppState) =>
  (basket(state).quantities ?? []).reduce((sum, { quantity }) => sum + quantity, 0);

const openChanges = (state: AppState) => state.membershipBasket.openChanges;

const basketIsEmpty = (state: AppState) =>
  !basket(state).quantities?.some((line) => line.quantity > 0);

const isOpen = (state: AppState) =>
  Boolean(basket(state).quantities && state.membershipBasket.membershipOptions);

function openQuestion(state: AppState): OpenQuestion | undefined {
  const { quantities, startDate } = openChanges(state);
  if (startDate !== undefined || Object.keys(quantities).length > 0) {
    return isOpen(state) ? 'changes' : 'basket';
  }
  return basketIsEmpty(state) || state.membershipBasket.miniBasket ? undefined : 'total';
}

export const membershipBasketSelectors = {
  basket,
  basketId: (state: AppState) => basket(state).id ?? null,
  basketIsEmpty,
  /** There is a basket that season cards can be put into. */
  isOpen,
  totalProducts,
  basketTotal: (state: AppState) => basket(state).total ?? 0,
  /** The total of the summary, once the server has sent it. */
  amountToPay: (state: AppState) =>
    state.membershipBasket.miniBasket?.totalPriceWithDiscount ?? basket(state).total,
  /** A basket that costs nothing counts as paid by the year. */
  isMonthlyPeriod: (state: AppState) =>
    Boolean(basket(state).total) && monthlyMembershipBasket(basket(state)),
  membershipOptions: (state: AppState) => state.membershipBasket.membershipOptions,
  miniBasket: (state: AppState) => state.membershipBasket.miniBasket,
  openChanges,
  openQuestion,
  /** The basket and its total are not yet what the user would pay for. */
  hasOpenChanges: (state: AppState) => openQuestion(state) !== undefined,
  /** How many of a card the user wants. */
  wantedQuantity: (productId: string | undefined) => (state: AppState) =>
    openChanges(state).quantities[productId ?? '']?.quantity ??
    basket(state).quantities?.find((line) => line.productId === productId)?.quantity ??
    0,
  /** The start that the user wants. */
  wantedStartDate: (state: AppState) =>
    openChanges(state).startDate ?? basket(state).subscriptionValidFromValue,
};

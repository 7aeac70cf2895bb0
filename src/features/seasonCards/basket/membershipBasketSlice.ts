import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { parkDay } from '@/core/time/parkDay';

import type {
  MembershipBasketRecord,
  MembershipMiniBasket,
  MembershipOptions,
} from './assembleMembershipBasket';
import { monthlyMembershipBasket } from './membershipRows';

type MembershipChanges = {
  /** The wanted number of cards, by product id. */
  quantities: Partial<Record<string, { quantity: number; categoryId?: string }>>;
  /** A value of the option list `validFrom`. */
  startDate?: number;
};

type MembershipStart = Pick<MembershipChanges, 'startDate'> & { options?: MembershipOptions };

type MembershipBasketState = {
  basket: MembershipBasketRecord;
  membershipOptions?: MembershipOptions;
  /** The totals of `basket`. Removed when the basket changes, until the server sends new ones. */
  miniBasket?: MembershipMiniBasket;
  /** Changes by the user that the server has not confirmed yet. */
  openChanges: MembershipChanges;
};

/** What the app has to ask the server next, before the season cards can be paid. */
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
    /**
     * Keeps the start that the user has chosen. For example, 3 is 1 March in January. In February
     * that day is 2, so the basket has to be changed.
     */
    setMembershipOptions: (state, { payload }: PayloadAction<MembershipOptions>) => {
      const wanted = state.openChanges.startDate ?? state.basket.subscriptionValidFromValue;
      const chosen = state.membershipOptions?.validFrom?.find(({ value }) => value === wanted);
      state.membershipOptions = payload;
      if (!chosen) return;
      const { validFrom = [] } = payload;
      // A day that has come since then is no longer offered. The first start is today.
      const same = validFrom.find(({ label }) => label === chosen.label) ?? validFrom[0];
      if (same && same.value !== wanted) state.openChanges.startDate = same.value;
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
    /** Chooses the start of an earlier basket for the next one. Its options say which day that is. */
    keepMembershipStart: (state, { payload }: PayloadAction<MembershipStart>) => {
      state.membershipOptions = payload.options;
      state.openChanges.startDate = payload.startDate;
    },
    /** Removes the confirmed changes, except lines that the user has changed again. */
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
  keepMembershipStart,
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

/** The options are of an earlier day. */
const hasOldOptions = ({ membershipBasket: { membershipOptions } }: AppState) =>
  Boolean(membershipOptions && membershipOptions.day !== parkDay(Date.now()));

export const membershipBasketSelectors = {
  basket,
  /** The id by which the app recognises the basket. */
  basketId: (state: AppState) => basket(state).id ?? null,
  basketIsEmpty,
  /** The basket is ready for season cards. */
  isOpen,
  totalProducts,
  /** The total at checkout, or that of the basket while the server has not sent it. */
  basketTotal: (state: AppState) =>
    state.membershipBasket.miniBasket?.totalPriceWithDiscount ?? basket(state).total ?? 0,
  /** Whether the cards are paid monthly, otherwise yearly. Known as soon as there is a basket. */
  isMonthlyPeriod: (state: AppState) => monthlyMembershipBasket(basket(state)),
  membershipOptions: (state: AppState) => state.membershipBasket.membershipOptions,
  hasOldOptions,
  miniBasket: (state: AppState) => state.membershipBasket.miniBasket,
  openChanges,
  openQuestion,
  /** The server has not confirmed the basket and its total yet. */
  hasOpenChanges: (state: AppState) => openQuestion(state) !== undefined,
  /** The number of cards that the user wants, confirmed or not. */
  wantedQuantity: (productId: string | undefined) => (state: AppState) =>
    openChanges(state).quantities[productId ?? '']?.quantity ??
    basket(state).quantities?.find((line) => line.productId === productId)?.quantity ??
    0,
  /** The cards that the user wants, confirmed or not. */
  wantedLines: (state: AppState) =>
    (basket(state).quantities ?? []).map((line) => ({
      ...line,
      quantity: openChanges(state).quantities[line.productId]?.quantity ?? line.quantity,
    })),
  /** The start that the user wants, confirmed or not. */
  wantedStartDate: (state: AppState) =>
    openChanges(state).startDate ?? basket(state).subscriptionValidFromValue,
};

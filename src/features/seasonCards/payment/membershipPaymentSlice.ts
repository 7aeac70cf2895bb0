import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';

import type { MembershipSavedCreditCard } from './assembleSavedCards';

/** Whether a season card gets its first payment method or a new one. */
export const MEMBERSHIP_PAYMENT_CONTEXT = {
  FIX_CARD: 'FIX_CARD',
  CHANGE_PAYMENT: 'CHANGE_PAYMENT',
} as const;

type MembershipPaymentContext = keyof typeof MEMBERSHIP_PAYMENT_CONTEXT;

type MembershipPaymentState = {
  /** The member's saved payment cards; absent until they are loaded. */
  cards?: MembershipSavedCreditCard[];
  newsletterAccepted: boolean;
  /** The number of the season card whose payment is set up. */
  visualId: string;
  /** The server's id of the payment that has started. */
  basketId: string;
  context: MembershipPaymentContext;
};

const initialState: MembershipPaymentState = {
  newsletterAccepted: true,
  visualId: '',
  basketId: '',
  context: MEMBERSHIP_PAYMENT_CONTEXT.FIX_CARD,
};

const slice = createSlice({
  name: 'membershipPayment',
  initialState,
  reducers: {
    membershipPaymentCreditCardsSet: (
      state,
      { payload }: PayloadAction<MembershipSavedCreditCard[]>,
    ) => {
      state.cards = payload;
    },
    membershipPaymentTermsAcceptedSet: (state, { payload }: PayloadAction<boolean>) => {
      state.newsletterAccepted = payload;
    },
    membershipPaymentVisualIdSet: (state, { payload }: PayloadAction<string>) => {
      state.visualId = payload;
    },
    membershipPaymentBasketIdSet: (state, { payload }: PayloadAction<string>) => {
      state.basketId = payload;
    },
    membershipPaymentContextSet: (state, { payload }: PayloadAction<MembershipPaymentContext>) => {
      state.context = payload;
    },
  },
  extraReducers: (builder) =>
    // The user can still finish on an open payment page.
    void builder.addCase(memberLeft, ({ basketId }) => ({ ...initialState, basketId })),
});

export const membershipPaymentReducer = slice.reducer;
export const {
  membershipPaymentCreditCardsSet,
  membershipPaymentTermsAcceptedSet,
  membershipPaymentVisualIdSet,
  membershipPaymentBasketIdSet,
  membershipPaymentContextSet,
} = slice.actions;

const payment = (state: AppState) => state.membershipPayment;

export const membershipPaymentSelectors = {
  cards: (state: AppState) => payment(state).cards,
  newsletterAccepted: (state: AppState) => payment(state).newsletterAccepted,
  visualId: (state: AppState) => payment(state).visualId,
  basketId: (state: AppState) => payment(state).basketId,
  context: (state: AppState) => payment(state).context,
};

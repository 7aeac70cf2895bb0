import { createSlice } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';
import type { DateObjectWithoutTime } from '@/core/time/calendarDays';
import type { ProfilePass } from '@/features/member/profile/assembleProfile';

import type { AssignCardContext } from './assignCardContexts';

/** The card to which the user is adding a holder, a photo or a birthday. */
export type AssignCardPassConfig = {
  visualId: string;
  /** Picture shown above the steps. Empty if there is none. */
  imageUrl: string;
  recommendedAction: 'SET_USER' | 'SET_PHOTO' | 'SET_BIRTHDAY';
};

const initialState = {
  passConfig: {} as Partial<AssignCardPassConfig>,
  /** Path of the photo that was just taken. */
  photoPath: null as string | null,
  termsAccepted: true,
  /** Identifies a card that another person sent to the member. */
  receiveCardToken: null as string | null,
  /** Set if the last purchase contained exactly one card. */
  justPurchased: null as ProfilePass | null,
  context: null as AssignCardContext | null,
  cardNoBirthday: null as DateObjectWithoutTime | null,
};

type State = typeof initialState;

const set = fieldSetter<State>();

/** Data collected while a card is assigned to its holder. */
const slice = createSlice({
  name: 'assignCard',
  initialState,
  reducers: {
    setAssignCardPassConfig: set('passConfig'),
    setAssignCardPhotoPath: set('photoPath'),
    resetAssignCardPhotoPath: (state) => void (state.photoPath = null),
    assignCardToggleTerms: set('termsAccepted'),
    receiveCardTokenSet: set('receiveCardToken'),
    setAssingCardJustPurchasedPass: set('justPurchased'),
    setAssignCardContext: set('context'),
    setAssignCardNoEmailBirthday: set('cardNoBirthday'),
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const assignCardReducer = slice.reducer;
export const {
  setAssignCardPassConfig,
  setAssignCardPhotoPath,
  resetAssignCardPhotoPath,
  assignCardToggleTerms,
  setAssingCardJustPurchasedPass,
  setAssignCardContext,
  setAssignCardNoEmailBirthday,
} = slice.actions;

export const assignCardSelectors = {
  passConfig: ({ assignCard }: AppState) => assignCard.passConfig,
  photoPath: ({ assignCard }: AppState) => assignCard.photoPath,
  cardNoBirthday: ({ assignCard }: AppState) => assignCard.cardNoBirthday,
  termsAccepted: ({ assignCard }: AppState) => assignCard.termsAccepted,
  receiveCardToken: ({ assignCard }: AppState) => assignCard.receiveCardToken,
  justPurchasedPass: ({ assignCard }: AppState) => assignCard.justPurchased,
  context: ({ assignCard }: AppState) => assignCard.context,
};

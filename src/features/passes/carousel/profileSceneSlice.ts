import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';

const initialState = {
  /** The member's cards. */
  passCarouselIndex: 0,
  /** Cards that still need a holder. */
  passNewCarouselIndex: 0,
  ticketCarouselIndex: 0,
  /** Tour passes. */
  variraCarouselIndex: 0,
  digitalPackageCarouselIndex: 0,
  singleRideCarouselIndex: 0,
};

export type CarouselIndex = keyof typeof initialState;

const set = fieldSetter<typeof initialState>();

/** Index of the item in front, for each stack of the account hub. */
const slice = createSlice({
  name: 'profileScene',
  initialState,
  reducers: {
    setPassCarouselIndex: set('passCarouselIndex'),
    setPassNewCarouselIndex: set('passNewCarouselIndex'),
    setTicketCarouselIndex: set('ticketCarouselIndex'),
    setVariraCarouselIndex: set('variraCarouselIndex'),
    setDigitalPackageCarouselIndex: set('digitalPackageCarouselIndex'),
    setSingleRideCarouselIndex: set('singleRideCarouselIndex'),
    setIndex: (state, { payload }: PayloadAction<{ name: CarouselIndex; index: number }>) =>
      void (state[payload.name] = payload.index),
    /** Moves all stacks back to their first item. */
    resetCarousels: () => initialState,
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const profileSceneReducer = slice.reducer;
export const ProfileSceneActions = slice.actions;

const indexOf = (name: CarouselIndex) => (state: AppState) => state.profileScene[name];

export const profileSceneSelector = {
  passCarouselIndex: indexOf('passCarouselIndex'),
  passNewCarouselIndex: indexOf('passNewCarouselIndex'),
  ticketCarouselIndex: indexOf('ticketCarouselIndex'),
  variraCarouselIndex: indexOf('variraCarouselIndex'),
  digitalPackageCarouselIndex: indexOf('digitalPackageCarouselIndex'),
  singleRideCarouselIndex: indexOf('singleRideCarouselIndex'),
};

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { FrontpageDiamond } from './assembleFrontPage';

const slice = createSlice({
  name: 'frontpageDiamonds',
  initialState: [] as FrontpageDiamond[],
  reducers: {
    setFrontpageDiamonds: (_, { payload }: PayloadAction<FrontpageDiamond[]>) => payload,
  },
});

export const frontpageDiamondReducer = slice.reducer;
export const { setFrontpageDiamonds } = slice.actions;

export const frontpageDiamondSelector = {
  getDiamonds: (state: AppState) => state.frontpageDiamonds,
};

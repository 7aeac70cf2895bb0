import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { OpeningHoursEntry } from './assembleOpeningHours';

const slice = createSlice({
  name: 'openingHours',
  initialState: [] as OpeningHoursEntry[],
  reducers: {
    setOpeningHours: (_, { payload }: PayloadAction<OpeningHoursEntry[]>) => payload,
  },
});

export const openingHoursReducer = slice.reducer;
export const { setOpeningHours } = slice.actions;

export const openingHoursSelector = { entries: (state: AppState) => state.openingHours };

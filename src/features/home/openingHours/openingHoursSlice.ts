import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { getMinDate, startOfDay, startOfNextDay } from '@/core/time/dates';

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

/** Today's opening hours. If the list has several entries for today, the last one is used. */
function openingHours({ openingHours: entries }: AppState) {
  const today = startOfDay(Date.now()).getTime();
  const tomorrow = startOfNextDay(today).getTime();
  return entries.findLast(({ date = 0 }) => date >= today && date < tomorrow);
}

/** When the park next opens after today; nothing out of season. */
function nextDayOpen({ openingHours: entries }: AppState) {
  const tomorrow = startOfNextDay(Date.now()).getTime();
  return getMinDate(entries.map(({ date = 0 }) => (date >= tomorrow ? date : null)));
}

export const openingHoursSelector = {
  openingHours,
  nextDayOpen,
};

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { ParkLocation } from './assembleLocations';

type LocationState = {
  /** Null until the first list has loaded. */
  locations: ParkLocation[] | null;
};

const initialState: LocationState = { locations: null };
const none: ParkLocation[] = [];

const slice = createSlice({
  name: 'location',
  initialState,
  reducers: {
    setLocations: (_, { payload }: PayloadAction<ParkLocation[]>) => ({ locations: payload }),
  },
});

export const locationReducer = slice.reducer;
export const { setLocations } = slice.actions;

export const locationSelector = {
  locations: (state: AppState) => state.location.locations ?? none,
  location: (state: AppState, id: string) =>
    state.location.locations?.find((location) => location.id === id),
};

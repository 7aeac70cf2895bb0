import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type { FilterKeyword } from './assembleKeywords';
import type { Ride } from './assembleRides';
import { bySortTitle, getUniqueInterestPoints, isTranslated } from './sortPlaces';

type RideState = { rides: Ride[]; games: Ride[]; keywords: FilterKeyword[] };

const initialState: RideState = { rides: [], games: [], keywords: [] };

const slice = createSlice({
  name: 'ride',
  initialState,
  reducers: {
    setRides: (state, { payload }: PayloadAction<Ride[]>) => ({ ...state, rides: payload }),
    setGames: (state, { payload }: PayloadAction<Ride[]>) => ({ ...state, games: payload }),
    setKeywords: (state, { payload }: PayloadAction<FilterKeyword[]>) => ({
      ...state,
      keywords: payload,
    }),
  },
});

export const rideReducer = slice.reducer;
export const { setRides, setGames, setKeywords } = slice.actions;

const rides = (state: AppState) => state.ride.rides;

export const rideSelector = {
  rides,
  games: (state: AppState) => state.ride.games,
  /** Rides without games, in alphabetical order. */
  reducedRides: createAppSelector([rides], (list) =>
    getUniqueInterestPoints(list)
      .filter((ride) => !ride.isGame && isTranslated(ride))
      .sort(bySortTitle),
  ),
  /** A ride or a game. */
  getRide: ({ ride: { rides: list, games } }: AppState, id: string) =>
    [...list, ...games].find((ride) => ride.id === id),
  getKeywords: (state: AppState) => state.ride.keywords,
};

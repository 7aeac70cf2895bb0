import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { foodSelector } from '@/features/park/places/foodSlice';

import type { FreePlace } from './assembleFreePlaces';
import { getParkMinute, toBookable, type ParkMinute } from './bookingTime';

type FoundTables = {
  places: FreePlace[];
  persons: number;
  from: ParkMinute;
};

type TableBookingState = {
  persons: number;
  /** The earliest time that the visitor wants. At first, the time when the app started. */
  from: ParkMinute;
  /** The results of the last successful search, and what it searched for. */
  found?: FoundTables;
  hasSearchFailed: boolean;
};

const fromNow = () => toBookable(getParkMinute());

const slice = createSlice({
  name: 'tableBooking',
  initialState: (): TableBookingState => ({
    persons: 2,
    from: fromNow(),
    hasSearchFailed: false,
  }),
  reducers: {
    setFoundTables: (state, { payload }: PayloadAction<FoundTables>) => ({
      ...state,
      found: payload,
      hasSearchFailed: false,
    }),
    tableSearchStarted: (state) => {
      state.hasSearchFailed = false;
    },
    tableSearchFailed: (state) => {
      state.hasSearchFailed = true;
    },
    setTableBookingPersons: (state, { payload }: PayloadAction<number>) => {
      state.persons = payload;
    },
    setTableBookingTime: (state, { payload }: PayloadAction<ParkMinute>) => {
      state.from = payload;
    },
    /** Sets the time to now. */
    renewTableBookingTime: (state) => {
      state.from = fromNow();
    },
  },
});

export const tableBookingReducer = slice.reducer;
export const {
  setFoundTables,
  tableSearchStarted,
  tableSearchFailed,
  setTableBookingPersons,
  setTableBookingTime,
  renewTableBookingTime,
} = slice.actions;

/**
 * A restaurant of the park combined with the data from the booking service. Where both have a
 * field, the booking service's value is used.
 */
export type TableBookingPlace = FoodRecord & Omit<FreePlace, 'placeToken'>;

const noPlaces: FreePlace[] = [];
const found = (state: AppState) => state.tableBooking.found?.places ?? noPlaces;

const findPlace = (state: AppState, token: string | undefined) =>
  token ? found(state).find(({ placeToken }) => placeToken === token) : undefined;

const isUpToDate = ({ tableBooking: { found: last, persons, from } }: AppState) =>
  last?.persons === persons && last.from === from;

const noTimes: FreePlace['availableTimes'] = [];

export const tableBookingSelector = {
  persons: (state: AppState) => state.tableBooking.persons,
  from: (state: AppState) => state.tableBooking.from,
  hasPlaces: (state: AppState) => found(state).length > 0,
  /** The time for which the last successful search was. */
  foundFrom: (state: AppState) => state.tableBooking.found?.from,
  /** Whether the results belong to the persons and the time that the visitor sees. */
  isUpToDate,
  hasSearchFailed: (state: AppState) => state.tableBooking.hasSearchFailed && !isUpToDate(state),
  isSearching: (state: AppState) => !state.tableBooking.hasSearchFailed && !isUpToDate(state),
  /** Results without restaurants that are missing in the park's data. */
  places: createAppSelector([foodSelector.foods, found], (foods, places): TableBookingPlace[] =>
    places.flatMap(({ placeToken, ...place }) => {
      const food = foods.find((one) => one.easyTableBookingPlaceToken === placeToken);
      return food ? { ...food, ...place } : [];
    }),
  ),
  availableTimes: (state: AppState, token: string | undefined) =>
    findPlace(state, token)?.availableTimes ?? noTimes,
  /** The largest group that the restaurant takes. */
  personsMax: (state: AppState, token: string | undefined) => findPlace(state, token)?.personsMax,
  /**
   * The booking page of the restaurant. Empty if each time has its own page, which is the usual
   * case.
   */
  bookingURL: (state: AppState, token: string | undefined) => {
    const place = findPlace(state, token);
    return place?.hasSharedPage ? place.bookingPage : '';
  },
};

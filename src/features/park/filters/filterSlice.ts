import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';

/** Limits are in years, centimetres and kroner. */
export type RideFilters = {
  ageMin: number;
  ageMax: number;
  heightMin: number;
  heightMax: number;
  priceMin: number;
  priceMax: number;
  /** Ids of the selected ride types; an empty list matches all rides. */
  keywords: string[];
  wheelChair: boolean;
  healthRestrictions: boolean;
};

/** The filter that matches all rides. Its limits are also the ends of the sliders. */
export const allRides: RideFilters = {
  ageMin: 0,
  ageMax: 18,
  heightMin: 0,
  heightMax: 220,
  priceMin: 0,
  priceMax: 90,
  keywords: [],
  wheelChair: false,
  healthRestrictions: false,
};

/**
 * Each filter is stored twice: the applied one, and a preview that the open filter sheet edits and
 * counts. Closing the sheet discards the preview; its button applies it.
 */
const initialState = {
  rideFilters: allRides,
  previewRideFilters: allRides,
  foodFilters: [] as string[],
  foodPreviewFilters: [] as string[],
  infoFilters: [] as string[],
  infoPreviewFilters: [] as string[],
  sceneFilters: [] as string[],
  scenePreviewFilters: [] as string[],
  foodRestaurantFilters: [] as string[],
  foodRestaurantPreviewFilters: [] as string[],
};

type FilterState = typeof initialState;

/** Changes some fields of the ride preview. */
const previewRide =
  <Payload>(toFields: (payload: Payload) => Partial<RideFilters>) =>
  (state: FilterState, { payload }: PayloadAction<Payload>) => {
    Object.assign(state.previewRideFilters, toFields(payload));
  };

const setField = fieldSetter<FilterState>();

const copyField = (from: keyof FilterState, to: keyof FilterState) => (state: FilterState) => ({
  ...state,
  [to]: state[from],
});

const resetFields =
  (...fields: (keyof FilterState)[]) =>
  (state: FilterState) => ({
    ...state,
    ...Object.fromEntries(fields.map((field) => [field, initialState[field]])),
  });

type Bounds<Name extends string> = Pick<RideFilters, `${Name}Min` & keyof RideFilters> &
  Pick<RideFilters, `${Name}Max` & keyof RideFilters>;

const slice = createSlice({
  name: 'filter',
  initialState,
  reducers: {
    setRideFilters: previewRide((keywords: string[]) => ({ keywords })),
    setRideAgeFilters: previewRide((bounds: Bounds<'age'>) => bounds),
    setRideHeightFilters: previewRide((bounds: Bounds<'height'>) => bounds),
    setRidePriceFilters: previewRide((bounds: Bounds<'price'>) => bounds),
    setRideAgeMinFilters: previewRide((ageMin: number) => ({ ageMin })),
    setRideAgeMaxFilters: previewRide((ageMax: number) => ({ ageMax })),
    setRideHeightMinFilters: previewRide((heightMin: number) => ({ heightMin })),
    setRideHeightMaxFilters: previewRide((heightMax: number) => ({ heightMax })),
    setRidePriceMinFilters: previewRide((priceMin: number) => ({ priceMin })),
    setRidePriceMaxFilters: previewRide((priceMax: number) => ({ priceMax })),
    setRideWheelChairFilter: previewRide((wheelChair: boolean) => ({ wheelChair })),
    setRideHealthFilter: previewRide((healthRestrictions: boolean) => ({ healthRestrictions })),
    commitRidePreviewFilters: copyField('previewRideFilters', 'rideFilters'),
    resetRidePreviewFilters: copyField('rideFilters', 'previewRideFilters'),
    resetRideFilters: resetFields('rideFilters', 'previewRideFilters'),

    setFoodFilters: setField('foodPreviewFilters'),
    commitFoodPreviewFilters: copyField('foodPreviewFilters', 'foodFilters'),
    resetFoodPreviewFilters: copyField('foodFilters', 'foodPreviewFilters'),
    resetFoodFilters: resetFields('foodFilters', 'foodPreviewFilters'),

    setInfoFilters: setField('infoPreviewFilters'),
    commitInfoPreviewFilters: copyField('infoPreviewFilters', 'infoFilters'),
    resetInfoPreviewFilters: copyField('infoFilters', 'infoPreviewFilters'),

    setSceneFilters: setField('scenePreviewFilters'),
    commitScenePreviewFilters: copyField('scenePreviewFilters', 'sceneFilters'),
    resetScenePreviewFilters: copyField('sceneFilters', 'scenePreviewFilters'),

    setFoodRestaurantFilters: setField('foodRestaurantPreviewFilters'),
    commitFoodRestaurantPreviewFilters: copyField(
      'foodRestaurantPreviewFilters',
      'foodRestaurantFilters',
    ),
    resetFoodRestaurantPreviewFilters: copyField(
      'foodRestaurantFilters',
      'foodRestaurantPreviewFilters',
    ),
    resetFoodRestaurantFilters: resetFields(
      'foodRestaurantFilters',
      'foodRestaurantPreviewFilters',
    ),
  },
});

export const filterReducer = slice.reducer;
export const filterActions = slice.actions;

const field =
  <Field extends keyof FilterState>(name: Field) =>
  (state: AppState): FilterState[Field] =>
    state.filter[name];

export const filterSelector = {
  getRideFilters: field('rideFilters'),
  getRidePreviewFilters: field('previewRideFilters'),
  getFoodFilters: field('foodFilters'),
  getFoodPreviewFilters: field('foodPreviewFilters'),
  getInfoFilters: field('infoFilters'),
  getInfoPreviewFilters: field('infoPreviewFilters'),
  getSceneFilters: field('sceneFilters'),
  getScenePreviewFilters: field('scenePreviewFilters'),
  getFoodRestaurantFilters: field('foodRestaurantFilters'),
  getFoodRestaurantPreviewFilters: field('foodRestaurantPreviewFilters'),
};

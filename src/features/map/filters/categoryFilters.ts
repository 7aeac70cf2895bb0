import type { Action } from '@reduxjs/toolkit';

import { settingsSelector } from '@/core/config/settingsSlice';
import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import {
  filterActions as actions,
  filterSelector as filters,
} from '@/features/park/filters/filterSlice';
import {
  filterFoods,
  filterInfoLocations,
  filterRides,
  filterScenes,
} from '@/features/park/filters/placeFilters';
import { Categories, type Category } from '@/features/park/places/categories';
import { foodSelector } from '@/features/park/places/foodSlice';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { locationSelector } from '@/features/park/places/locationSlice';
import { rideSelector } from '@/features/park/places/rideSlice';

type Selector<Value> = (state: AppState) => Value;

/** What the map's list, its pins and its filter sheet need to know about one category. */
type CategoryFilter = {
  /** Places that match the applied filter. */
  places: Selector<InterestPoint[]>;
  /** Places that match the filter being edited. */
  previewPlaces: Selector<InterestPoint[]>;
  /** The selected ids of the filter being edited. */
  preview: Selector<readonly string[]>;
  setPreview: (ids: string[]) => Action;
  commit: () => Action;
  resetPreview: () => Action;
  /** Clears the applied filter and the one being edited. */
  clear: () => Action[];
};

const rides = (which: typeof filters.getRideFilters) =>
  createAppSelector([rideSelector.rides, which], filterRides);

const foods = (which: typeof filters.getFoodFilters) =>
  createAppSelector([foodSelector.foods, which], filterFoods);

const services = (which: typeof filters.getInfoFilters) =>
  createAppSelector(
    [locationSelector.locations, which, settingsSelector.getShowStalls],
    filterInfoLocations,
  );

const scenes = (which: typeof filters.getSceneFilters) =>
  createAppSelector([locationSelector.locations, rideSelector.games, which], filterScenes);

const nothing: never[] = [];
const noAction = () => ({ type: 'filter/none' });

export const categoryFilters: Record<Category, CategoryFilter> = {
  [Categories.RIDES]: {
    places: rides(filters.getRideFilters),
    previewPlaces: rides(filters.getRidePreviewFilters),
    preview: (state) => filters.getRidePreviewFilters(state).keywords,
    setPreview: actions.setRideFilters,
    commit: actions.commitRidePreviewFilters,
    resetPreview: actions.resetRidePreviewFilters,
    clear: () => [actions.resetRideFilters()],
  },
  [Categories.FOOD_AND_DRINK]: {
    places: foods(filters.getFoodFilters),
    previewPlaces: foods(filters.getFoodPreviewFilters),
    preview: filters.getFoodPreviewFilters,
    setPreview: actions.setFoodFilters,
    commit: actions.commitFoodPreviewFilters,
    resetPreview: actions.resetFoodPreviewFilters,
    clear: () => [actions.resetFoodFilters()],
  },
  [Categories.SERVICE]: {
    places: services(filters.getInfoFilters),
    previewPlaces: services(filters.getInfoPreviewFilters),
    preview: filters.getInfoPreviewFilters,
    setPreview: actions.setInfoFilters,
    commit: actions.commitInfoPreviewFilters,
    resetPreview: actions.resetInfoPreviewFilters,
    clear: () => [actions.setInfoFilters([]), actions.commitInfoPreviewFilters()],
  },
  [Categories.SCENES]: {
    places: scenes(filters.getSceneFilters),
    previewPlaces: scenes(filters.getScenePreviewFilters),
    preview: filters.getScenePreviewFilters,
    setPreview: actions.setSceneFilters,
    commit: actions.commitScenePreviewFilters,
    resetPreview: actions.resetScenePreviewFilters,
    clear: () => [actions.setSceneFilters([]), actions.commitScenePreviewFilters()],
  },
  // No screen offers this category.
  [Categories.ZUL]: {
    places: () => nothing,
    previewPlaces: () => nothing,
    preview: () => nothing,
    setPreview: noAction,
    commit: noAction,
    resetPreview: noAction,
    clear: () => [],
  },
};

/**
 * For the button that clears the filter sheet. Places and stages change on the map only after
 * confirming.
 */
export const resetAllFilters = () => [
  actions.resetRideFilters(),
  actions.resetFoodFilters(),
  actions.setInfoFilters([]),
  actions.setSceneFilters([]),
];

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { FoodRecord } from './assembleFoods';
import type { FoodCategoryRecord } from './foodCategories';

/** The tabs of the list: all restaurants, and those where a table can be booked. */
export const ALL_PLACES = 0;
export const BOOKING = 1;
export type FoodTab = typeof ALL_PLACES | typeof BOOKING;

type FoodState = {
  /** Both are null until the first list has loaded. */
  foods: FoodRecord[] | null;
  foodCategories: FoodCategoryRecord[] | null;
  foodTab: FoodTab;
};

const initialState: FoodState = { foods: null, foodCategories: null, foodTab: ALL_PLACES };

const slice = createSlice({
  name: 'food',
  initialState,
  reducers: {
    setFoods: (state, { payload }: PayloadAction<FoodRecord[]>) => ({ ...state, foods: payload }),
    setFoodCategories: (state, { payload }: PayloadAction<FoodCategoryRecord[]>) => ({
      ...state,
      foodCategories: payload,
    }),
    switchFoodTab: (state, { payload }: PayloadAction<FoodTab>) => ({ ...state, foodTab: payload }),
  },
});

export const foodReducer = slice.reducer;
export const { setFoods, setFoodCategories, switchFoodTab } = slice.actions;

const noFoods: FoodRecord[] = [];
const noCategories: FoodCategoryRecord[] = [];

export const foodSelector = {
  foods: (state: AppState) => state.food.foods ?? noFoods,
  foodCategories: (state: AppState) => state.food.foodCategories ?? noCategories,
  foodTab: (state: AppState) => state.food.foodTab,
};

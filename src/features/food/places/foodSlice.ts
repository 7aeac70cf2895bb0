import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { FoodRecord } from './assembleFoods';
import type { FoodCategoryRecord } from './foodCategories';

/** The parts of the list: all places, and those where a table can be booked. */
export const ALL_PLACES = 0;
export const BOOKING = 1;
export type FoodTab = typeof ALL_PLACES | typeof BOOKING;

type FoodState = {
  /** None until the first list has come, and so for the others. */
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

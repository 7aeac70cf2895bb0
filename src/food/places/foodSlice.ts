import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '../../core/app/rootReducer';

import type { FoodRecord } from './assembleFoods';
import type { FoodCategoryRecord } from './foodCategories';

type FoodState = {
  /** None until the first list has come, and so for the others. */
  foods: FoodRecord[] | null;
  foodCategories: FoodCategoryRecord[] | null;
};

const initialState: FoodState = { foods: null, foodCategories: null };

const slice = createSlice({
  name: 'food',
  initialState,
  reducers: {
    setFoods: (state, { payload }: PayloadAction<FoodRecord[]>) => ({ ...state, foods: payload }),
    setFoodCategories: (state, { payload }: PayloadAction<FoodCategoryRecord[]>) => ({
      ...state,
      foodCategories: payload,
    }),
  },
});

export const foodReducer = slice.reducer;
export const { setFoods, setFoodCategories } = slice.actions;

const noFoods: FoodRecord[] = [];
const noCategories: FoodCategoryRecord[] = [];

export const foodSelector = {
  foods: (state: AppState) => state.food.foods ?? noFoods,
  foodCategories: (state: AppState) => state.food.foodCategories ?? noCategories,
};

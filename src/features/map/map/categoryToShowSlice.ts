import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { Categories, type Category } from '@/features/park/places/categories';

type CategoryState = {
  category: Category;
  /** Whether distances are known, so that the list can be sorted by them. */
  showAlphabetOrDistance: boolean;
};

const initialState: CategoryState = { category: Categories.RIDES, showAlphabetOrDistance: false };

const slice = createSlice({
  name: 'categoryToShow',
  initialState,
  reducers: {
    setToShow: (state, { payload }: PayloadAction<Category>) => {
      state.category = payload;
    },
    setShowAlphabetOrDistance: (state, { payload }: PayloadAction<boolean>) => {
      state.showAlphabetOrDistance = payload;
    },
  },
});

export const categoryToShowReducer = slice.reducer;
export const { setToShow, setShowAlphabetOrDistance } = slice.actions;

export const showSelector = {
  categories: (state: AppState) => state.categoryToShow.category,
  showAlphabetOrDistance: (state: AppState) => state.categoryToShow.showAlphabetOrDistance,
};

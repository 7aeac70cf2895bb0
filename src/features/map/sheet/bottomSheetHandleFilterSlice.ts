import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { HandleFilterCategories, type ListOrder } from '@/features/park/places/categories';

type OrderState = { selectedFilter: ListOrder };

const initialState: OrderState = {
  selectedFilter: HandleFilterCategories.FILTER_BY_ALPHABETICAL_ORDER,
};

const slice = createSlice({
  name: 'bottomSheetHandleFilter',
  initialState,
  reducers: {
    setBottomSheetHandleFilter: (state, { payload }: PayloadAction<ListOrder>) => {
      state.selectedFilter = payload;
    },
  },
});

export const bottomSheetHandleFilterReducer = slice.reducer;
export const { setBottomSheetHandleFilter } = slice.actions;

export const bottomSheetHandleFilterSelector = {
  selectedFilter: (state: AppState) => state.bottomSheetHandleFilter.selectedFilter,
};

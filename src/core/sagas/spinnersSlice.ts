import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

/** One id for each task that the visitor waits for. The busy overlay is shown while there are any. */
const slice = createSlice({
  name: 'SPINNER',
  initialState: [] as string[],
  reducers: {
    addSpinnerWithId: (state, { payload }: PayloadAction<string>) => {
      state.push(payload);
    },
    removeSpinnerWithId: (state, { payload }: PayloadAction<string>) =>
      state.filter((id) => id !== payload),
    /** The visitor sees the result, although the tasks still have something to do. */
    hideSpinners: () => [],
  },
});

export const spinnersReducer = slice.reducer;
export const { addSpinnerWithId, removeSpinnerWithId, hideSpinners } = slice.actions;

export const spinnerSelector = {
  spinners: (state: AppState) => state.spinners,
};

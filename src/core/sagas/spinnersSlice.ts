import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

/** Begins the ids of tasks that follow a tap, unlike lists that load beside what can be used. */
export const TAP = 'worker-';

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
  /** Whether the visitor waits for what a tap should do. */
  isTapAwaited: (state: AppState) => state.spinners.some((id) => id.startsWith(TAP)),
};

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { MoreLink } from './assembleMoreLinks';

/** The links that the park adds to the last tab. */
const slice = createSlice({
  name: 'moreScene',
  initialState: { links: [] as MoreLink[] },
  reducers: {
    setMoreSceneLinks: (state, { payload }: PayloadAction<MoreLink[]>) => {
      state.links = payload;
    },
  },
});

export const moreReducer = slice.reducer;
export const { setMoreSceneLinks } = slice.actions;

export const moreSceneSelector = { links: (state: AppState) => state.moreScene.links };

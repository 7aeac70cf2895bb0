import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import { createGetText, type Texts } from './getText';
import type { TextId } from './textIds';

const slice = createSlice({
  name: 'text',
  initialState: { texts: {} as Texts },
  reducers: {
    setAllTexts: (state, { payload }: PayloadAction<Texts>) => {
      state.texts = payload;
    },
  },
});

export const textReducer = slice.reducer;
export const { setAllTexts } = slice.actions;

const texts = (state: AppState) => state.text.texts;
const getText = createAppSelector([texts], createGetText);

export const textSelector = {
  texts,
  /** The lookup for sagas: `const getText = yield* appSelect(textSelector.getText)`. */
  getText,
  text: (state: AppState, key: TextId, fallback = '') => getText(state)(key, fallback),
};

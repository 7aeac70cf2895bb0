import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

/** One open sheet. */
type ModalStackEntry = {
  id: string;
  isFullScreen: boolean;
  /** The height of the content; 0 when the sheet has no fixed height. */
  height: number;
};

/** The open sheets, the top one last. Sheets below move so that their upper edge stays visible. */
const slice = createSlice({
  name: 'mitveloramodal',
  initialState: [] as ModalStackEntry[],
  reducers: {
    addModal: (stack, { payload }: PayloadAction<ModalStackEntry>) => {
      stack.push(payload);
    },
    popModal: (stack, { payload }: PayloadAction<string>) =>
      stack.filter(({ id }) => id !== payload),
    updateHeight: (stack, { payload }: PayloadAction<{ uid: string; height: number }>) => {
      for (const entry of stack) if (entry.id === payload.uid) entry.height = payload.height;
    },
  },
});

export const mitVeloraModalReducer = slice.reducer;
export const { addModal, popModal, updateHeight } = slice.actions;

export const mitVeloraModalSelector = {
  /** The top sheet, if it covers the one with this id. */
  covering: ({ mitVeloraModal }: AppState, id: string) => {
    const top = mitVeloraModal.at(-1);
    const isOpen = mitVeloraModal.some((entry) => entry.id === id);
    return isOpen && top?.id !== id ? top : undefined;
  },
};

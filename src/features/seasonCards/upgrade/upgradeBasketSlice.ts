import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { UpgradeBasket } from './assembleUpgradeOptions';

/** The server's basket and the number of the card that is upgraded. */
type KeptBasket = UpgradeBasket & { visualId?: string };

const initialState: { basket?: KeptBasket } = {};

const slice = createSlice({
  name: 'upgradeBasket',
  initialState,
  reducers: {
    setUpgradeBasket: (state, { payload }: PayloadAction<KeptBasket>) => {
      state.basket = payload;
    },
    resetUpgradeBasket: () => initialState,
  },
});

export const upgradeBasketReducer = slice.reducer;
export const { setUpgradeBasket, resetUpgradeBasket } = slice.actions;

const basket = (state: AppState) => state.upgradeBasket.basket;

export const upgradeBasketSelectors = {
  basket,
  basketId: (state: AppState) => basket(state)?.EncryptedId,
  basketPrice: (state: AppState) => basket(state)?.Price,
  /** The same upgrade of another card is another purchase. */
  lines: (state: AppState) =>
    (basket(state)?.Entries ?? []).map(({ UpgradeProductId }) => ({
      productId: `${UpgradeProductId} ${basket(state)?.visualId}`,
      quantity: 1,
    })),
};

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { UpgradeBasketWire } from './upgradeWire';

const initialState: { basket?: UpgradeBasketWire } = {};

const slice = createSlice({
  name: 'upgradeBasket',
  initialState,
  reducers: {
    setUpgradeBasket: (state, { payload }: PayloadAction<UpgradeBasketWire>) => {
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
};

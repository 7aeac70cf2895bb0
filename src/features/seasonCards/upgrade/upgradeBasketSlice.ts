import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';

import type { UpgradeBasket } from './assembleUpgradeOptions';

/** The server's basket, the number of the card that is upgraded, and its kind before that. */
type KeptBasket = UpgradeBasket & { visualId?: string; oldKind?: string };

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

/**
 * The kind of a card, and whether it has a subscription: an upgrade changes one of them or both.
 * Undefined if the member does not hold the card.
 */
export const kindOfCard = (visualId?: string) => (state: AppState) => {
  const card = mitVeloraSelector.passes(state)?.find((pass) => pass.visualId === visualId);
  return card && `${card.kind} ${card.details.userIsSubscriber}`;
};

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

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

/** Where a tour-pass upgrade was started. Null for other orders. */
type TourPassUpgradeType = 'Upgrade via QR' | 'Upgrade in My Velora';

const slice = createSlice({
  name: 'tracking',
  initialState: { upgradeType: null as TourPassUpgradeType | null },
  reducers: {
    setTrackingUpgradeType: (state, { payload }: PayloadAction<TourPassUpgradeType | null>) => {
      state.upgradeType = payload;
    },
  },
});

export const trackingReducer = slice.reducer;
export const { setTrackingUpgradeType } = slice.actions;

export const trackingSelector = {
  getTrackingUpgradeType: (state: AppState) => state.tracking.upgradeType,
};

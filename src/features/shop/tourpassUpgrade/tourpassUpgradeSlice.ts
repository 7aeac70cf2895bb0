import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';

import { removeTourPassEntitlementIds } from './tourpassUpgradeActions';

type State = {
  /** Ids of the possible upgrades, by pass number. Missing until the server has answered. */
  entitlements: Partial<Record<string, string[]>>;
  /** A new value for each failed request, so that the scanner notices it. */
  error: string;
};

const initialState: State = { entitlements: {}, error: '' };

type Options = { visualId: string; entitlementIds: string[] };

const slice = createSlice({
  name: 'tourpassUpgrade',
  initialState,
  reducers: {
    setTourPassEntitlementIds: ({ entitlements }, { payload }: PayloadAction<Options>) => {
      entitlements[payload.visualId] = payload.entitlementIds;
    },
    setTourPassScanError: (state, { payload }: PayloadAction<string>) => {
      state.error = payload;
    },
  },
  extraReducers: (builder) =>
    void builder
      .addCase(removeTourPassEntitlementIds, ({ entitlements }, { payload }) => {
        delete entitlements[payload];
      })
      .addCase(memberLeft, () => initialState),
});

export const tourpassUpgradeReducer = slice.reducer;
export const { setTourPassEntitlementIds, setTourPassScanError } = slice.actions;

const none: string[] = [];

export const tourpassUpgradeSelector = {
  /** The server's answer about a pass, or undefined while there is none. */
  getAnswer: (visualId: string) => (state: AppState) =>
    state.tourpassUpgrade.entitlements[visualId],
  getEntitlementIds: (visualId: string) => (state: AppState) =>
    state.tourpassUpgrade.entitlements[visualId] ?? none,
  getScanError: (state: AppState) => state.tourpassUpgrade.error,
};

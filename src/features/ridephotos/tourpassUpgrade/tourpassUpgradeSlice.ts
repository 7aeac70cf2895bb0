import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';

type State = {
  /** The products that go with a pass, by the pass's number; none while the park is asked. */
  entitlements: Partial<Record<string, string[]>>;
  /** Another one for each request that failed. */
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
    removeTourPassEntitlementIds: ({ entitlements }, { payload }: PayloadAction<string>) => {
      delete entitlements[payload];
    },
    setTourPassScanError: (state, { payload }: PayloadAction<string>) => {
      state.error = payload;
    },
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const tourpassUpgradeReducer = slice.reducer;
export const { setTourPassEntitlementIds, removeTourPassEntitlementIds, setTourPassScanError } =
  slice.actions;

const none: string[] = [];

export const tourpassUpgradeSelector = {
  /** What the park has answered about a pass; nothing while there is no answer. */
  getAnswer: (visualId: string) => (state: AppState) =>
    state.tourpassUpgrade.entitlements[visualId],
  getEntitlementIds: (visualId: string) => (state: AppState) =>
    state.tourpassUpgrade.entitlements[visualId] ?? none,
  getScanError: (state: AppState) => state.tourpassUpgrade.error,
};

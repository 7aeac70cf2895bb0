import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { ZulBenefit } from './assembleBenefits';

/** The public catalogue of benefits, shown to members and non-members. */
const slice = createSlice({
  name: 'zulGeneral',
  initialState: { zulMasterBenefits: [] as ZulBenefit[] },
  reducers: {
    setZulMasterBenefits: (_, { payload }: PayloadAction<ZulBenefit[]>) => ({
      zulMasterBenefits: payload,
    }),
  },
});

export const zulGeneralReducer = slice.reducer;
export const { setZulMasterBenefits } = slice.actions;

export const zulGeneralSelector = {
  zulMasterBenefits: (state: AppState) => state.zulGeneral.zulMasterBenefits,
};

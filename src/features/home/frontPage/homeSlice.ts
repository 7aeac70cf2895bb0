import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { FrontPageCampaign, InAppExperience } from './assembleFrontPage';

type HomeState = {
  /** Null until the stored campaigns have been read. */
  campaigns: FrontPageCampaign[] | null;
  inAppExperiences: InAppExperience[] | null;
};

const initialState: HomeState = { campaigns: null, inAppExperiences: null };

const slice = createSlice({
  name: 'home',
  initialState,
  reducers: {
    setCampaigns: (state, { payload }: PayloadAction<FrontPageCampaign[]>) => {
      state.campaigns = payload;
    },
    setInAppExperiences: (state, { payload }: PayloadAction<InAppExperience[]>) => {
      state.inAppExperiences = payload;
    },
  },
});

export const homeReducer = slice.reducer;
export const { setCampaigns, setInAppExperiences } = slice.actions;

const none: FrontPageCampaign[] = [];
const campaigns = (state: AppState) => state.home.campaigns ?? none;

export const homeSelector = {
  campaigns,
  campaignById: (state: AppState, id: string) => campaigns(state).find((one) => one.id === id),
  inAppExperiences: (state: AppState) => state.home.inAppExperiences,
};

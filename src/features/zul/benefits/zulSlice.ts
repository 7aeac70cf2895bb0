import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type { ZulBenefit, ZulData } from './assembleBenefits';
import { benefitDateFromSorter } from './benefitRules';
import { zulGeneralSelector } from './zulGeneralSlice';

type ZulProfile = ZulData['zulProfile'];

type ZulState = Partial<Omit<ZulData, 'zulProfile'>> & {
  /** Without `slots` nothing has come from the programme yet. */
  zulProfile?: Partial<ZulProfile>;
  /** As the server answered when the member last activated or used one. */
  selectedBenefit?: ZulBenefit;
};

const initialState: ZulState = {
  zulProfile: { visitsRemaining: 0, activatedBenefits: [] },
  fulgoBenefits: [],
  campaignBenefits: [],
  personalBenefits: [],
  nextLevelBenefits: [],
};

/** What the loyalty programme knows of the member. */
const slice = createSlice({
  name: 'zul',
  initialState,
  reducers: {
    resetZulData: () => initialState,
    /** What the data lacks is gone. */
    setupZulData: ({ selectedBenefit }, { payload }: PayloadAction<Partial<ZulData>>) => ({
      ...payload,
      selectedBenefit,
    }),
    setSelectedBenefit: (state, { payload }: PayloadAction<ZulBenefit>) => ({
      ...state,
      selectedBenefit: payload,
    }),
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const zulReducer = slice.reducer;
export const { resetZulData, setupZulData, setSelectedBenefit } = slice.actions;

const none: ZulBenefit[] = [];

const zul = (state: AppState) => state.zul;
const activeBenefits = (state: AppState) => zul(state).zulProfile?.activatedBenefits ?? none;
const nextLevelBenefits = (state: AppState) => zul(state).nextLevelBenefits ?? none;

/** All benefits in the order in which one is looked for; the catalogue comes last. */
const listed = (state: AppState) => {
  const { campaignBenefits = none, fulgoBenefits = none, personalBenefits = none } = zul(state);
  return [
    ...campaignBenefits,
    ...fulgoBenefits,
    ...personalBenefits,
    ...nextLevelBenefits(state),
    ...zulGeneralSelector.zulMasterBenefits(state),
  ];
};

const getBenefitById = (state: AppState, apiId: string) =>
  [...activeBenefits(state), ...listed(state)].find(({ apiBenefitId }) => apiBenefitId === apiId);

const getBenefitByCmsId = (state: AppState, id: string) =>
  listed(state).find((benefit) => benefit.id === id);

export const zulSelector = {
  zulProfile: (state: AppState) => zul(state).zulProfile,
  /** Those that are not over, also the ones to come. */
  fulgoBenefits: createAppSelector([(state) => zul(state).fulgoBenefits], (benefits = none) =>
    benefits.filter(({ dateTo = 0 }) => dateTo > Date.now()).sort(benefitDateFromSorter),
  ),
  campaignBenefits: (state: AppState) => zul(state).campaignBenefits,
  personalBenefits: (state: AppState) => zul(state).personalBenefits,
  activeBenefits,
  nextLevelBenefits,
  /** By the id of the loyalty calls. */
  getBenefitById,
  /** By the record's own id; what is activated alone is not among these. */
  getBenefitByCmsId,
  /** By the record's own id, also where the lists no longer hold what the member has activated. */
  getOwnBenefit: (state: AppState, id: string) =>
    getBenefitByCmsId(state, id) ?? activeBenefits(state).find((benefit) => benefit.id === id),
  selectedBenefit: (state: AppState) => zul(state).selectedBenefit,
};

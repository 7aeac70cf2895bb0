import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type { ZulBenefit, ZulData } from './assembleBenefits';
import { benefitDateFromSorter } from './benefitRules';
import { zulGeneralSelector } from './zulGeneralSlice';

type ZulProfile = ZulData['zulProfile'];

type ZulState = Partial<Omit<ZulData, 'zulProfile'>> & {
  /** `slots` is missing until the loyalty data is loaded. */
  zulProfile?: Partial<ZulProfile>;
  /** The benefit that the member last activated or used, as returned by the server. */
  selectedBenefit?: ZulBenefit;
};

const initialState: ZulState = {
  zulProfile: { visitsRemaining: 0, activatedBenefits: [] },
  fulgoBenefits: [],
  campaignBenefits: [],
  personalBenefits: [],
  nextLevelBenefits: [],
};

/** The member's loyalty data. */
const slice = createSlice({
  name: 'zul',
  initialState,
  reducers: {
    resetZulData: () => initialState,
    /** Replaces all data. Fields missing in the payload are removed. */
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

const noBenefits: ZulBenefit[] = [];

const zul = (state: AppState) => state.zul;
const activeBenefits = (state: AppState) => zul(state).zulProfile?.activatedBenefits ?? noBenefits;
const nextLevelBenefits = (state: AppState) => zul(state).nextLevelBenefits ?? noBenefits;

/** All benefits in search order, with the public catalogue last. */
const listed = (state: AppState) => {
  const {
    campaignBenefits = noBenefits,
    fulgoBenefits = noBenefits,
    personalBenefits = noBenefits,
  } = zul(state);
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
  /** Current and future benefits, sorted by start date. */
  fulgoBenefits: createAppSelector([(state) => zul(state).fulgoBenefits], (benefits = noBenefits) =>
    benefits.filter(({ dateTo = 0 }) => dateTo > Date.now()).sort(benefitDateFromSorter),
  ),
  campaignBenefits: (state: AppState) => zul(state).campaignBenefits,
  personalBenefits: (state: AppState) => zul(state).personalBenefits,
  activeBenefits,
  nextLevelBenefits,
  /** Finds a benefit by its `apiBenefitId`. */
  getBenefitById,
  /** Finds a benefit by its `id`. Does not search the activated benefits. */
  getBenefitByCmsId,
  /** Finds a benefit by its `id`, including activated ones that are no longer in the lists. */
  getOwnBenefit: (state: AppState, id: string) =>
    getBenefitByCmsId(state, id) ?? activeBenefits(state).find((benefit) => benefit.id === id),
  selectedBenefit: (state: AppState) => zul(state).selectedBenefit,
};

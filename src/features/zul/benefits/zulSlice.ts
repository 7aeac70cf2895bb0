import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';

import type { ZulBenefit, ZulData } from './assembleBenefits';
import { benefitDateFromSorter, isBenefitAhead } from './benefitRules';
import { BenefitType } from './loyaltyEnums';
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

/** Finds a benefit of the member, or else one of the public catalogue. */
function findBenefit(state: AppState, isWanted: (benefit: ZulBenefit) => boolean) {
  const {
    campaignBenefits = noBenefits,
    fulgoBenefits = noBenefits,
    personalBenefits = noBenefits,
  } = zul(state);
  return [
    ...activeBenefits(state),
    ...campaignBenefits,
    ...fulgoBenefits,
    ...personalBenefits,
    ...nextLevelBenefits(state),
    ...zulGeneralSelector.zulMasterBenefits(state),
  ].find(isWanted);
}

/** All campaign benefits. The server lists some only among the activated ones. */
function gifts(state: AppState) {
  const { campaignBenefits } = zul(state);
  const listed = new Set(campaignBenefits?.map(({ id }) => id));
  const activated = activeBenefits(state).filter(
    ({ id, type }) => type === BenefitType.Campaign && !listed.has(id),
  );
  return campaignBenefits && [...campaignBenefits, ...activated];
}

/** The campaign and personal benefits, and the activated ones that are in no other list. */
function personalBenefits(state: AppState) {
  const {
    campaignBenefits = noBenefits,
    personalBenefits: personal = noBenefits,
    fulgoBenefits = noBenefits,
  } = zul(state);
  const own = [...campaignBenefits, ...personal];
  const listed = new Set([...own, ...fulgoBenefits].map(({ id }) => id));
  return [...activeBenefits(state).filter(({ id }) => !listed.has(id)), ...own];
}

export const zulSelector = {
  zulProfile: (state: AppState) => zul(state).zulProfile,
  /** Current and future benefits, sorted by start date. */
  fulgoBenefits: (state: AppState, now: number) =>
    (zul(state).fulgoBenefits ?? noBenefits)
      .filter((benefit) => isBenefitAhead(benefit, now))
      .sort(benefitDateFromSorter),
  campaignBenefits: (state: AppState) => zul(state).campaignBenefits,
  gifts,
  personalBenefits,
  nextLevelBenefits,
  /** Finds a benefit by its `apiBenefitId`. */
  getBenefitById: (state: AppState, apiId: string) =>
    findBenefit(state, ({ apiBenefitId }) => apiBenefitId === apiId),
  /** Finds a benefit by its `id`. */
  getBenefitByCmsId: (state: AppState, id: string) =>
    findBenefit(state, (benefit) => benefit.id === id),
  selectedBenefit: (state: AppState) => zul(state).selectedBenefit,
};

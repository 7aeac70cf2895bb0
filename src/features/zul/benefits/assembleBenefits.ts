import { assembleRecords } from '@/server/cache/assembleData';
import {
  date,
  id,
  list,
  number,
  oneOf,
  part,
  readList,
  recordOf,
  text,
} from '@/server/records/readers';

import {
  BenefitPassNeeded,
  BenefitStatus,
  BenefitType,
  BenefitVoucherType,
  LoyaltyUsageText,
} from './loyaltyEnums';
import type {
  BenefitCategoryWire,
  BenefitFeatureWire,
  LabelOverridesWire,
  LoyaltyDataWire,
  ZulBenefitWire,
} from './loyaltyWire';

const readCategory = recordOf<BenefitCategoryWire>()({
  id: id('Id'),
  language: text('Language'),
  categoryId: text('CategoryId', ''),
  categoryLabel: text('CategoryLabel', ''),
  categoryIcon: text('CategoryIcon'),
  categoryIconWeb: text('CategoryIconWeb'),
});

const readFeature = recordOf<BenefitFeatureWire>()({
  headline: text('Headline'),
  subheadline: text('Subheadline'),
  tagline: text('Tagline'),
  image: text('Image'),
});

/** Each label replaces a text of the app. */
const readLabelOverrides = recordOf<LabelOverridesWire>()({
  labelOverrideActivateBenefit: text('LabelOverrideActivateBenefit'),
  labelOverrideBenefitUsedFully: text('LabelOverrideBenefitUsedFully'),
  labelOverrideConfirmAccept: text('LabelOverrideConfirmAccept'),
  labelOverrideMarkAsUsed: text('LabelOverrideMarkAsUsed'),
  labelOverrideOnlyForEmployees: text('LabelOverrideOnlyForEmployees'),
  labelOverrideShowToEmployee: text('LabelOverrideShowToEmployee'),
  labelOverrideShowCodeAtCounter: text('LabelOverrideShowCodeAtCounter'),
  labelOverrideYourVoucherCode: text('LabelOverrideYourVoucherCode'),
});

const readBenefit = recordOf<ZulBenefitWire>()({
  id: id('Id'),
  status: oneOf('BenefitStatus', BenefitStatus),
  title: text('Title', ''),
  subtitle: text('Subtitle'),
  cmsId: text('BenefitId'),
  /** The id used in requests to the loyalty service. */
  apiBenefitId: text('ApiId'),
  image: text('Image'),
  categoryId: text('CategoryId', ''),
  categoryLabel: text('CategoryLabel', ''),
  categoryIcon: text('CategoryIcon'),
  description: text('Description'),
  timeoutText: text('TimeoutText'),
  usagesText: text('UsagesText'),
  /** Content of the voucher: a code or a web address. */
  visualId: text('VoucherId'),
  voucherType: oneOf('BenefitVoucherType', BenefitVoucherType),
  type: oneOf('BenefitType', BenefitType),
  notAvailableLabel: text('NotAvailableLabel'),
  passNeeded: oneOf('BenefitPassNeeded', BenefitPassNeeded),
  sortOrder: number('SortOrder'),
  usageType: oneOf('UsageTypeText', LoyaltyUsageText),
  voucherIssuer: text('VoucherIssuerText'),
  needsSlots: text('NeedsSlotsText'),
  locationHint: text('LocationHint'),
  locationText: text('LocationText'),
  linkedLocationId: text('LinkedLocationId'),
  theme: text('Theme'),
  categories: list('Categories', readCategory),
  features: list('BenefitFeatures', readFeature),
  labelOverrides: part('LabelOverrides', readLabelOverrides),
  dateFrom: date('DateFrom'),
  /** End of the period, exclusive. */
  dateTo: date('DateTo'),
  dateUsed: date('DateUsed'),
});

const assembleBenefit = (wire: ZulBenefitWire, isMaster: boolean) => ({
  ...readBenefit(wire),
  /** True for benefits from the public catalogue, false for the member's own. */
  isMaster,
  ...(isMaster && { labelOverrides: undefined }),
});

/** A benefit of the loyalty programme. Dates are epoch milliseconds. */
export type ZulBenefit = ReturnType<typeof assembleBenefit>;
export type ZulBenefitFeature = ZulBenefit['features'][number];
export type ZulLabelOverrides = NonNullable<ZulBenefit['labelOverrides']>;

export const assembleOneZulBenefit = (wire: ZulBenefitWire) => assembleBenefit(wire, false);

const assembleZulBenefits = (benefits: LoyaltyDataWire['ActivatedBenefits']) =>
  readList(benefits, assembleOneZulBenefit);

export const assembleMasterZulBenefits = assembleRecords((wire: ZulBenefitWire) =>
  assembleBenefit(wire, true),
);

const readSlots = recordOf<LoyaltyDataWire>()({
  slots: number('Slots', 0),
  remainingSlots: number('RemainingSlots', 0),
  visitsRemaining: number('VisitsToNextLevel', 0),
});

/** Reads the member's loyalty data. It is saved on the phone in this format. */
export const assembleZulData = (wire: LoyaltyDataWire) => ({
  zulProfile: {
    ...readSlots(wire),
    activatedBenefits: assembleZulBenefits(wire.ActivatedBenefits),
  },
  fulgoBenefits: assembleZulBenefits(wire.AllFulgoBenefits),
  campaignBenefits: assembleZulBenefits(wire.AllCampaignBenefits),
  personalBenefits: assembleZulBenefits(wire.AllPersonalBenefits),
  nextLevelBenefits: assembleZulBenefits(wire.NextLevelBenefits),
});

export type ZulData = ReturnType<typeof assembleZulData>;

export const restoreBenefits = (stored: unknown) =>
  readList(stored, readBenefit, 'phone') as ZulBenefit[];

/** Checks and reads the loyalty data saved on the phone. */
export const restoreZulData = ({ zulProfile, ...lists }: Partial<ZulData>): Partial<ZulData> => ({
  ...(zulProfile && {
    zulProfile: { ...zulProfile, activatedBenefits: restoreBenefits(zulProfile.activatedBenefits) },
  }),
  ...Object.fromEntries(
    Object.entries(lists).map(([name, benefits]) => [name, restoreBenefits(benefits)]),
  ),
});

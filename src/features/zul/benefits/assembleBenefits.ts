import { parseDate } from '@/core/time/dates';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type {
  BenefitCategoryWire,
  BenefitFeatureWire,
  LabelOverridesWire,
  LoyaltyDataWire,
  ZulBenefitWire,
} from './loyaltyWire';

const readTime = (date: string | undefined) => parseDate(date)?.getTime();

const assembleCategory = (wire: BenefitCategoryWire) => ({
  id: wire.Id,
  language: wire.Language,
  categoryId: wire.CategoryId,
  categoryLabel: wire.CategoryLabel,
  categoryIcon: wire.CategoryIcon,
  categoryIconWeb: wire.CategoryIconWeb,
});

const assembleFeature = (wire: BenefitFeatureWire) => ({
  headline: wire.Headline,
  subheadline: wire.Subheadline,
  tagline: wire.Tagline,
  image: wire.Image,
});

/** Each takes the place of an app text; an empty one does not count. */
const assembleLabelOverrides = (wire: LabelOverridesWire) => ({
  labelOverrideActivateBenefit: wire.LabelOverrideActivateBenefit,
  labelOverrideBenefitUsedFully: wire.LabelOverrideBenefitUsedFully,
  labelOverrideConfirmAccept: wire.LabelOverrideConfirmAccept,
  labelOverrideMarkAsUsed: wire.LabelOverrideMarkAsUsed,
  labelOverrideOnlyForEmployees: wire.LabelOverrideOnlyForEmployees,
  labelOverrideShowToEmployee: wire.LabelOverrideShowToEmployee,
  labelOverrideShowCodeAtCounter: wire.LabelOverrideShowCodeAtCounter,
  labelOverrideYourVoucherCode: wire.LabelOverrideYourVoucherCode,
});

const assembleBenefit = (wire: ZulBenefitWire, isMaster: boolean) => ({
  id: wire.Id,
  status: wire.BenefitStatus,
  title: wire.Title,
  subtitle: wire.Subtitle,
  cmsId: wire.BenefitId,
  /** The loyalty calls know a benefit by this id alone. */
  apiBenefitId: wire.ApiId,
  image: wire.Image,
  categoryId: wire.CategoryId,
  categoryLabel: wire.CategoryLabel,
  categoryIcon: wire.CategoryIcon,
  description: wire.Description,
  timeoutText: wire.TimeoutText,
  usagesText: wire.UsagesText,
  /** What the voucher holds. */
  visualId: wire.VoucherId,
  voucherType: wire.BenefitVoucherType,
  type: wire.BenefitType,
  notAvailableLabel: wire.NotAvailableLabel,
  passNeeded: wire.BenefitPassNeeded,
  sortOrder: wire.SortOrder,
  usageType: wire.UsageTypeText,
  voucherIssuer: wire.VoucherIssuerText,
  needsSlots: wire.NeedsSlotsText,
  /** Of the catalogue that everybody may see, not of a member's own. */
  isMaster,
  locationHint: wire.LocationHint,
  locationText: wire.LocationText,
  linkedLocationId: wire.LinkedLocationId,
  theme: wire.Theme,
  categories: (wire.Categories ?? []).map(assembleCategory),
  features: (wire.BenefitFeatures ?? []).map(assembleFeature),
  labelOverrides:
    isMaster || !wire.LabelOverrides ? undefined : assembleLabelOverrides(wire.LabelOverrides),
  dateFrom: readTime(wire.DateFrom),
  /** The first moment after its period. */
  dateTo: readTime(wire.DateTo),
  dateUsed: readTime(wire.DateUsed),
});

/** One benefit of the loyalty programme. Dates are epoch milliseconds. */
export type ZulBenefit = ReturnType<typeof assembleBenefit>;
export type ZulBenefitFeature = ZulBenefit['features'][number];
export type ZulLabelOverrides = NonNullable<ZulBenefit['labelOverrides']>;

export const assembleOneZulBenefit = (wire: ZulBenefitWire) => assembleBenefit(wire, false);

export const assembleZulBenefits = (benefits: ZulBenefitWire[] | null | undefined) =>
  (benefits ?? []).map(assembleOneZulBenefit);

export const assembleMasterZulBenefits = (
  answer: ListWire<ZulBenefitWire>,
  stored: ZulBenefit[],
): ZulBenefit[] => assembleData(answer, stored, (_, wire) => assembleBenefit(wire, true));

/** Everything that the programme knows of a member, as the phone keeps it. */
export const assembleZulData = (wire: LoyaltyDataWire) => ({
  zulProfile: {
    slots: wire.Slots || 0,
    remainingSlots: wire.RemainingSlots || 0,
    activatedBenefits: assembleZulBenefits(wire.ActivatedBenefits),
    visitsRemaining: wire.VisitsToNextLevel || 0,
  },
  fulgoBenefits: assembleZulBenefits(wire.AllFulgoBenefits),
  campaignBenefits: assembleZulBenefits(wire.AllCampaignBenefits),
  personalBenefits: assembleZulBenefits(wire.AllPersonalBenefits),
  nextLevelBenefits: assembleZulBenefits(wire.NextLevelBenefits),
});

export type ZulData = ReturnType<typeof assembleZulData>;

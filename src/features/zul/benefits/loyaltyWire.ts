import type { Sent } from '@/server/records/sent';

import type {
  BenefitPassNeeded,
  BenefitStatus,
  BenefitType,
  BenefitVoucherType,
  LoyaltyUsageText,
} from './loyaltyEnums';

/** A benefit's own words for some of the app's texts. */
export type LabelOverridesWire = Sent<{
  LabelOverrideActivateBenefit: string;
  LabelOverrideBenefitUsedFully: string;
  LabelOverrideConfirmAccept: string;
  LabelOverrideMarkAsUsed: string;
  LabelOverrideOnlyForEmployees: string;
  LabelOverrideShowToEmployee: string;
  LabelOverrideShowCodeAtCounter: string;
  LabelOverrideYourVoucherCode: string;
}>;

export type BenefitCategoryWire = Sent<{
  Id: string;
  Language: string;
  CategoryId: string;
  CategoryLabel: string;
  CategoryIcon: string;
  CategoryIconWeb: string;
}>;

export type BenefitFeatureWire = Sent<{
  Headline: string;
  Subheadline: string;
  Tagline: string;
  Image: string;
}>;

/** A benefit as the loyalty calls and the list "zulMasterBenefits" send it. */
export type ZulBenefitWire = Sent<{
  Id: string;
  BenefitStatus: BenefitStatus;
  Title: string;
  Subtitle: string;
  BenefitId: string;
  ApiId: string;
  Image: string;
  CategoryId: string;
  CategoryLabel: string;
  CategoryIcon: string;
  /** HTML. */
  Description: string;
  TimeoutText: string;
  UsagesText: string;
  /** What the voucher holds: a code, or the address behind a link. */
  VoucherId: string;
  BenefitVoucherType: BenefitVoucherType;
  BenefitType: BenefitType;
  NotAvailableLabel: string;
  BenefitPassNeeded: BenefitPassNeeded;
  SortOrder: number;
  UsageTypeText: LoyaltyUsageText;
  VoucherIssuerText: string;
  NeedsSlotsText: string;
  LocationHint: string;
  LocationText: string;
  LinkedLocationId: string;
  Theme: string;
  Categories: BenefitCategoryWire[];
  BenefitFeatures: BenefitFeatureWire[];
  LabelOverrides: LabelOverridesWire;
  /** Server dates. */
  DateFrom: string;
  DateTo: string;
  DateUsed: string;
}>;

/** What the loyalty programme knows of a member. */
export type LoyaltyDataWire = Sent<{
  Slots: number;
  RemainingSlots: number;
  VisitsToNextLevel: number;
  ActivatedBenefits: ZulBenefitWire[];
  AllFulgoBenefits: ZulBenefitWire[];
  AllCampaignBenefits: ZulBenefitWire[];
  AllPersonalBenefits: ZulBenefitWire[];
  NextLevelBenefits: ZulBenefitWire[];
}>;

/** The answer when a benefit is activated or used. */
export type BenefitReplyWire = Sent<{
  UpdatedProfile: LoyaltyDataWire;
  UpdatedBenefit: ZulBenefitWire;
}>;

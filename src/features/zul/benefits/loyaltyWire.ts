import type { Sent } from '@/server/records/sent';

import type {
  BenefitPassNeeded,
  BenefitStatus,
  BenefitType,
  BenefitVoucherType,
  LoyaltyUsageText,
} from './loyaltyEnums';

/** Texts of a benefit that override texts of the app. */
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

/** A benefit in the loyalty replies and in the list "zulMasterBenefits". */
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
  /** Content of the voucher: a code or a web address. */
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

/** The member's data in the loyalty programme. */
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

/** Reply after a benefit is activated or marked as used. */
export type BenefitReplyWire = Sent<{
  UpdatedProfile: LoyaltyDataWire;
  UpdatedBenefit: ZulBenefitWire;
}>;

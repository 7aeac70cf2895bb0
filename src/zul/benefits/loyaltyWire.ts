/** A benefit as the loyalty calls and the list "zulMasterBenefits" send it. */
export type ZulBenefitWire = {
  Id: string;
  BenefitStatus?: string;
  Title?: string;
  Subtitle?: string;
  BenefitId?: string;
  ApiId?: string;
  Image?: string;
  CategoryId?: string;
  CategoryLabel?: string;
  CategoryIcon?: string;
  /** HTML. */
  Description?: string;
  TimeoutText?: string;
  UsagesText?: string;
  VoucherId?: string;
  BenefitVoucherType?: string;
  BenefitType?: string;
  NotAvailableLabel?: string;
  BenefitPassNeeded?: string;
  SortOrder?: number;
  UsageTypeText?: string;
  VoucherIssuerText?: string;
  NeedsSlotsText?: string;
  LocationHint?: string;
  LocationText?: string;
  LinkedLocationId?: string;
  Theme?: string;
  Categories?: {
    Id: string;
    Language?: string;
    CategoryId: string;
    CategoryLabel: string;
    CategoryIcon?: string;
    CategoryIconWeb?: string;
  }[];
  BenefitFeatures?: { Headline?: string; Subheadline?: string; Tagline?: string; Image?: string }[];
  LabelOverrides?: Record<string, string>;
  DateFrom?: string;
  DateTo?: string;
  DateUsed?: string;
};

/** What the loyalty programme knows of a member. */
export type LoyaltyDataWire = {
  Slots?: number;
  RemainingSlots?: number;
  VisitsToNextLevel?: number;
  ActivatedBenefits?: ZulBenefitWire[];
  AllFulgoBenefits?: ZulBenefitWire[];
  AllCampaignBenefits?: ZulBenefitWire[];
  AllPersonalBenefits?: ZulBenefitWire[];
  NextLevelBenefits?: ZulBenefitWire[];
};

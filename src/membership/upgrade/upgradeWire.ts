/** A better season card that some cards can be turned into, list "membershipUpgradeOptions". */
export type MembershipUpgradeOptionWire = {
  Id: string;
  ProductId: string;
  UpgradeFromKinds?: string[] | null;
  ProductName?: string;
  Benefits?: string[] | null;
  /** Ready to read: "349 kr." */
  PriceLabel?: string;
  NormalPriceLabel?: string;
  Picture?: string;
  SortOrder?: number;
  SplashText?: string;
  LegalSummary?: string;
  IsRecommended?: boolean;
  UpgradeKindType?: string;
};

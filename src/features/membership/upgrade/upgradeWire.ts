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

/** The basket of one upgrade. It is kept as it comes. */
export type UpgradeBasketWire = {
  EncryptedId: string;
  /** Kroner. */
  Price?: number;
  Entries?: { Picture?: string; ProductName?: string; UpgradeProductId: string }[] | null;
};

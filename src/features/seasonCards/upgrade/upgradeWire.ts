import type { Sent } from '@/server/records/sent';

/** A season card to which other cards can be upgraded, list "membershipUpgradeOptions". */
export type MembershipUpgradeOptionWire = Sent<{
  Id: string;
  ProductId: string;
  UpgradeFromKinds: string[];
  ProductName: string;
  Benefits: string[];
  /** Formatted: "349 kr." */
  PriceLabel: string;
  NormalPriceLabel: string;
  Picture: string;
  SortOrder: number;
  SplashText: string;
  LegalSummary: string;
  IsRecommended: boolean;
  UpgradeKindType: string;
}>;

export type UpgradeEntryWire = Sent<{
  Picture: string;
  ProductName: string;
  UpgradeProductId: string;
}>;

/** The basket of one upgrade. */
export type UpgradeBasketWire = Sent<{
  EncryptedId: string;
  /** In kroner. */
  Price: number;
  Entries: UpgradeEntryWire[];
}>;

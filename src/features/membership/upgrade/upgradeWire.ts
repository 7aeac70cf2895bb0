import type { Sent } from '@/server/records/sent';

/** A better season card that some cards can be turned into, list "membershipUpgradeOptions". */
export type MembershipUpgradeOptionWire = Sent<{
  Id: string;
  ProductId: string;
  UpgradeFromKinds: string[];
  ProductName: string;
  Benefits: string[];
  /** Ready to read: "349 kr." */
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
  /** Kroner. */
  Price: number;
  Entries: UpgradeEntryWire[];
}>;

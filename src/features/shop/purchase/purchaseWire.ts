import type { Sent } from '@/server/records/sent';

/** A saved payment card, in every list "CreditCards". */
export type CreditCardWire = Sent<{
  Id: string;
  CanQuickPurchase: boolean;
  Expired: boolean;
  ExpiresSoon: boolean;
  ExpiryText: string;
  IsRemovable: boolean;
  MaskedPan: string;
  TypeImage: string;
  TypeName: string;
}>;

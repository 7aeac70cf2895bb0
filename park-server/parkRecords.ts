import type * as Wire from '../src/features/member/profile/profileWire';
import type { PurchasedProductWire } from '../src/features/shop/openPayments/orderWire';
import type * as Purchase from '../src/features/shop/purchase/purchaseWire';

type Names = 'Id' | 'VisualId';

/** A record in this park: it always has its id, no null values, and numbers are not texts. */
type Kept<Record> = {
  [Name in keyof Record as Exclude<Name, Names>]: KeptValue<NonNullable<Record[Name]>>;
} & { [Name in keyof Record & Names]-?: string };

type KeptValue<Value> = [string | number] extends [Value]
  ? number
  : Value extends (infer Item)[]
    ? KeptValue<NonNullable<Item>>[]
    : Value extends object
      ? Kept<Value>
      : Value;

export type ProfileWire = Kept<Wire.ProfileWire>;
export type ContactWire = Kept<Wire.ContactWire>;
export type ProfilePassWire = Kept<Wire.ProfilePassWire>;
export type ProfileTicketWire = Kept<Wire.ProfileTicketWire>;
export type MembershipDetailsWire = Kept<Wire.MembershipDetailsWire>;
export type PaymentMethodWire = Kept<Wire.PaymentMethodWire>;
export type CreditCardWire = Kept<Purchase.CreditCardWire>;
export type PurchasedProduct = Required<Kept<PurchasedProductWire>>;

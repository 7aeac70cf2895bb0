import type { PageWire } from '@/server/cache/pageWire';
import type { Sent } from '@/server/records/sent';

/** A kind of season card, list "passInfo". */
export type PassInfoWire = PageWire &
  Sent<{
    Hide: boolean;
    PassKind: string;
    ProductAttributes: string[];
    Url: string;
    Picture: string;
  }>;

/** The price of a kind of card, list "passPriceInfo". */
export type PassPriceInfoWire = Sent<{ Id: string; PassKind: string; Price: number }>;

/** A card registered on a phone, as sent by the card server. */
export type RegisteredPassWire = Sent<{
  VisualId: string;
  Token: string;
  SettingsToken: string;
  PassKind: string;
  FirstName: string;
  LastName: string;
  Email: string;
  EmailPermission: boolean;
  IsCardRead: boolean;
  IsValid: boolean;
  /** A server date. */
  ValidUntil: string;
}>;

/** A request to the park, from Metro, `npm run serve` or a unit test. */

export type ParkRequest = {
  method: string;
  /** Path and query, or a full URL. */
  url: string;
  /** Names in lower case. */
  headers?: Record<string, string | undefined>;
  body?: string;
};

export type ParkAnswer = {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
  /** The connection is closed without an answer. */
  dropped?: boolean;
};

export type Language = 'da' | 'en';

/** A value in both languages. */
export type Both<Value = string> = Record<Language, Value>;

export type JsonRecord = Record<string, unknown>;

/** What travels between the park and whoever calls it: Metro, `npm run serve` or a unit test. */

export type ParkRequest = {
  method: string;
  /** Path and query, or a whole address. */
  url: string;
  /** Names in lower case. */
  headers?: Record<string, string | undefined>;
  body?: string;
};

export type ParkAnswer = {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
  /** The connection breaks and no answer arrives. */
  dropped?: boolean;
};

export type Language = 'da' | 'en';

/** One thing said in both languages. */
export type Both<Value = string> = Record<Language, Value>;

export type JsonRecord = Record<string, unknown>;

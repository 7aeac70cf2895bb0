/**
 * A record as the server really sends it: any field may be missing or null, and a number may be
 * written as a text. The readers of `readers.ts` turn it into one that the app can trust.
 */
export type Sent<Record> = { [Name in keyof Record]?: SentValue<Record[Name]> | null };

type SentValue<Value> = Value extends number
  ? Value | string
  : Value extends (infer Item)[]
    ? (Item | null)[]
    : Value;

/**
 * A record as the server really sends it: any field may be missing or null, and a number may be
 * sent as a text. The readers in `readers.ts` convert it to a reliable record.
 */
export type Sent<Record> = { [Name in keyof Record]?: SentValue<Record[Name]> | null };

type SentValue<Value> = Value extends number
  ? Value | string
  : Value extends (infer Item)[]
    ? (Item | null)[]
    : Value;

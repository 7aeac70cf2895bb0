import {
  assembleData,
  assemblePage,
  assemblePageDetails,
  type DataAnswer,
} from '@/server/cache/assembleData';

import type { PassInfoWire, PassPriceInfoWire } from './passWire';

const assemblePassInfo = (record: { id: string; key?: number }, wire: PassInfoWire) => ({
  ...record,
  ...assemblePage(record, wire),
  details: assemblePageDetails(wire),
  hide: wire.Hide ?? false,
  /** By this the cards of the kind find their page. */
  kind: wire.PassKind,
  /** What the card gives its holder, a line each. */
  attributes: (wire.ProductAttributes ?? []).filter((text): text is string => Boolean(text)),
  url: wire.Url,
  picture: wire.Picture,
});

/** A kind of season card, with its page. */
export type PassInfo = ReturnType<typeof assemblePassInfo>;

export const assemblePassInfos = (answer: DataAnswer<PassInfoWire>, stored: PassInfo[]) =>
  assembleData(answer, stored, assemblePassInfo);

/** What a kind of card costs, in kroner. */
export type PassPriceInfo = { id: string; kind: string; price: number };

export const assemblePassPriceInfos = (
  answer: DataAnswer<PassPriceInfoWire>,
  stored: PassPriceInfo[],
) =>
  assembleData(answer, stored, (record, { PassKind, Price }) => ({
    ...record,
    kind: PassKind,
    price: Price,
  }));

import {
  assembleRecords,
  assemblePages,
  pageFields,
  readPageDetails,
  type PageOf,
} from '@/server/cache/assembleData';
import { flag, group, id, price, recordOf, text, texts } from '@/server/records/readers';

import type { PassInfoWire, PassPriceInfoWire } from './passWire';

export const readPassInfo = recordOf<PassInfoWire>()({
  ...pageFields,
  details: group(readPageDetails),
  hide: flag('Hide', false),
  /** Links a card to the page of its kind. */
  kind: text('PassKind', ''),
  /** Benefits of the card, one per line. */
  attributes: texts('ProductAttributes'),
  url: text('Url'),
  picture: text('Picture'),
});

/** A kind of season card, with its info page. */
export type PassInfo = PageOf<typeof readPassInfo>;

export const assemblePassInfos = assemblePages(readPassInfo);

export const readPassPrice = recordOf<PassPriceInfoWire>()({
  id: id('Id'),
  kind: text('PassKind', ''),
  price: price('Price', 0),
});

/** The price of a kind of card, in kroner. */
export type PassPriceInfo = ReturnType<typeof readPassPrice>;

export const assemblePassPriceInfos = assembleRecords(readPassPrice);

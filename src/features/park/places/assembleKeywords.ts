import { assembleRecords } from '@/server/cache/assembleData';
import { id, recordOf, text } from '@/server/records/readers';

import type { KeywordWire } from './placeWire';

export const readKeyword = recordOf<KeywordWire>()({
  id: id('Id'),
  parent: text('Parent'),
  label: text('Label'),
});

/** A keyword to filter places by; `parent` is the id of its group. */
export type FilterKeyword = ReturnType<typeof readKeyword>;

export const assembleKeywords = assembleRecords(readKeyword);

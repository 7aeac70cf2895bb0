import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { KeywordWire } from './placeWire';

/** A word that places are filtered by; `parent` is the id of its group. */
export type FilterKeyword = { id: string; parent?: string; label?: string };

export const assembleKeywords = (answer: ListWire<KeywordWire>, stored: FilterKeyword[]) =>
  assembleData(
    answer,
    stored,
    (_, { Id, Label, Parent }): FilterKeyword => ({ id: Id, parent: Parent, label: Label }),
  );

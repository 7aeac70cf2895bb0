import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { MoreLinkWire } from './moreLinkWire';

/** A link of the last tab; it leads wherever links of the park's content can lead. */
export type MoreLink = { id: string; link: string; title: string };

export const assembleMoreLinks = (answer: ListWire<MoreLinkWire>, stored: MoreLink[] = []) =>
  assembleData<MoreLinkWire, MoreLink>(answer, stored, (record, wire) => ({
    ...record,
    id: wire.Id,
    link: wire.Link,
    title: wire.Title,
  }));

import { assembleRecords } from '@/server/cache/assembleData';
import { id, recordOf, text } from '@/server/records/readers';

import type { MoreLinkWire } from './moreLinkWire';

export const readMoreLink = recordOf<MoreLinkWire>()({
  id: id('Id'),
  link: text('Link', ''),
  title: text('Title', ''),
});

/** A link of the last tab; it leads wherever links of the park's content can lead. */
export type MoreLink = ReturnType<typeof readMoreLink>;

export const assembleMoreLinks = assembleRecords(readMoreLink);

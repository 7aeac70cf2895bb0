import { assembleRecords } from '@/server/cache/assembleData';
import { id, recordOf, text } from '@/server/records/readers';

import type { MoreLinkWire } from './moreLinkWire';

export const readMoreLink = recordOf<MoreLinkWire>()({
  id: id('Id'),
  link: text('Link', ''),
  title: text('Title', ''),
});

/** A link in the last tab. It can open anything that links in the park's content can open. */
export type MoreLink = ReturnType<typeof readMoreLink>;

export const assembleMoreLinks = assembleRecords(readMoreLink);

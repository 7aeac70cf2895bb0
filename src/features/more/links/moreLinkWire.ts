import type { Sent } from '@/server/records/sent';

/** A link in the last tab, from the list "moreLinks". */
export type MoreLinkWire = Sent<{ Id: string; Link: string; Title: string }>;

import type { Sent } from '@/server/records/sent';

/** A link of the last tab, list "moreLinks". */
export type MoreLinkWire = Sent<{ Id: string; Link: string; Title: string }>;

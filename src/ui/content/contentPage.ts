import type { PageDetails, PageRecord } from '@/server/cache/assembleData';

/** What the blocks of a content page read: an event, a ride, a restaurant or a place. */
export type ContentPage = Partial<PageRecord> & { details?: Partial<PageDetails> };

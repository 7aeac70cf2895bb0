import type { PageDetails, PageRecord } from '@/server/cache/assembleData';

/** What the components of a content page need of an event, a ride, a restaurant or a place. */
export type ContentPage = Partial<PageRecord> & { details?: Partial<PageDetails> };

import type { PageDetails, PageRecord } from '@/server/cache/assembleData';

/** What the components of a content page need of an event, a ride, a restaurant or a place. */
export type ContentPage = Partial<PageRecord> & { details?: Partial<PageDetails> };

/** The URLs of a page's pictures; the main picture if it has no others. */
export const getPictures = ({ media = [], introductionImage }: ContentPage) =>
  (media.length > 0 ? media.map(({ url }) => url) : [introductionImage]).filter(
    (url): url is string => Boolean(url),
  );

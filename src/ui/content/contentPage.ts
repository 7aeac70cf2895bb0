import type { PageDetails, PageRecord } from '@/server/cache/assembleData';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/** What the components of a content page need of an event, a ride, a restaurant or a place. */
export type ContentPage = Partial<PageRecord> & { details?: Partial<PageDetails> };

/** Width of a wide letter at half the size of the title, its smallest size. */
const LETTER_WIDTH = 12;
/** Letters that fit on one line at that size, between margins of 33 points. */
const LINE_LENGTH = Math.floor((DISPLAY_WIDTH - 66) / LETTER_WIDTH);

/** A title becomes smaller to fit on one line. If that is not enough, it gets more lines, set closer. */
export const getTitleLook = (title: string) =>
  title.length > LINE_LENGTH
    ? ({ size: 'large', numberOfLines: 3 } as const)
    : ({ size: 'xl', numberOfLines: 1, textStyle: { lineHeight: 45 } } as const);

/** The URLs of a page's pictures; the main picture if it has no others. */
export const getPictures = ({ media = [], introductionImage }: ContentPage) =>
  (media.length > 0 ? media.map(({ url }) => url) : [introductionImage]).filter(
    (url): url is string => Boolean(url),
  );

import type { PassInfo } from './assemblePassInfos';
import type { CommonPass } from './commonPass';

/** A season card as shown in the hub and on its details page. */
export type CardCarouselItem = CommonPass &
  Pick<PassInfo, 'pageTitle' | 'introductionImage'> & {
    isPass: true;
    /** The card has no holder yet. */
    isNewPass?: true;
  };

import type { PassInfo } from './assemblePassInfos';
import type { CommonPass } from './commonPass';

/** A season card in the stacks of the hub and in its details. */
export type CardCarouselItem = CommonPass &
  Pick<PassInfo, 'pageTitle' | 'introductionImage'> & {
    isPass: true;
    /** It still needs a holder. */
    isNewPass?: true;
  };

import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';

/** A benefit with data for its tile. The tile can also represent several benefits. */
export type ZulCarouselCard = ZulBenefit & {
  first?: boolean;
  last?: boolean;
  /** Shown as a present that contains `promoCounter` benefits. */
  isPromo?: boolean;
  promoCounter?: number;
  /** Shown as an invitation to activate a benefit. */
  isEmpty?: boolean;
};

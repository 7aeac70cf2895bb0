import { RecommendedActionsConfigFunctional } from '@/features/passes/recommendedActions/membershipActions';

import type { CarouselItem } from './carouselItems';

/** A card that does not work before its holder has done something. */
export const lacksSomething = (item: CarouselItem | undefined) =>
  item !== undefined &&
  'pass' in item &&
  Boolean(
    item.pass.details?.recommendedActionFunctional?.some(
      (action) => RecommendedActionsConfigFunctional[action],
    ),
  );

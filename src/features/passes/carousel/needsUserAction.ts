import { RecommendedActionsConfigFunctional } from '@/features/passes/recommendedActions/recommendedActionConfigs';

import type { CarouselItem } from './carouselItems';

/** True if the card does not work until the user adds a photo, a birthday or a new payment card. */
export const needsUserAction = (item: CarouselItem | undefined) =>
  item !== undefined &&
  'pass' in item &&
  Boolean(
    item.pass.details?.recommendedActionFunctional?.some(
      (action) => RecommendedActionsConfigFunctional[action],
    ),
  );

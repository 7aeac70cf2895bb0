import type { TextId } from '@/core/language/textIds';
import type { ProfilePass } from '@/features/member/profile/assembleProfile';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

import type { RecommendedActionConfig } from './recommendedActionConfigs';

/**
 * Starts the recommended action of a card. Payments and upgrades need a `CardCarouselItem`; for a
 * holder, a photo or a birthday a `ProfilePass` is enough.
 */
export const startRecommendedActionRequest = (
  pass: CardCarouselItem | ProfilePass,
  recommendedAction: Pick<RecommendedActionConfig, 'action'> & { titleLabelId: TextId | '' },
) => ({ type: 'START_RECOMMENDED_ACTION' as const, pass, recommendedAction });

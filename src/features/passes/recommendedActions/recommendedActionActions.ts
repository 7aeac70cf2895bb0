import type { TextId } from '@/core/language/textIds';
import type { ProfilePass } from '@/features/account/profile/assembleProfile';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

import type { RecommendedActionConfig } from './membershipActions';

/**
 * Does what a card needs next. A holder, a photo and a birthday can be given to the account's own
 * record of the card too; payments and upgrades need the whole item.
 */
export const startRecommendedActionRequest = (
  pass: CardCarouselItem | ProfilePass,
  recommendedAction: Pick<RecommendedActionConfig, 'action'> & { titleLabelId: TextId | '' },
) => ({ type: 'START_RECOMMENDED_ACTION' as const, pass, recommendedAction });

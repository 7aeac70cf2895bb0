import { createAppSelector } from '@/core/store/select';
import { allCards } from '@/features/passes/cards/cardSelectors';

/** The member's season cards that renew automatically. */
export const subscriptionCards = createAppSelector([allCards], (cards) =>
  cards.filter(({ pass }) => pass.details?.userIsSubscriber === true),
);

import { createAppSelector } from '../../core/app/select';
import { allCards } from '../../passes/cards/cardSelectors';

/** The member's season cards that renew themselves. */
export const subscriptionCards = createAppSelector([allCards], (cards) =>
  cards.filter(({ pass }) => pass.details?.userIsSubscriber === true),
);

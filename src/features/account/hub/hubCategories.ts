import type { ComponentType } from 'react';

import type { TextId } from '@/core/language/textIds';
import { CategoryContentVeloraCards } from '@/features/passes/cards/CategoryContentVeloraCards';
import { CategoryContentTicketsAndTourpass } from '@/features/passes/tickets/CategoryContentTicketsAndTourpass';
import { CategoryContentTourPhotos } from '@/features/ridephotos/tab/CategoryContentTourPhotos';
import { colors } from '@/ui/theme/colors';

import tickets from './animations/tickets.json';
import tourPhotos from './animations/tourPhotos.json';
import veloraCards from './animations/veloraCards.json';
import type { HubContentProps } from './hubContent';
import type { HubCategoryKey } from './hubSections';

export type HubCategory = {
  key: HubCategoryKey;
  labelId: TextId;
  color: string;
  /** Animation of the button. It stops at the last frame. */
  animation: object;
  lastFrame: number;
  /** Shown below the buttons. */
  Content: ComponentType<HubContentProps>;
};

const { darkTurqouise, vividViolet, gold } = colors.identity;

/** The buttons of the account hub, from left to right. */
export const hubCategories: readonly HubCategory[] = [
  {
    key: 'VeloraCards',
    labelId: 'VeloraCardsTabTitle',
    color: darkTurqouise,
    animation: veloraCards,
    lastFrame: 130,
    Content: CategoryContentVeloraCards,
  },
  {
    key: 'TourPhotos',
    labelId: 'TourPhotosTabTitle',
    color: vividViolet,
    animation: tourPhotos,
    lastFrame: 210,
    Content: CategoryContentTourPhotos,
  },
  {
    key: 'TicketsAndTourpass',
    labelId: 'TicketsAndTourpassTabTitle',
    color: gold,
    animation: tickets,
    lastFrame: 116,
    Content: CategoryContentTicketsAndTourpass,
  },
];

import type { ComponentType } from 'react';

import type { TextId } from '../../core/language/textIds';
import { colors } from '../../ui/theme/colors';
import { CategoryContentVeloraCards } from '../cards/CategoryContentVeloraCards';

import type { HubContentProps } from './hubContent';
import type { HubCategoryKey } from './hubSections';

export type HubCategory = {
  key: HubCategoryKey;
  labelId: TextId;
  color: string;
  /** What the hub shows under the buttons. */
  Content: ComponentType<HubContentProps>;
};

const { darkTurqouise, vividViolet, gold } = colors.identity;

const NothingYet = () => null;

/** The buttons of the account hub, from left to right. */
export const hubCategories: readonly HubCategory[] = [
  {
    key: 'VeloraCards',
    labelId: 'VeloraCardsTabTitle',
    color: darkTurqouise,
    Content: CategoryContentVeloraCards,
  },
  { key: 'TourPhotos', labelId: 'TourPhotosTabTitle', color: vividViolet, Content: NothingYet },
  {
    key: 'TicketsAndTourpass',
    labelId: 'TicketsAndTourpassTabTitle',
    color: gold,
    Content: NothingYet,
  },
];

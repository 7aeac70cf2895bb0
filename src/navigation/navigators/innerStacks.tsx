import type { SceneProps } from '../scenes/sceneConfig';

import { backButton, slider } from './presentations';
import { notBuilt, route, SceneStack, type SceneRoutes } from './sceneStack';

export const buyVeloraCardRoutes = {
  BUY_VELORA_CARD_SCENE_START: route(notBuilt, backButton),
  MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE: route(notBuilt, backButton),
} satisfies SceneRoutes;

/** The start of a season card's purchase, inside the shop tab. */
export const BuyVeloraCardStack = ({ route: { params } }: SceneProps<'BUY_VELORA_CARD_SCENE'>) => (
  <SceneStack routes={buyVeloraCardRoutes} firstParams={params} />
);

const startDateRoutes = {
  PURCHASE_FIRST_NAME_SCENE: route(notBuilt, backButton),
} satisfies SceneRoutes;

export const StartDateSelectorStack = () => <SceneStack routes={startDateRoutes} />;

export const veloraCardRoutes = {
  VELORA_CARD_DETAILS_START_SCENE: route(
    () => import('../../passes/details/VeloraCardDetailsScene'),
    slider,
  ),
  VELORA_PASS_ADMINISTRATION_SCENE: route(notBuilt, slider),
  CANCEL_VELORA_CARD_SCENE: route(notBuilt, slider),
  CARD_REMOVAL_CONFIRM_SCENE: route(notBuilt, backButton),
  CARD_REMOVAL_COMPLETED_SCENE: route(notBuilt, backButton),
} satisfies SceneRoutes;

/** The season cards side by side, and what can be done with one. */
export const VeloraCardStack = ({ route: { params } }: SceneProps<'VELORA_CARD_DETAILS_SCENE'>) => (
  <SceneStack routes={veloraCardRoutes} firstParams={params} />
);

import { InSuccessStack } from '@/features/passes/assignCard/successStack';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { getStackOptionsHeaderRight } from '@/ui/headers/screenOptions';

import { backButton, closeButton, headerHidden, slider } from './presentations';
import { route, SceneStack, type SceneRoutes } from './sceneStack';

export const buyVeloraCardRoutes = {
  BUY_VELORA_CARD_SCENE_START: route(
    () => import('@/features/seasonCards/choice/BuyVeloraCardScene'),
    backButton,
  ),
  MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE: route(
    () => import('@/features/seasonCards/choice/MembershipProductDescriptionScene'),
    backButton,
  ),
} satisfies SceneRoutes;

/** The first steps of buying a season card, inside the shop tab. */
export const BuyVeloraCardStack = ({ route: { params } }: SceneProps<'BUY_VELORA_CARD_SCENE'>) => (
  <SceneStack routes={buyVeloraCardRoutes} firstParams={params} />
);

const startDateRoutes = {
  PURCHASE_FIRST_NAME_SCENE: route(
    () => import('@/features/shop/checkout/PurchaseFirstNameScene'),
    backButton,
  ),
} satisfies SceneRoutes;

export const StartDateSelectorStack = () => <SceneStack routes={startDateRoutes} />;

export const veloraCardRoutes = {
  VELORA_CARD_DETAILS_START_SCENE: route(
    () => import('@/features/passes/details/VeloraCardDetailsScene'),
    slider,
  ),
} satisfies SceneRoutes;

/**
 * The season cards in a carousel. The screens that they open are in the main stack: an iPhone cannot
 * close the sheets of two stacks at once.
 */
export const VeloraCardStack = ({ route: { params } }: SceneProps<'VELORA_CARD_DETAILS_SCENE'>) => (
  <SceneStack routes={veloraCardRoutes} firstParams={params} />
);

const buyVeloraCardSuccessRoutes = {
  BUY_VELORACARD_SUCCESS_START_SCENE: route(
    () => import('@/features/passes/assignCard/BuyVeloraCardSuccessScene'),
    closeButton,
  ),
  ASSIGN_CARD_GATE_SCENE: route(
    () => import('@/features/passes/assignCard/AssignCardGateScene'),
    getStackOptionsHeaderRight('MIT_VELORA_SCENE'),
  ),
  ASSIGN_CARD_TO_SELF_SCENE: route(
    () => import('@/features/passes/assignCard/AssignCardToSelfScene'),
    closeButton,
  ),
  ASSIGN_CARD_OTHER_GATE: route(
    () => import('@/features/passes/assignCard/AssignCardOtherGateScene'),
    closeButton,
  ),
  ASSIGN_CARD_ADD_PHOTO_SCENE: route(
    () => import('@/features/passes/assignCard/AssignCardAddPhotoScene'),
    closeButton,
  ),
  ASSIGN_CARD_TAKE_PHOTO_SCENE: route(
    () => import('@/features/passes/assignCard/AssignCardTakePhotoScene'),
    backButton,
  ),
  ASSIGN_CARD_SUCCESS_SCENE: route(
    () => import('@/features/passes/assignCard/AssignCardSuccessScene'),
    headerHidden,
  ),
  ASSIGN_CARD_OTHER_EMAIL: route(
    () => import('@/features/passes/assignCard/AssignCardOtherEmailScene'),
    closeButton,
  ),
  ASSIGN_CARD_OTHER_NO_EMAIL: route(
    () => import('@/features/passes/assignCard/AssignCardOtherNoEmailScene'),
    closeButton,
  ),
} satisfies SceneRoutes;

/** After buying a season card: assigns the card to a person. */
export const BuyVeloraCardSuccessStack = () => (
  <InSuccessStack value>
    <SceneStack routes={buyVeloraCardSuccessRoutes} />
  </InSuccessStack>
);

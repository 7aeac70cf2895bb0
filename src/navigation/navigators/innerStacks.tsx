import type { SceneProps } from '../scenes/sceneConfig';

import { backButton, noGesture, slider } from './presentations';
import { notBuilt, route, SceneStack, type SceneRoutes } from './sceneStack';
import { getStackOptionsHeaderRight } from './screenOptions';

export const buyVeloraCardRoutes = {
  BUY_VELORA_CARD_SCENE_START: route(
    () => import('../../membership/choice/BuyVeloraCardScene'),
    backButton,
  ),
  MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE: route(
    () => import('../../membership/choice/MembershipProductDescriptionScene'),
    backButton,
  ),
} satisfies SceneRoutes;

/** The start of a season card's purchase, inside the shop tab. */
export const BuyVeloraCardStack = ({ route: { params } }: SceneProps<'BUY_VELORA_CARD_SCENE'>) => (
  <SceneStack routes={buyVeloraCardRoutes} firstParams={params} />
);

const startDateRoutes = {
  PURCHASE_FIRST_NAME_SCENE: route(notBuilt, backButton),
} satisfies SceneRoutes;

export const StartDateSelectorStack = () => <SceneStack routes={startDateRoutes} />;

const toZulHome = getStackOptionsHeaderRight('ZUL_HOME_SCENE');

const zulOnboardingRoutes = {
  ZUL_ONBOARDING_FIRST_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingFirstScene'),
    toZulHome,
    noGesture,
  ),
  ZUL_ONBOARDING_SECOND_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingSecondScene'),
    toZulHome,
    noGesture,
  ),
  ZUL_ONBOARDING_THIRD_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingThirdScene'),
    toZulHome,
    noGesture,
  ),
  ZUL_ONBOARDING_ACCEPT_PUSH_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingAcceptPushScene'),
    toZulHome,
    noGesture,
  ),
} satisfies SceneRoutes;

/** What the loyalty programme is, page by page. */
export const ZulOnboardingStack = () => <SceneStack routes={zulOnboardingRoutes} />;

export const veloraCardRoutes = {
  VELORA_CARD_DETAILS_START_SCENE: route(
    () => import('../../passes/details/VeloraCardDetailsScene'),
    slider,
  ),
  VELORA_PASS_ADMINISTRATION_SCENE: route(notBuilt, slider),
  CANCEL_VELORA_CARD_SCENE: route(notBuilt, slider),
  CARD_REMOVAL_CONFIRM_SCENE: route(
    () => import('../../passes/removal/ConfirmCardRemovalScene'),
    backButton,
  ),
} satisfies SceneRoutes;

/** The season cards side by side, and what can be done with one. */
export const VeloraCardStack = ({ route: { params } }: SceneProps<'VELORA_CARD_DETAILS_SCENE'>) => (
  <SceneStack routes={veloraCardRoutes} firstParams={params} />
);

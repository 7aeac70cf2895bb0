import { BuyVeloraCardStack } from './innerStacks';
import { backButton, closeButton, headerHidden } from './presentations';
import { notBuilt, route, type SceneRoutes } from './sceneStack';
import { getStackOptionsHeaderRight } from './screenOptions';

export const homeRoutes = {
  HOME_SCENE: route(notBuilt, headerHidden),
  FOOD_LIST_SCENE: route(notBuilt, backButton),
  FOOD_SCENE: route(notBuilt, backButton),
  EVENT_SCENE_NEW: route(notBuilt, backButton),
  RIDE_LIST_SCENE: route(notBuilt, backButton),
  RIDE_DETAILS_SCENE: route(notBuilt, backButton),
  MAP_TAB_SCENE: route(notBuilt, backButton),
  PAGE_SCENE: route(notBuilt, backButton),
  CAMPAIGN_SCENE: route(notBuilt, backButton),
  FULL_SCREEN_GALLERY_SCENE: route(notBuilt, backButton),
} satisfies SceneRoutes;

export const shopRoutes = {
  SHOP_PRODUCTS_SCENE: route(notBuilt, headerHidden),
  SHOP_CATEGORY_SCENE: route(notBuilt, backButton),
  SHOP_CATEGORY_PRODUCT_SCENE: {
    ...route(notBuilt, backButton),
    getId: ({ params }) => params.id,
  },
  BUY_VELORA_CARD_SCENE: { screen: BuyVeloraCardStack, options: headerHidden },
} satisfies SceneRoutes;

export const zulRoutes = {
  ZUL_HOME_SCENE: route(notBuilt, headerHidden),
  ZUL_SELECT_BENEFIT_SCENE: route(notBuilt, backButton),
  ZUL_BENEFIT_DETAILS_SCENE: route(notBuilt, backButton),
  PERMISSION_SCENE: route(notBuilt, backButton),
  ZUL_BENEFITS_ALERT_SCENE: route(notBuilt, closeButton),
} satisfies SceneRoutes;

export const profileRoutes = {
  MIT_VELORA_SCENE: route(() => import('../../account/hub/MitVeloraScene'), headerHidden),
  EDIT_PROFILE_SCENE: route(notBuilt, backButton),
  ASSIGN_CARD_GATE_SCENE: route(notBuilt, backButton),
  MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE: route(
    notBuilt,
    getStackOptionsHeaderRight('MIT_VELORA_SCENE'),
  ),
  EDIT_PROFILE_NAME_SCENE: route(notBuilt, backButton),
  EDIT_PROFILE_EMAIL_SCENE: route(notBuilt, backButton),
  EDIT_PROFILE_PHONE_SCENE: route(notBuilt, backButton),
  EDIT_PROFILE_ADDRESS_SCENE: route(notBuilt, backButton),
  EDIT_PROFILE_BIRTHDAY_SCENE: route(notBuilt, backButton),
  EDIT_PROFILE_PASSWORD_SCENE: route(notBuilt, backButton),
  PERMISSION_SCENE: route(notBuilt, backButton),
  CONFIRM_REMOVE_PERMISSION_SCENE: route(notBuilt, backButton),
  SAVED_CREDIT_CARDS_SCENE: route(notBuilt, backButton),
  REMOVE_CREDIT_CARD_SCENE: route(notBuilt, backButton),
  MY_SUBSCRIPTIONS_SCENE: route(notBuilt, backButton),
  DELETE_PROFILE_SCENE: route(notBuilt, backButton),
  CONFIRM_DELETE_PROFILE_SCENE: route(notBuilt, closeButton),
  DELETE_PROFILE_STATUS_SCENE: route(notBuilt, getStackOptionsHeaderRight('EDIT_PROFILE_SCENE')),
} satisfies SceneRoutes;

export const moreRoutes = {
  MORE_TAB_SCENE: route(notBuilt, headerHidden),
  SETTINGS_SCENE: route(notBuilt, backButton),
  UI_SELECT_SCENE: route(() => import('../../ui/forms/UISelectScene'), backButton),
  NOTIFICAITON_PERMISSION_SCENE: route(notBuilt, backButton),
  LOTTIE_TEST_SCENE: route(notBuilt, backButton),
  LOTTIE_ERROR_MODAL_TEST_SCENE: route(notBuilt, backButton),
} satisfies SceneRoutes;

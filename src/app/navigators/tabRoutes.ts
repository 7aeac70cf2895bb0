import { BuyVeloraCardStack } from './innerStacks';
import { backButton, closeButton, headerHidden } from './presentations';
import { route, type SceneRoutes } from './sceneStack';
import { getStackOptionsHeaderRight } from './screenOptions';

export const homeRoutes = {
  HOME_SCENE: route(() => import('../../home/scene/HomeScene'), headerHidden),
  FOOD_LIST_SCENE: route(() => import('../../food/list/FoodListScene'), backButton),
  FOOD_SCENE: route(() => import('../../food/places/FoodScene'), backButton),
  EVENT_SCENE_NEW: route(() => import('../../home/programme/EventScene'), backButton),
  RIDE_LIST_SCENE: route(() => import('../../map/rides/RideListScene'), backButton),
  RIDE_DETAILS_SCENE: route(() => import('../../map/rides/RideDetailsScene'), backButton),
  MAP_TAB_SCENE: route(() => import('../../map/map/MapScene'), backButton),
  PAGE_SCENE: route(() => import('../../map/pages/PageScene'), backButton),
  CAMPAIGN_SCENE: route(() => import('../../home/campaigns/CampaignScene'), backButton),
  FULL_SCREEN_GALLERY_SCENE: route(
    () => import('../../map/gallery/FullScreenGalleryScene'),
    backButton,
  ),
} satisfies SceneRoutes;

export const shopRoutes = {
  SHOP_PRODUCTS_SCENE: route(() => import('../../shop/front/ShopProductsScene'), headerHidden),
  SHOP_CATEGORY_SCENE: route(() => import('../../shop/front/ShopCategoryScene'), backButton),
  SHOP_CATEGORY_PRODUCT_SCENE: {
    ...route(() => import('../../shop/product/ShopCategoryProductScene'), backButton),
    getId: ({ params }) => params.id,
  },
  BUY_VELORA_CARD_SCENE: { screen: BuyVeloraCardStack, options: headerHidden },
} satisfies SceneRoutes;

export const zulRoutes = {
  ZUL_HOME_SCENE: route(() => import('../../zul/home/ZulHomeScene'), headerHidden),
  ZUL_SELECT_BENEFIT_SCENE: route(
    () => import('../../zul/filter/ZulSelectBenefitScene'),
    backButton,
  ),
  ZUL_BENEFIT_DETAILS_SCENE: route(
    () => import('../../zul/details/ZulBenefitDetailsScene'),
    backButton,
  ),
  PERMISSION_SCENE: route(() => import('../../account/permissions/PermissionScene'), backButton),
  CONFIRM_REMOVE_PERMISSION_SCENE: route(
    () => import('../../account/permissions/ConfirmRemovePermissionScene'),
    backButton,
  ),
  ZUL_BENEFITS_ALERT_SCENE: route(
    () => import('../../zul/campaign/ZulCampaignBenefitsAlertScene'),
    closeButton,
  ),
} satisfies SceneRoutes;

export const profileRoutes = {
  MIT_VELORA_SCENE: route(() => import('../../passes/hub/MitVeloraScene'), headerHidden),
  EDIT_PROFILE_SCENE: route(() => import('../../account/editProfile/EditProfileScene'), backButton),
  ASSIGN_CARD_GATE_SCENE: route(
    () => import('../../passes/assignCard/AssignCardGateScene'),
    backButton,
  ),
  MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE: route(
    () => import('../../membership/subscriptions/MembershipAddPaymentSuccessScene'),
    getStackOptionsHeaderRight('MIT_VELORA_SCENE'),
  ),
  EDIT_PROFILE_NAME_SCENE: route(
    () => import('../../account/editProfile/EditProfileNameScene'),
    backButton,
  ),
  EDIT_PROFILE_EMAIL_SCENE: route(
    () => import('../../account/editProfile/EditProfileEmailScene'),
    backButton,
  ),
  EDIT_PROFILE_PHONE_SCENE: route(
    () => import('../../account/editProfile/EditProfilePhoneScene'),
    backButton,
  ),
  EDIT_PROFILE_ADDRESS_SCENE: route(
    () => import('../../account/editProfile/EditProfileAddressScene'),
    backButton,
  ),
  EDIT_PROFILE_BIRTHDAY_SCENE: route(
    () => import('../../account/editProfile/EditProfileBirthdayScene'),
    backButton,
  ),
  EDIT_PROFILE_PASSWORD_SCENE: route(
    () => import('../../account/editProfile/EditProfilePasswordScene'),
    backButton,
  ),
  PERMISSION_SCENE: route(() => import('../../account/permissions/PermissionScene'), backButton),
  CONFIRM_REMOVE_PERMISSION_SCENE: route(
    () => import('../../account/permissions/ConfirmRemovePermissionScene'),
    backButton,
  ),
  SAVED_CREDIT_CARDS_SCENE: route(
    () => import('../../membership/subscriptions/SavedCreditCardsScene'),
    backButton,
  ),
  REMOVE_CREDIT_CARD_SCENE: route(
    () => import('../../membership/subscriptions/RemoveCreditCardScene'),
    backButton,
  ),
  MY_SUBSCRIPTIONS_SCENE: route(
    () => import('../../membership/subscriptions/MySubscriptionsScene'),
    backButton,
  ),
  DELETE_PROFILE_SCENE: route(
    () => import('../../account/deletion/DeleteProfileScene'),
    backButton,
  ),
  CONFIRM_DELETE_PROFILE_SCENE: route(
    () => import('../../account/deletion/ConfirmDeleteProfileScene'),
    closeButton,
  ),
  DELETE_PROFILE_STATUS_SCENE: route(
    () => import('../../account/deletion/DeleteProfileStatusScene'),
    getStackOptionsHeaderRight('EDIT_PROFILE_SCENE'),
  ),
} satisfies SceneRoutes;

export const moreRoutes = {
  MORE_TAB_SCENE: route(() => import('../../more/links/MoreTabScene'), headerHidden),
  SETTINGS_SCENE: route(() => import('../../more/settings/SettingsScene'), backButton),
  UI_SELECT_SCENE: route(() => import('../../ui/forms/UISelectScene'), backButton),
  NOTIFICAITON_PERMISSION_SCENE: route(
    () => import('../../engagement/push/NotificationScene'),
    backButton,
  ),
  LOTTIE_TEST_SCENE: route(() => import('../../more/developer/LottieTestScene'), backButton),
  LOTTIE_ERROR_MODAL_TEST_SCENE: route(
    () => import('../../more/developer/LottieErrorModalTestScene'),
    backButton,
  ),
} satisfies SceneRoutes;

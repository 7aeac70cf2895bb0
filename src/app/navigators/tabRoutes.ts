import { getStackOptionsHeaderRight } from '@/ui/headers/screenOptions';

import { BuyVeloraCardStack } from './innerStacks';
import { backButton, closeButton, headerHidden } from './presentations';
import { memberRoute, route, type SceneRoutes } from './sceneStack';

/** For pages with texts that can link to another page of the same kind. */
const pageForEachId = { getId: ({ params }: { params: { id: string } }) => params.id };

export const homeRoutes = {
  HOME_SCENE: route(() => import('@/features/home/scene/HomeScene'), headerHidden),
  FOOD_LIST_SCENE: route(() => import('@/features/food/list/FoodListScene'), backButton),
  FOOD_SCENE: {
    ...route(() => import('@/features/food/restaurants/FoodScene'), backButton),
    ...pageForEachId,
  },
  EVENT_SCENE_NEW: {
    ...route(() => import('@/features/home/programme/EventScene'), backButton),
    ...pageForEachId,
  },
  RIDE_LIST_SCENE: route(() => import('@/features/map/rides/RideListScene'), backButton),
  RIDE_DETAILS_SCENE: {
    ...route(() => import('@/features/map/rides/RideDetailsScene'), backButton),
    ...pageForEachId,
  },
  // Otherwise an iPhone closes the map when the visitor drags it to the right.
  MAP_TAB_SCENE: route(() => import('@/features/map/map/MapScene'), backButton, {
    gestureResponseDistance: { end: 40 },
  }),
  PAGE_SCENE: {
    ...route(() => import('@/features/map/pages/PageScene'), backButton),
    getId: ({ params }) => params.pageId,
  },
  CAMPAIGN_SCENE: {
    ...route(() => import('@/features/home/campaigns/CampaignScene'), backButton),
    getId: ({ params }) => params.campaign?.id ?? params.campaignId ?? '',
  },
  FULL_SCREEN_GALLERY_SCENE: route(
    () => import('@/features/map/gallery/FullScreenGalleryScene'),
    backButton,
  ),
} satisfies SceneRoutes;

export const shopRoutes = {
  SHOP_PRODUCTS_SCENE: route(() => import('@/features/shop/front/ShopProductsScene'), headerHidden),
  SHOP_CATEGORY_SCENE: route(() => import('@/features/shop/front/ShopCategoryScene'), backButton),
  SHOP_CATEGORY_PRODUCT_SCENE: {
    ...route(() => import('@/features/shop/product/ShopCategoryProductScene'), backButton),
    ...pageForEachId,
  },
  BUY_VELORA_CARD_SCENE: { screen: BuyVeloraCardStack, options: headerHidden },
} satisfies SceneRoutes;

export const zulRoutes = {
  ZUL_HOME_SCENE: memberRoute(() => import('@/features/zul/home/ZulHomeScene'), headerHidden),
  ZUL_SELECT_BENEFIT_SCENE: memberRoute(
    () => import('@/features/dormant/benefitList/ZulSelectBenefitScene'),
    backButton,
  ),
  ZUL_BENEFIT_DETAILS_SCENE: {
    ...memberRoute(() => import('@/features/zul/details/ZulBenefitDetailsScene'), backButton),
    ...pageForEachId,
  },
  PERMISSION_SCENE: memberRoute(
    () => import('@/features/account/permissions/PermissionScene'),
    backButton,
  ),
  CONFIRM_REMOVE_PERMISSION_SCENE: memberRoute(
    () => import('@/features/account/permissions/ConfirmRemovePermissionScene'),
    backButton,
  ),
  ZUL_BENEFITS_ALERT_SCENE: memberRoute(
    () => import('@/features/zul/campaign/ZulCampaignBenefitsAlertScene'),
    closeButton,
  ),
} satisfies SceneRoutes;

export const profileRoutes = {
  MIT_VELORA_SCENE: memberRoute(
    () => import('@/features/account/hub/MitVeloraScene'),
    headerHidden,
  ),
  EDIT_PROFILE_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfileScene'),
    backButton,
  ),
  ASSIGN_CARD_GATE_SCENE: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardGateScene'),
    backButton,
  ),
  MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/MembershipAddPaymentSuccessScene'),
    getStackOptionsHeaderRight('MIT_VELORA_SCENE'),
  ),
  EDIT_PROFILE_NAME_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfileNameScene'),
    backButton,
  ),
  EDIT_PROFILE_EMAIL_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfileEmailScene'),
    backButton,
  ),
  EDIT_PROFILE_PHONE_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfilePhoneScene'),
    backButton,
  ),
  EDIT_PROFILE_ADDRESS_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfileAddressScene'),
    backButton,
  ),
  EDIT_PROFILE_BIRTHDAY_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfileBirthdayScene'),
    backButton,
  ),
  EDIT_PROFILE_PASSWORD_SCENE: memberRoute(
    () => import('@/features/account/editProfile/EditProfilePasswordScene'),
    backButton,
  ),
  PERMISSION_SCENE: memberRoute(
    () => import('@/features/account/permissions/PermissionScene'),
    backButton,
  ),
  CONFIRM_REMOVE_PERMISSION_SCENE: memberRoute(
    () => import('@/features/account/permissions/ConfirmRemovePermissionScene'),
    backButton,
  ),
  SAVED_CREDIT_CARDS_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/SavedCreditCardsScene'),
    backButton,
  ),
  REMOVE_CREDIT_CARD_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/RemoveCreditCardScene'),
    backButton,
  ),
  MY_SUBSCRIPTIONS_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/MySubscriptionsScene'),
    backButton,
  ),
  DELETE_PROFILE_SCENE: memberRoute(
    () => import('@/features/account/deletion/DeleteProfileScene'),
    backButton,
  ),
  CONFIRM_DELETE_PROFILE_SCENE: memberRoute(
    () => import('@/features/account/deletion/ConfirmDeleteProfileScene'),
    closeButton,
  ),
  DELETE_PROFILE_STATUS_SCENE: route(
    () => import('@/features/account/deletion/DeleteProfileStatusScene'),
    getStackOptionsHeaderRight('EDIT_PROFILE_SCENE'),
  ),
} satisfies SceneRoutes;

export const moreRoutes = {
  MORE_TAB_SCENE: route(() => import('@/features/more/links/MoreTabScene'), headerHidden),
  SETTINGS_SCENE: route(() => import('@/features/more/settings/SettingsScene'), backButton),
  UI_SELECT_SCENE: route(() => import('@/ui/forms/UISelectScene'), backButton),
  NOTIFICAITON_PERMISSION_SCENE: route(
    () => import('@/features/more/notifications/NotificationScene'),
    backButton,
  ),
  LOTTIE_TEST_SCENE: route(() => import('@/features/more/developer/LottieTestScene'), backButton),
  LOTTIE_ERROR_MODAL_TEST_SCENE: route(
    () => import('@/features/more/developer/LottieErrorModalTestScene'),
    backButton,
  ),
} satisfies SceneRoutes;

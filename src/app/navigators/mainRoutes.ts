import { getStackOptionsHeaderRight } from '@/ui/headers/screenOptions';

import { BuyVeloraCardSuccessStack, StartDateSelectorStack, VeloraCardStack } from './innerStacks';
import { lazyScreen } from './lazyScreen';
import {
  backButton,
  bottomSheet,
  closeButton,
  closeButtonModal,
  fadingPopUp,
  headerHidden,
  headerlessCard,
  noGesture,
  popUp,
  slider,
} from './presentations';
import { memberRoute, route, type SceneRoutes } from './sceneStack';

/** The pages that introduce the loyalty programme. Their close button opens the benefits. */
const introPage = { ...getStackOptionsHeaderRight('ZUL_HOME_SCENE'), ...noGesture };

/** The screens above the tabs. */
export const mainRoutes = {
  UI_SELECT_SCENE: route(() => import('@/ui/forms/UISelectScene'), backButton),
  // For the map and all tabs except the home tab, which has its own gallery screen.
  FULL_SCREEN_GALLERY_SCENE: route(
    () => import('@/features/map/gallery/FullScreenGalleryScene'),
    backButton,
  ),
  MAP_SCENE: {
    ...route(() => import('@/features/map/map/MapScene'), closeButtonModal),
    // Each place has a map of its own, because the sheet keeps showing its first place.
    getId: ({ params }) => params.id ?? '',
  },
  MAP_FILTER_SCREEN: route(
    () => import('@/features/map/filters/MapFilterBottomSheetScene'),
    bottomSheet,
    { animation: 'default' },
  ),
  SCANNABLE_FULL_SCREEN_SCENE: memberRoute(
    () => import('@/features/passes/scannable/ScannableFullScreenScene'),
    bottomSheet,
  ),
  ADD_PASS_SCENE: memberRoute(() => import('@/features/passes/addPass/AddPassScene'), bottomSheet),
  ADD_PASS_VISUAL_ID_SCENE: memberRoute(
    () => import('@/features/passes/addPass/AddPassVisualIdScene'),
    bottomSheet,
  ),
  ADD_PASS_FIRST_NAME_SCENE: memberRoute(
    () => import('@/features/passes/addPass/AddPassFirstNameScene'),
    bottomSheet,
  ),
  SCAN_SEASON_PASS_SCENE: memberRoute(
    () => import('@/features/passes/addPass/ScanSeasonPassScene'),
    bottomSheet,
  ),
  DIGITAL_PACKAGE_SCENE: memberRoute(
    () => import('@/features/passes/digitalPackages/DigitalPackageScene'),
    bottomSheet,
  ),
  IN_APP_WEB_VIEW_SCENE: route(() => import('@/app/links/AppWebViewScene'), bottomSheet),
  ASSIGN_CARD_OTHER_NO_EMAIL: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardOtherNoEmailScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardOtherNoEmailBirthdayScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_ADD_PHOTO_SCENE: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardAddPhotoScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_TO_SELF_SCENE: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardToSelfScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_TAKE_PHOTO_SCENE: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardTakePhotoScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_OTHER_GATE: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardOtherGateScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_OTHER_EMAIL: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardOtherEmailScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_SUCCESS_SCENE: memberRoute(
    () => import('@/features/passes/assignCard/AssignCardSuccessScene'),
    bottomSheet,
  ),
  VELORA_CARD_DETAILS_SCENE: { screen: VeloraCardStack, options: slider, forMembers: true },
  CARD_REMOVAL_CONFIRM_SCENE: memberRoute(
    () => import('@/features/passes/removal/ConfirmCardRemovalScene'),
    backButton,
  ),
  CARD_REMOVAL_COMPLETED_SCENE: memberRoute(
    () => import('@/features/passes/removal/CardRemovalCompletedScene'),
    backButton,
  ),
  SELECT_MEMBERSHIP_START_DATE: route(
    () => import('@/features/seasonCards/choice/MembershipStartDateUISelectScene'),
    slider,
  ),
  FOOD_SELECT_TABLE_BOOKING_TIME_SCENE: route(
    () => import('@/features/food/booking/FoodSelectTableBookingTimeScene'),
    slider,
  ),
  FOOD_MAX_PERSONS_POP_UP_SCENE: route(
    () => import('@/features/food/booking/FoodMaxPersonsPopUpScene'),
    fadingPopUp,
  ),
  START_DATE_SELECTOR_SCENE: { screen: StartDateSelectorStack, options: headerHidden },
  APP_TERMS_SCENE: route(() => import('@/app/start/AppTermsScene'), headerlessCard),
  INTRO_ASK_MIT_VELORA_SCENE: route(
    () => import('@/app/start/IntroAskMitVeloraScene'),
    headerlessCard,
  ),
  REVIEW_POP_UP_SCENE: route(() => import('@/features/more/review/ReviewPopUpScene'), fadingPopUp),
  NOTIFICATION_POP_UP_SCENE: {
    screen: lazyScreen(() => import('@/features/more/notifications/NotificationPopUpScene'), true),
    options: fadingPopUp,
  },
  GOLD_PASS_DISCOUNT_POP_UP_SCENE: route(
    () => import('@/features/shop/upsell/GoldPassPopUpScene'),
    fadingPopUp,
    noGesture,
  ),
  SCAN_PHOTO_RIDE_PHOTOS_SCENE: memberRoute(
    () => import('@/features/ridephotos/scan/ScanPhotoScene'),
    closeButtonModal,
  ),
  GALLERY_RIDE_PHOTOS_DETAIL_SCENE: memberRoute(
    () => import('@/features/dormant/ridePhotoDetail/PhotoDetailScene'),
    backButton,
  ),
  PRE_LOGIN_RIDE_PHOTOS_SCENE: route(
    () => import('@/features/ridephotos/scan/PreLoginScene'),
    backButton,
  ),
  GALLERY_RIDE_PHOTOS_VIDEO_DETAILS_SCENE: memberRoute(
    () => import('@/features/dormant/ridePhotoDetail/VideoDetailsScene'),
    backButton,
  ),
  RIDE_QR_SCAN: route(() => import('@/features/shop/singleRide/RideQRScanScene'), closeButtonModal),
  EXPIRED_TOUR_PASS_ALERT_SCENE: memberRoute(
    () => import('@/features/dormant/tourPassScan/ExpiredTourPassAlertScene'),
    backButton,
  ),
  TOUR_PASS_ALERT_SCENE: memberRoute(
    () => import('@/features/dormant/tourPassScan/TourPassAlertScene'),
    backButton,
  ),
  MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE: memberRoute(
    () => import('@/features/seasonCards/upgrade/UpgradeSelectCard'),
    closeButtonModal,
  ),
  QOR_CARD_POP_UP_SCENE: memberRoute(
    () => import('@/features/passes/addPass/QORCardPopUpScene'),
    popUp,
  ),
  PASS_UPGRADE_POPUP_SCENE: memberRoute(
    () => import('@/features/seasonCards/upgrade/UpgradePopUp'),
    closeButtonModal,
  ),
  ZBN_EXPIRATION_POPUP_SCENE: memberRoute(
    () => import('@/features/seasonCards/upgrade/ZBNExpirationPopUpScene'),
    popUp,
  ),
  PASS_UPGRADE_BASKET_SCENE: memberRoute(
    () => import('@/features/seasonCards/upgrade/UpgradeBasketScene'),
    backButton,
    noGesture,
  ),
  UPGRADE_PURCHASE_SUCCESS_SCENE: route(
    () => import('@/features/seasonCards/upgrade/UpgradeConfirmedScene'),
    headerlessCard,
  ),
  PURCHASE_TERMS_SCENE: route(
    () => import('@/features/shop/checkout/PurchaseTermsScene'),
    closeButtonModal,
  ),
  MEMBERSHIP_ADD_PAYMENT_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/MembershipAddPaymentScene'),
    bottomSheet,
  ),
  MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE: memberRoute(
    () => import('@/features/seasonCards/upgrade/UpgradeSelectKVRCard'),
    closeButtonModal,
  ),
  PURCHASE_DATA_USAGE_SCENE: route(
    () => import('@/features/shop/checkout/PurchaseDataUsageScene'),
    closeButtonModal,
  ),
  RESET_PASSWORD_SCENE: route(
    () => import('@/features/account/password/ResetPasswordScene'),
    closeButtonModal,
  ),
  NEWSLETTER_TERMS_SCENE: route(
    () => import('@/features/account/terms/NewsletterTermsScene'),
    closeButtonModal,
  ),
  VELORA_PASS_ADMINISTRATION_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/VeloraPassAdministrationScene'),
    slider,
  ),
  CANCEL_VELORA_CARD_SCENE: memberRoute(
    () => import('@/features/seasonCards/subscriptions/CancelVeloraCardScene'),
    slider,
  ),
  ZUL_ONBOARDING_FIRST_SCENE: route(
    () => import('@/features/zul/intro/ZulOnboardingFirstScene'),
    introPage,
  ),
  ZUL_ONBOARDING_SECOND_SCENE: route(
    () => import('@/features/zul/intro/ZulOnboardingSecondScene'),
    introPage,
  ),
  ZUL_ONBOARDING_THIRD_SCENE: route(
    () => import('@/features/zul/intro/ZulOnboardingThirdScene'),
    introPage,
  ),
  ZUL_ONBOARDING_ACCEPT_PUSH_SCENE: route(
    () => import('@/features/zul/intro/ZulOnboardingAcceptPushScene'),
    introPage,
  ),
  EMAIL_SENT_SCENE: route(
    () => import('@/features/account/signUp/EmailSentScene'),
    closeButtonModal,
  ),
  UPDATE_PERSONAL_DATA_SCENE: memberRoute(
    () => import('@/features/account/personalData/UpdatePersonalDataScene'),
    closeButtonModal,
  ),
  ZUL_ACTIVATE_BENEFIT_SCENE: memberRoute(
    () => import('@/features/zul/activation/ZulActivateBenefitScene'),
    closeButtonModal,
  ),
  ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE: memberRoute(
    () => import('@/features/zul/activation/ZulBenefitUseVoucherNoneScene'),
    closeButtonModal,
  ),
  PURCHASE_PERMISSION_SCENE: route(
    () => import('@/features/shop/checkout/PurchasePermissionScene'),
    backButton,
  ),
  PURCHASE_SUMMARY_SCENE: route(
    () => import('@/features/shop/checkout/PurchaseSummaryScene'),
    closeButton,
  ),
  PURCHASE_FIRST_NAME_SCENE: route(
    () => import('@/features/shop/checkout/PurchaseFirstNameScene'),
    backButton,
  ),
  PURCHASE_LAST_NAME_SCENE: route(
    () => import('@/features/shop/checkout/PurchaseLastNameScene'),
    backButton,
  ),
  APP_SHOP_CHANGE_BASKET_SCENE: route(
    () => import('@/features/shop/alerts/AppShopChangeBasketScene'),
    closeButtonModal,
  ),
  CONFIRM_MEMBERSHIP_START_DATE: route(
    () => import('@/features/seasonCards/choice/ConfirmMembershipStartDateScene'),
    closeButtonModal,
  ),
  PURCHASE_CONFIRMATION_SCENE: route(
    () => import('@/features/shop/receipt/PurchaseConfirmationScene'),
    closeButton,
  ),
  APP_SHOP_BASKET_SCENE: route(
    () => import('@/features/shop/basket/AppShopBasketScene'),
    closeButton,
  ),
  APP_SHOP_EXPIRED_ORDERLINE_SCENE: route(
    () => import('@/features/shop/checkout/AppShopExpiredOrderlineScene'),
    slider,
  ),
  SLIDE_DATE_PICKER_SCENE: route(
    () => import('@/features/shop/calendar/SlideDatePickerScene'),
    closeButtonModal,
  ),
  APP_SHOP_EMAIL_PRODUCT_ALERT_SCENE: route(
    () => import('@/features/shop/alerts/AppShopEmailProductAlertScene'),
    closeButtonModal,
  ),
  RIDE_BUY_TICKET_SCENE: route(
    () => import('@/features/shop/singleRide/RideBuyTicketScene'),
    closeButton,
    // An iPhone loses taps that slip a little where a swipe can close the page.
    { gestureDirection: 'vertical', gestureResponseDistance: { bottom: 200 } },
  ),
  APP_SHOP_PAYING_SCENE: route(() => import('@/features/shop/payment/AppShopPayingScene'), slider),
  APP_SHOP_PAYING_WEBVIEW_SCENE: route(
    () => import('@/features/shop/payment/AppShopPayingWebviewScene'),
    closeButtonModal,
  ),
  APP_SHOP_UPSELL_SCENE: route(
    () => import('@/features/shop/upsell/AppShopUpsellScene'),
    closeButtonModal,
  ),
  TOURPASS_UPGRADE_SCAN_SCENE: memberRoute(
    () => import('@/features/shop/tourpassUpgrade/TourpassUpgradeScanScene'),
    closeButton,
  ),
  TOURPASS_UPGRADE_SCENE: memberRoute(
    () => import('@/features/shop/tourpassUpgrade/TourpassUpgradeScene'),
    closeButtonModal,
  ),
  UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE: memberRoute(
    () => import('@/features/shop/tourpassUpgrade/UpgradeVindelCardTourPassInfoScene'),
    slider,
  ),
  UNLOCK_RIDEPHOTOS_POPUP_SCENE: memberRoute(
    () => import('@/features/shop/tourpassUpgrade/UnlockRidePhotosPopUpScene'),
    slider,
  ),
  BUY_VELORACARD_SUCCESS_SCENE: {
    screen: BuyVeloraCardSuccessStack,
    options: headerHidden,
    forMembers: true,
  },
  APP_SHOP_RECIEPT: memberRoute(
    () => import('@/features/shop/receipt/AppShopRecieptScene'),
    bottomSheet,
  ),
  FOOD_FILTER_SCENE: route(() => import('@/features/food/list/FoodFilterScene'), slider),
  // Last, because a browser loads the code of the last screens first.
  LOGIN_METHOD_SCENE: route(
    () => import('@/features/account/login/LoginMethodScene'),
    closeButtonModal,
  ),
  LOGIN_SCENE: route(() => import('@/features/account/login/LoginScene'), closeButtonModal),
  CREATE_ACCOUNT_METHOD_SCENE: route(
    () => import('@/features/account/signUp/CreateAccountMethodScene'),
    closeButtonModal,
  ),
  TERMS_SCENE: route(() => import('@/features/account/terms/TermsScene'), closeButtonModal),
  CREATE_ACCOUNT_SCENE: route(
    () => import('@/features/account/signUp/CreateAccountScene'),
    closeButtonModal,
  ),
  FORGOT_PASSWORD_SCENE: route(
    () => import('@/features/account/password/ForgotPasswordScene'),
    closeButtonModal,
  ),
} satisfies SceneRoutes;

import { BuyVeloraCardSuccessStack, StartDateSelectorStack, VeloraCardStack } from './innerStacks';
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
import { route, type SceneRoutes } from './sceneStack';
import { getStackOptionsHeaderRight } from './screenOptions';

/** The pages about the loyalty programme: one leads to the next, and the cross to the benefits. */
const introPage = { ...getStackOptionsHeaderRight('ZUL_HOME_SCENE'), ...noGesture };

/** The screens above the tabs. */
export const mainRoutes = {
  UI_SELECT_SCENE: route(() => import('../../ui/forms/UISelectScene'), backButton),
  LOGIN_METHOD_SCENE: route(() => import('../../account/login/LoginMethodScene'), closeButtonModal),
  LOGIN_SCENE: route(() => import('../../account/login/LoginScene'), closeButtonModal),
  CREATE_ACCOUNT_METHOD_SCENE: route(
    () => import('../../account/signUp/CreateAccountMethodScene'),
    closeButtonModal,
  ),
  TERMS_SCENE: route(() => import('../../account/terms/TermsScene'), closeButtonModal),
  CREATE_ACCOUNT_SCENE: route(
    () => import('../../account/signUp/CreateAccountScene'),
    closeButtonModal,
  ),
  FORGOT_PASSWORD_SCENE: route(
    () => import('../../account/password/ForgotPasswordScene'),
    closeButtonModal,
  ),
  // Above the map and the other tabs; the home tab has one of its own.
  FULL_SCREEN_GALLERY_SCENE: route(
    () => import('../../map/gallery/FullScreenGalleryScene'),
    backButton,
  ),
  MAP_SCENE: route(() => import('../../map/map/MapScene'), closeButtonModal),
  MAP_FILTER_SCREEN: route(
    () => import('../../map/filters/MapFilterBottomSheetScene'),
    bottomSheet,
    { animation: 'default' },
  ),
  SCANNABLE_FULL_SCREEN_SCENE: route(
    () => import('../../passes/scannable/ScannableFullScreenScene'),
    bottomSheet,
  ),
  ADD_PASS_SCENE: route(() => import('../../passes/addPass/AddPassScene'), bottomSheet),
  ADD_PASS_VISUAL_ID_SCENE: route(
    () => import('../../passes/addPass/AddPassVisualIdScene'),
    bottomSheet,
  ),
  ADD_PASS_FIRST_NAME_SCENE: route(
    () => import('../../passes/addPass/AddPassFirstNameScene'),
    bottomSheet,
  ),
  SCAN_SEASON_PASS_SCENE: route(
    () => import('../../passes/addPass/ScanSeasonPassScene'),
    bottomSheet,
  ),
  DIGITAL_PACKAGE_SCENE: route(
    () => import('../../passes/digitalPackages/DigitalPackageScene'),
    bottomSheet,
  ),
  IN_APP_WEB_VIEW_SCENE: route(() => import('../links/AppWebViewScene'), bottomSheet),
  ASSIGN_CARD_OTHER_NO_EMAIL: route(
    () => import('../../passes/assignCard/AssignCardOtherNoEmailScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY: route(
    () => import('../../passes/assignCard/AssignCardOtherNoEmailBirthdayScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_ADD_PHOTO_SCENE: route(
    () => import('../../passes/assignCard/AssignCardAddPhotoScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_TO_SELF_SCENE: route(
    () => import('../../passes/assignCard/AssignCardToSelfScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_TAKE_PHOTO_SCENE: route(
    () => import('../../passes/assignCard/AssignCardTakePhotoScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_OTHER_GATE: route(
    () => import('../../passes/assignCard/AssignCardOtherGateScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_OTHER_EMAIL: route(
    () => import('../../passes/assignCard/AssignCardOtherEmailScene'),
    bottomSheet,
  ),
  ASSIGN_CARD_SUCCESS_SCENE: route(
    () => import('../../passes/assignCard/AssignCardSuccessScene'),
    bottomSheet,
  ),
  VELORA_CARD_DETAILS_SCENE: { screen: VeloraCardStack, options: slider },
  CARD_REMOVAL_COMPLETED_SCENE: route(
    () => import('../../passes/removal/CardRemovalCompletedScene'),
    backButton,
  ),
  SELECT_MEMBERSHIP_START_DATE: route(
    () => import('../../membership/choice/MembershipStartDateUISelectScene'),
    slider,
  ),
  FOOD_SELECT_TABLE_BOOKING_TIME_SCENE: route(
    () => import('../../food/booking/FoodSelectTableBookingTimeScene'),
    slider,
  ),
  FOOD_MAX_PERSONS_POP_UP_SCENE: route(
    () => import('../../food/booking/FoodMaxPersonsPopUpScene'),
    fadingPopUp,
  ),
  START_DATE_SELECTOR_SCENE: { screen: StartDateSelectorStack, options: headerHidden },
  APP_TERMS_SCENE: route(() => import('../../core/start/AppTermsScene'), headerlessCard),
  INTRO_ASK_MIT_VELORA_SCENE: route(
    () => import('../../core/start/IntroAskMitVeloraScene'),
    headerlessCard,
  ),
  REVIEW_POP_UP_SCENE: route(() => import('../../more/review/ReviewPopUpScene'), fadingPopUp),
  NOTIFICATION_POP_UP_SCENE: route(
    () => import('../../engagement/push/NotificationPopUpScene'),
    fadingPopUp,
  ),
  GOLD_PASS_DISCOUNT_POP_UP_SCENE: route(
    () => import('../../shop/upsell/GoldPassPopUpScene'),
    fadingPopUp,
    noGesture,
  ),
  SCAN_PHOTO_RIDE_PHOTOS_SCENE: route(
    () => import('../../ridephotos/scan/ScanPhotoScene'),
    closeButtonModal,
  ),
  GALLERY_RIDE_PHOTOS_DETAIL_SCENE: route(
    () => import('../../ridephotos/detail/PhotoDetailScene'),
    backButton,
  ),
  PRE_LOGIN_RIDE_PHOTOS_SCENE: route(
    () => import('../../ridephotos/scan/PreLoginScene'),
    backButton,
  ),
  GALLERY_RIDE_PHOTOS_VIDEO_DETAILS_SCENE: route(
    () => import('../../ridephotos/detail/VideoDetailsScene'),
    backButton,
  ),
  RIDE_QR_SCAN: route(() => import('../../shop/singleRide/RideQRScanScene'), closeButtonModal),
  EXPIRED_TOUR_PASS_ALERT_SCENE: route(
    () => import('../../ridephotos/alerts/ExpiredTourPassAlertScene'),
    backButton,
  ),
  TOUR_PASS_ALERT_SCENE: route(
    () => import('../../ridephotos/alerts/TourPassAlertScene'),
    backButton,
  ),
  MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE: route(
    () => import('../../membership/upgrade/UpgradeSelectCard'),
    closeButtonModal,
  ),
  QOR_CARD_POP_UP_SCENE: route(() => import('../../passes/addPass/QORCardPopUpScene'), popUp),
  PASS_UPGRADE_POPUP_SCENE: route(
    () => import('../../membership/upgrade/UpgradePopUp'),
    closeButtonModal,
  ),
  ZBN_EXPIRATION_POPUP_SCENE: route(
    () => import('../../membership/upgrade/ZBNExpirationPopUpScene'),
    popUp,
  ),
  PASS_UPGRADE_BASKET_SCENE: route(
    () => import('../../membership/upgrade/UpgradeBasketScene'),
    backButton,
    noGesture,
  ),
  UPGRADE_PURCHASE_SUCCESS_SCENE: route(
    () => import('../../membership/upgrade/UpgradeConfirmedScene'),
    headerlessCard,
  ),
  PURCHASE_TERMS_SCENE: route(
    () => import('../../shop/checkout/PurchaseTermsScene'),
    closeButtonModal,
  ),
  MEMBERSHIP_ADD_PAYMENT_SCENE: route(
    () => import('../../membership/subscriptions/MembershipAddPaymentScene'),
    bottomSheet,
  ),
  MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE: route(
    () => import('../../membership/upgrade/UpgradeSelectKVRCard'),
    closeButtonModal,
  ),
  PURCHASE_DATA_USAGE_SCENE: route(
    () => import('../../shop/checkout/PurchaseDataUsageScene'),
    closeButtonModal,
  ),
  RESET_PASSWORD_SCENE: route(
    () => import('../../account/password/ResetPasswordScene'),
    closeButtonModal,
  ),
  NEWSLETTER_TERMS_SCENE: route(
    () => import('../../account/terms/NewsletterTermsScene'),
    closeButtonModal,
  ),
  VELORA_PASS_ADMINISTRATION_SCENE: route(
    () => import('../../membership/subscriptions/VeloraPassAdministrationScene'),
    slider,
  ),
  CANCEL_VELORA_CARD_SCENE: route(
    () => import('../../membership/subscriptions/CancelVeloraCardScene'),
    slider,
  ),
  ZUL_ONBOARDING_FIRST_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingFirstScene'),
    introPage,
  ),
  ZUL_ONBOARDING_SECOND_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingSecondScene'),
    introPage,
  ),
  ZUL_ONBOARDING_THIRD_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingThirdScene'),
    introPage,
  ),
  ZUL_ONBOARDING_ACCEPT_PUSH_SCENE: route(
    () => import('../../zul/intro/ZulOnboardingAcceptPushScene'),
    introPage,
  ),
  EMAIL_SENT_SCENE: route(() => import('../../account/signUp/EmailSentScene'), closeButtonModal),
  UPDATE_PERSONAL_DATA_SCENE: route(
    () => import('../../account/personalData/UpdatePersonalDataScene'),
    closeButtonModal,
  ),
  ZUL_ACTIVATE_BENEFIT_SCENE: route(
    () => import('../../zul/activation/ZulActivateBenefitScene'),
    closeButtonModal,
  ),
  ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE: route(
    () => import('../../zul/activation/ZulBenefitUseVoucherNoneScene'),
    closeButtonModal,
  ),
  PURCHASE_PERMISSION_SCENE: route(
    () => import('../../shop/checkout/PurchasePermissionScene'),
    backButton,
  ),
  PURCHASE_SUMMARY_SCENE: route(
    () => import('../../shop/checkout/PurchaseSummaryScene'),
    closeButton,
  ),
  PURCHASE_FIRST_NAME_SCENE: route(
    () => import('../../shop/checkout/PurchaseFirstNameScene'),
    backButton,
  ),
  PURCHASE_LAST_NAME_SCENE: route(
    () => import('../../shop/checkout/PurchaseLastNameScene'),
    backButton,
  ),
  APP_SHOP_CHANGE_BASKET_SCENE: route(
    () => import('../../shop/alerts/AppShopChangeBasketScene'),
    closeButtonModal,
  ),
  CONFIRM_MEMBERSHIP_START_DATE: route(
    () => import('../../membership/choice/ConfirmMembershipStartDateScene'),
    closeButtonModal,
  ),
  PURCHASE_CONFIRMATION_SCENE: route(
    () => import('../../shop/receipt/PurchaseConfirmationScene'),
    closeButton,
  ),
  APP_SHOP_BASKET_SCENE: route(() => import('../../shop/basket/AppShopBasketScene'), closeButton),
  APP_SHOP_EXPIRED_ORDERLINE_SCENE: route(
    () => import('../../shop/checkout/AppShopExpiredOrderlineScene'),
    slider,
  ),
  SLIDE_DATE_PICKER_SCENE: route(
    () => import('../../shop/calendar/SlideDatePickerScene'),
    closeButtonModal,
  ),
  APP_SHOP_EMAIL_PRODUCT_ALERT_SCENE: route(
    () => import('../../shop/alerts/AppShopEmailProductAlertScene'),
    closeButtonModal,
  ),
  RIDE_BUY_TICKET_SCENE: route(
    () => import('../../shop/singleRide/RideBuyTicketScene'),
    closeButton,
    { gestureDirection: 'vertical' },
  ),
  APP_SHOP_PAYING_SCENE: route(() => import('../../shop/payment/AppShopPayingScene'), slider),
  APP_SHOP_PAYING_WEBVIEW_SCENE: route(
    () => import('../../shop/payment/AppShopPayingWebviewScene'),
    closeButtonModal,
  ),
  APP_SHOP_UPSELL_SCENE: route(
    () => import('../../shop/upsell/AppShopUpsellScene'),
    closeButtonModal,
  ),
  TOURPASS_UPGRADE_SCAN_SCENE: route(
    () => import('../../ridephotos/tourpassUpgrade/TourpassUpgradeScanScene'),
    closeButton,
  ),
  TOURPASS_UPGRADE_SCENE: route(
    () => import('../../ridephotos/tourpassUpgrade/TourpassUpgradeScene'),
    closeButtonModal,
  ),
  UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE: route(
    () => import('../../ridephotos/tourpassUpgrade/UpgradeVindelCardTourPassInfoScene'),
    slider,
  ),
  UNLOCK_RIDEPHOTOS_POPUP_SCENE: route(
    () => import('../../ridephotos/tourpassUpgrade/UnlockRidePhotosPopUpScene'),
    slider,
  ),
  BUY_VELORACARD_SUCCESS_SCENE: { screen: BuyVeloraCardSuccessStack, options: headerHidden },
  APP_SHOP_RECIEPT: route(() => import('../../shop/receipt/AppShopRecieptScene'), bottomSheet),
  FOOD_FILTER_SCENE: route(() => import('../../food/list/FoodFilterScene'), slider),
} satisfies SceneRoutes;

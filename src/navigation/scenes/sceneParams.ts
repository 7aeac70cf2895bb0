import type { PermissionData } from '@/features/account/permissions/assemblePermissionsData';
import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';
import type { MitVeloraFlowContext } from '@/features/member/flowContexts';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { MembershipBasketRecord } from '@/features/seasonCards/basket/assembleMembershipBasket';
import type { MembershipSavedCreditCard } from '@/features/seasonCards/payment/assembleSavedCards';
import type { BasketItem } from '@/features/shop/basket/basketItem';
import type { CalendarItem } from '@/features/shop/calendar/productCalendar';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import type { PlacedOrder } from '@/features/shop/receipt/newTickets';
import type { ParamsWithoutScreen } from '@/navigation/dormant/scenesWithoutScreen';

type Id = { id: string };
type CardId = { visualId: string };
/** `contactId` is set only when editing another contact than the user. */
type EditProfile = { isEditContact: boolean; contactId?: string };
type Place = { id: string; isMapView?: boolean; trackingInterestType?: string };
type UpgradeKinds = { kvr: boolean; fromCard?: string; toCard?: string };
type SubscriptionPayment = { isMembershipSubscriptionPaymentChange: boolean };
type MapFilters = { newMapFilters?: string[] };

/** The sections of the account page that a link can scroll to. */
export type MitVeloraSection =
  | 'veloraCards'
  | 'newCards'
  | 'myCards'
  | 'otherCards'
  | 'tourPhotos'
  | 'ticketsAndTourpass'
  | 'entranceTickets'
  | 'singleRideTickets'
  | 'tourpass'
  | 'packages';

/**
 * A selection from a list of records. The two field names say which properties hold the value and
 * the text.
 */
export type SelectSceneParams = {
  options: object[];
  valueField?: string;
  textField?: string;
  value?: unknown;
  title?: string;
  titleId?: string;
  theme?: string;
  navigateOnChange?: boolean;
  onChange: (value: never) => void;
};

type StartDateOption = { value: number; label: string; title?: string };
type StartDateChoice = {
  options: StartDateOption[];
  onChange: (value: number) => void;
  handleChangedStartDate: (changed: boolean) => void;
};

export type DatePicker = {
  calendar?: CalendarItem[];
  selectedDate?: number | null;
  theme: string;
  specificDate?: boolean;
  selectedType?: string;
};

/** Each of these screens has a route in one of the navigators. */
type RoutedSceneParams = {
  // Above the tabs
  UI_SELECT_SCENE: SelectSceneParams;
  LOGIN_METHOD_SCENE: undefined;
  LOGIN_SCENE: undefined;
  CREATE_ACCOUNT_METHOD_SCENE: undefined;
  TERMS_SCENE: { isLogin: boolean };
  CREATE_ACCOUNT_SCENE: undefined;
  FORGOT_PASSWORD_SCENE: undefined;
  /** The map around one place, or the whole map with filters. */
  MAP_SCENE: { noTopBar?: boolean; id?: string; category?: string } & MapFilters;
  MAP_FILTER_SCREEN: undefined;
  SCANNABLE_FULL_SCREEN_SCENE: {
    items: ProfileTicket[];
    index: number;
    itemType: 'ticket' | 'singleride' | 'varira' | 'digital';
    receipt: boolean;
  };
  ADD_PASS_SCENE: undefined;
  ADD_PASS_VISUAL_ID_SCENE: undefined;
  ADD_PASS_FIRST_NAME_SCENE: undefined;
  SCAN_SEASON_PASS_SCENE: undefined;
  DIGITAL_PACKAGE_SCENE: { items: ProfileTicket[]; index: number };
  IN_APP_WEB_VIEW_SCENE: { url: string; disableOpenInBrowser?: boolean; referer?: string };
  ASSIGN_CARD_OTHER_NO_EMAIL: undefined;
  ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY: undefined;
  ASSIGN_CARD_ADD_PHOTO_SCENE: undefined;
  ASSIGN_CARD_TO_SELF_SCENE: undefined;
  ASSIGN_CARD_TAKE_PHOTO_SCENE: undefined;
  ASSIGN_CARD_OTHER_GATE: undefined;
  ASSIGN_CARD_OTHER_EMAIL: undefined;
  ASSIGN_CARD_SUCCESS_SCENE: { title: string; body: string; context: string; visualId: string };
  /** `index`: the card that the carousel shows first. */
  VELORA_CARD_DETAILS_SCENE: { index: number };
  SELECT_MEMBERSHIP_START_DATE: StartDateChoice & {
    title?: string;
    titleId?: string;
    value?: number;
    showChecked: boolean;
    basket?: MembershipBasketRecord;
    differentVeloraCardsInBasket: number;
  };
  FOOD_SELECT_TABLE_BOOKING_TIME_SCENE: { trackingInterestType?: string; restaurantName?: string };
  FOOD_MAX_PERSONS_POP_UP_SCENE: { restaurantName?: string };
  START_DATE_SELECTOR_SCENE: undefined;
  APP_TERMS_SCENE: undefined;
  INTRO_ASK_MIT_VELORA_SCENE: { context?: MitVeloraFlowContext };
  REVIEW_POP_UP_SCENE: undefined;
  NOTIFICATION_POP_UP_SCENE: { theme: 'General' | 'MitVelora' | 'Zul' };
  GOLD_PASS_DISCOUNT_POP_UP_SCENE: undefined;
  SCAN_PHOTO_RIDE_PHOTOS_SCENE: { fromMenu?: boolean };
  GALLERY_RIDE_PHOTOS_DETAIL_SCENE: Id;
  PRE_LOGIN_RIDE_PHOTOS_SCENE: undefined;
  GALLERY_RIDE_PHOTOS_VIDEO_DETAILS_SCENE: Id;
  RIDE_QR_SCAN: undefined;
  EXPIRED_TOUR_PASS_ALERT_SCENE: undefined;
  TOUR_PASS_ALERT_SCENE: undefined;
  MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE: { pass: CardCarouselItem };
  QOR_CARD_POP_UP_SCENE: undefined;
  PASS_UPGRADE_POPUP_SCENE: { kvr: boolean };
  ZBN_EXPIRATION_POPUP_SCENE: undefined;
  PASS_UPGRADE_BASKET_SCENE: UpgradeKinds & { upgradeSameTo365: boolean };
  UPGRADE_PURCHASE_SUCCESS_SCENE: UpgradeKinds;
  PURCHASE_TERMS_SCENE: undefined;
  MEMBERSHIP_ADD_PAYMENT_SCENE: { item: CardCarouselItem };
  MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE: { pass: CardCarouselItem };
  PURCHASE_DATA_USAGE_SCENE: undefined;
  RESET_PASSWORD_SCENE: undefined;
  NEWSLETTER_TERMS_SCENE: undefined;
  VELORA_PASS_ADMINISTRATION_SCENE: CardId;
  CANCEL_VELORA_CARD_SCENE: { veloraCard: CardCarouselItem };
  ZUL_ONBOARDING_FIRST_SCENE: undefined;
  ZUL_ONBOARDING_SECOND_SCENE: undefined;
  ZUL_ONBOARDING_THIRD_SCENE: undefined;
  ZUL_ONBOARDING_ACCEPT_PUSH_SCENE: undefined;
  EMAIL_SENT_SCENE: { firstName: string; email: string };
  UPDATE_PERSONAL_DATA_SCENE: undefined;
  ZUL_ACTIVATE_BENEFIT_SCENE: Id;
  ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE: Id;
  PURCHASE_PERMISSION_SCENE: undefined;
  PURCHASE_SUMMARY_SCENE: { context: PurchaseContext };
  PURCHASE_FIRST_NAME_SCENE: undefined;
  PURCHASE_LAST_NAME_SCENE: undefined;
  /** A ticket or a season card that can only be bought after the other basket is emptied. */
  APP_SHOP_CHANGE_BASKET_SCENE: {
    /** The ticket that the user wants to buy, or wanted before a season card was offered. */
    basketItem?: BasketItem;
    membershipItem?: MembershipProduct;
    quantity?: number;
    categoryId?: string;
  };
  CONFIRM_MEMBERSHIP_START_DATE: StartDateChoice & {
    oldStartDateValue?: number;
    newStartDateValue: number;
    setSelectedValue: (value: number) => void;
  };
  PURCHASE_CONFIRMATION_SCENE: {
    email?: string;
    quantity: number;
    rideProduct?: unknown;
    order?: PlacedOrder;
  };
  APP_SHOP_BASKET_SCENE: undefined;
  /** The indexes of the basket's lines whose date has passed. */
  APP_SHOP_EXPIRED_ORDERLINE_SCENE: { orderlines: number[] };
  SLIDE_DATE_PICKER_SCENE: DatePicker & { fromEmptyQuantitySelector?: boolean };
  APP_SHOP_EMAIL_PRODUCT_ALERT_SCENE: undefined;
  RIDE_BUY_TICKET_SCENE: Id;
  APP_SHOP_PAYING_SCENE: SubscriptionPayment;
  APP_SHOP_PAYING_WEBVIEW_SCENE: SubscriptionPayment;
  APP_SHOP_UPSELL_SCENE: Id & {
    basketItem?: BasketItem | null;
    noMembershipBasket: boolean;
    rideId?: string;
  };
  TOURPASS_UPGRADE_SCAN_SCENE: undefined;
  TOURPASS_UPGRADE_SCENE: CardId;
  UPGRADE_VINDELCARD_TOURPASS_INFO_SCENE: CardId;
  UNLOCK_RIDEPHOTOS_POPUP_SCENE: undefined;
  BUY_VELORACARD_SUCCESS_SCENE: { purchasedProducts: PurchasedProduct[] };
  APP_SHOP_RECIEPT: { products: PurchasedProduct[] };
  FOOD_FILTER_SCENE: undefined;

  // Home tab
  HOME_SCENE: undefined;
  FOOD_LIST_SCENE: undefined;
  FOOD_SCENE: Place;
  EVENT_SCENE_NEW: Id;
  RIDE_LIST_SCENE: undefined;
  RIDE_DETAILS_SCENE: Id;
  MAP_TAB_SCENE: MapFilters;
  PAGE_SCENE: { pageType: number; pageId: string };
  /** The campaign itself, or the id of a stored one. */
  CAMPAIGN_SCENE: { campaign?: FrontPageCampaign; campaignId?: string };
  FULL_SCREEN_GALLERY_SCENE: Place;

  // Shop tab
  SHOP_PRODUCTS_SCENE: undefined;
  SHOP_CATEGORY_SCENE: Id;
  SHOP_CATEGORY_PRODUCT_SCENE: Id & { disableCalendarReset: boolean };
  BUY_VELORA_CARD_SCENE: { shopCategoryId?: string; shopCategoryTitle?: string };
  BUY_VELORA_CARD_SCENE_START: { shopCategoryId?: string; shopCategoryTitle?: string };
  MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE: { productId: string; categoryId?: string };

  // Loyalty tab
  ZUL_HOME_SCENE: undefined;
  ZUL_SELECT_BENEFIT_SCENE: undefined;
  ZUL_BENEFIT_DETAILS_SCENE: Id;
  ZUL_BENEFITS_ALERT_SCENE: undefined;

  // Account tab
  MIT_VELORA_SCENE: { jumpToSectionId?: MitVeloraSection };
  EDIT_PROFILE_SCENE: undefined;
  ASSIGN_CARD_GATE_SCENE: undefined;
  MEMBERSHIP_ADD_PAYMENT_SUCCESS_SCENE: { changedCard: boolean };
  EDIT_PROFILE_NAME_SCENE: EditProfile;
  EDIT_PROFILE_EMAIL_SCENE: EditProfile;
  EDIT_PROFILE_PHONE_SCENE: EditProfile;
  EDIT_PROFILE_ADDRESS_SCENE: EditProfile;
  EDIT_PROFILE_BIRTHDAY_SCENE: EditProfile;
  EDIT_PROFILE_PASSWORD_SCENE: EditProfile;
  PERMISSION_SCENE: undefined;
  CONFIRM_REMOVE_PERMISSION_SCENE: { permission?: PermissionData; removeAll?: true };
  SAVED_CREDIT_CARDS_SCENE: undefined;
  REMOVE_CREDIT_CARD_SCENE: { card: MembershipSavedCreditCard };
  MY_SUBSCRIPTIONS_SCENE: undefined;
  DELETE_PROFILE_SCENE: undefined;
  CONFIRM_DELETE_PROFILE_SCENE: undefined;
  DELETE_PROFILE_STATUS_SCENE: undefined;

  // More tab
  MORE_TAB_SCENE: undefined;
  SETTINGS_SCENE: undefined;
  NOTIFICAITON_PERMISSION_SCENE: undefined;
  LOTTIE_TEST_SCENE: undefined;
  LOTTIE_ERROR_MODAL_TEST_SCENE: undefined;

  // In the stacks of the card details and of buying a season card
  VELORA_CARD_DETAILS_START_SCENE: { index: number };
  CARD_REMOVAL_CONFIRM_SCENE: CardId;
  CARD_REMOVAL_COMPLETED_SCENE: undefined;
};

type OtherSceneParams = {
  // In the stack that opens after buying a season card
  BUY_VELORACARD_SUCCESS_START_SCENE: undefined;

  // In the map's sheet, a separate navigation container
  MAIN_MAP_BOTTOM_SCREEN: undefined;
  MAP_RIDE_ITEM_SCREEN: Id;
  MAP_FOOD_ITEM_SCREEN: Id;
  MAP_LOCATION_SERVICE_ITEM_SCREEN: Id;
};

/**
 * The parameters of every screen, by scene key. Its factory, its route and the screen itself use
 * the same type. `undefined` means that the screen has no parameters.
 */
export type SceneParams = RoutedSceneParams & OtherSceneParams & ParamsWithoutScreen;

export type RoutedSceneKey = keyof RoutedSceneParams;
export type SceneKey = keyof SceneParams;

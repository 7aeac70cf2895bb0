import { byVisualId, scene, withId } from '@/navigation/scenes/sceneFactory';
import type { DatePicker, SceneParams } from '@/navigation/scenes/sceneParams';

/** Scene keys without a route. A request for one is reported, and the current screen stays open. */
export type ParamsWithoutScreen = {
  SUBSCRIPTION_OVERLAY_SCENE: undefined;
  ADD_PASS_VALIDATE_SCENE: undefined;
  ADD_PASS_ACCEPT_SCENE: undefined;
  SHOW_TIME_LIST_SCENE: undefined;
  ANDROID_KILLSWITCH_SCENE: undefined;
  EVENT_LIST_SCENE: undefined;
  ALARM_TIME_LIST_SCENE: undefined;
  BUY_SEASON_PASS_SCENE: undefined;
  MY_SEASON_PASS_SCENE: undefined;
  OLD_SCAN_SEASON_PASS_SCENE: undefined;
  REGISTER_SEASON_PASS_SCENE: { visualId: string };
  ADDED_SEASON_PASS_SCENE: { visualId?: string };
  PRACTICAL_LIST_SCENE: undefined;
  STYLEGUIDE_SCENE: undefined;
  FONT_SETUP_SCENE: undefined;
  FORM_ELEMENT_SCENE: undefined;
  ASK_FOR_AUTO_EVENTS: undefined;
  EDIT_LANGUAGE_SCENE: undefined;
  ADD_PASS_SET_EMAIL_SCENE: undefined;
  APP_ONLY_PASS_LIST_SCENE: undefined;
  PASS_SETTINGS_SCENE: undefined;
  SLIDE_UP_RIDE_PHOTO_SCENE: undefined;
  CHOOSE_PRIMARY_CONTACT_SCENE: undefined;
  CHOOSE_PRIMARY_PASS_SCENE: undefined;
  INTERESTS_SCENE: undefined;
  PROFILE_SCENE: undefined;
  ORDER_HISTORY_SCENE: undefined;
  ORDER_DETAILS_SCENE: undefined;
  PASS_EDIT_CONTACT_SCENE: undefined;
  PURCHASE_SHOP_SCENE: undefined;
  SLIDE_PRODUCT_DESCRIPTION_SCENE: { productId?: string; conceptId?: string };
  PURCHASE_EMAIL_SCENE: undefined;
  SELECT_PURCHASE_ENTRANCE_TICKET_SCENE: undefined;
  BASKET_SCENE: undefined;
  PURCHASE_DATE_PICKER_SCENE: DatePicker;
  PURCHASE_UPSALE_FEATURED_AFTENRYTME_SCENE: undefined;
  PURCHASE_UPSALE_RELATED_PRODUCTS_SCENE: undefined;
  PURCHASE_MEMBERSHIP_TERMS_SCENE: undefined;
  PURCHASE_RECEIPT_SCENE: undefined;
  ZUL_ALERT_SCENE: undefined;
  BUY_TOUR_PASS_SCENE: undefined;
  SCAN_RIDE_PHOTOS_TOUR_PASS_SCENE: { context?: 'NONE' | 'PURCHASE' };
  HAUNTED_HOUSE_INTRO_SCENE: undefined;
  HAUNTED_HOUSE_SCAN_SCENE: undefined;
  HAUNTED_HOUSE_MEDIA_SCENE: undefined;
};

type PurchaseDatePicker = SceneParams['PURCHASE_DATE_PICKER_SCENE'];

const otherContact = (contactId: string) => ({ isEditContact: true, contactId });

/**
 * The park's links and a few flows ask for some of these. To bring one to life, give it a screen and
 * a route, and move its rows to `sceneParams` and to the registry where it belongs.
 */
export const scenesWithoutScreen = {
  // Events, practical pages, cards without an account, and the developers' tools
  getEventListScene: scene('EVENT_LIST_SCENE', null, { titleId: 'HeaderTitleEvents' }),
  getAlarmTimeListScene: withId(
    scene('ALARM_TIME_LIST_SCENE', null, { titleId: 'HeaderTitleSetAlarm' }),
  ),
  getBuySeasonPassScene: scene('BUY_SEASON_PASS_SCENE', null, {
    titleId: 'HeaderTitleSeasonPass',
  }),
  getMySeasonPassScene: scene('MY_SEASON_PASS_SCENE', null, {
    titleId: 'HeaderTitleMySeasonPass',
  }),
  getOldScanSeasonPassScene: scene('OLD_SCAN_SEASON_PASS_SCENE', null, {
    titleId: 'VIEW_HEADER_SCAN_SEASON_PASS',
  }),
  getRegisterSeasonPassScene: scene('REGISTER_SEASON_PASS_SCENE', byVisualId, {
    titleId: 'VIEW_HEADER_SCAN_REGISTER_PASS',
  }),
  getAddedSeasonPassScene: scene('ADDED_SEASON_PASS_SCENE', (visualId?: string) => ({ visualId }), {
    titleId: 'CARD_ADDED_VIEW_HEADER',
  }),
  getPracticalListScene: scene('PRACTICAL_LIST_SCENE', null, { titleId: 'HeaderTitleInfo' }),
  getStyleGuideScene: scene('STYLEGUIDE_SCENE', null, { titleId: 'Styleguide' }),
  getFontSetupScene: scene('FONT_SETUP_SCENE', null, { titleId: 'Font setup' }),
  getFormElementScene: scene('FORM_ELEMENT_SCENE'),
  getAskForAutoEvents: scene('ASK_FOR_AUTO_EVENTS'),
  getEditLanguageScene: scene('EDIT_LANGUAGE_SCENE', null, { titleId: 'HeaderTitleLanguage' }),
  getAddPassSetEmailScene: scene('ADD_PASS_SET_EMAIL_SCENE'),
  getAppOnlyPassListScene: withId(
    scene('APP_ONLY_PASS_LIST_SCENE', null, { titleId: 'AppOnlyPassListHeaderTitle' }),
  ),
  getPassSettingsScene: withId(
    scene('PASS_SETTINGS_SCENE', null, { titleId: 'PassSettingsHeaderTitle' }),
  ),
  getRidePhotoSlideUpScene: withId(scene('SLIDE_UP_RIDE_PHOTO_SCENE')),

  // Account
  getChoosePrimaryContactScene: scene('CHOOSE_PRIMARY_CONTACT_SCENE'),
  getChoosePrimaryPassScene: scene('CHOOSE_PRIMARY_PASS_SCENE'),
  getInterestsScene: scene('INTERESTS_SCENE'),
  getProfileScene: withId(scene('PROFILE_SCENE', null, { titleId: 'MitVeloraProfileNavTitle' })),
  getOrderHistoryScene: scene('ORDER_HISTORY_SCENE', null, { titleId: 'OrderHistory' }),
  getOrderDetailsScene: withId(scene('ORDER_DETAILS_SCENE', null, { titleId: 'OrderDetails' })),
  getPassEditContactScene: withId(
    scene('PASS_EDIT_CONTACT_SCENE', null, { titleId: 'PassEditContactHeaderTitle' }),
  ),

  // Shop
  getPurchaseShopScene: scene('PURCHASE_SHOP_SCENE'),
  getSlideProductDescriptionScene: scene(
    'SLIDE_PRODUCT_DESCRIPTION_SCENE',
    ({ productId, conceptId }: SceneParams['SLIDE_PRODUCT_DESCRIPTION_SCENE']) => ({
      productId,
      conceptId,
    }),
  ),
  getPurchaseEmailScene: scene('PURCHASE_EMAIL_SCENE'),
  getPurchaseEntranceTicketScene: scene('SELECT_PURCHASE_ENTRANCE_TICKET_SCENE', null, {
    titleId: 'EntranceTicketPurchaseNavTitle',
  }),
  getBasketScene: scene('BASKET_SCENE', null, { titleId: 'BasketOverviewNavTitle' }),
  getPurchaseDatePickerScene: scene(
    'PURCHASE_DATE_PICKER_SCENE',
    (options: Partial<PurchaseDatePicker>): PurchaseDatePicker => ({
      ...options,
      calendar: options.calendar ?? [],
      theme: options.theme ?? 'dark',
    }),
    { titleId: 'DatePickerSceneNavTitle' },
  ),
  getPurchaseUpsaleFeaturedAftenrytmeScene: scene('PURCHASE_UPSALE_FEATURED_AFTENRYTME_SCENE'),
  getPurchaseUpsaleRelatedProductsScene: scene('PURCHASE_UPSALE_RELATED_PRODUCTS_SCENE', null, {
    titleId: 'PurchaseUpsaleRelatedNavTitle',
  }),
  getPurchaseMembershipTermsScene: scene('PURCHASE_MEMBERSHIP_TERMS_SCENE'),
  getPurchaseReceiptScene: scene('PURCHASE_RECEIPT_SCENE'),

  // Loyalty, ride photos, cards and the app itself
  getZulAlertScene: scene('ZUL_ALERT_SCENE'),
  getBuyTourPassScene: scene('BUY_TOUR_PASS_SCENE'),
  getScanRidePhotosTourPassScene: scene(
    'SCAN_RIDE_PHOTOS_TOUR_PASS_SCENE',
    (context?: 'NONE' | 'PURCHASE') => ({ context }),
  ),
  getVeloraSubscriptionOverlayScene: scene('SUBSCRIPTION_OVERLAY_SCENE'),
  getAddPassValidateScene: scene('ADD_PASS_VALIDATE_SCENE'),
  getAddPassAcceptScene: scene('ADD_PASS_ACCEPT_SCENE'),
  getShowTimeListScene: withId(
    scene('SHOW_TIME_LIST_SCENE', null, { titleId: 'HeaderTitleChooseShowTime' }),
  ),
  getAndroidKillSwitchScene: scene('ANDROID_KILLSWITCH_SCENE'),

  // These have screens, but nothing edits another contact
  getEditContactNameScene: scene('EDIT_PROFILE_NAME_SCENE', otherContact, {
    titleId: 'MitVeloraEditProfileNameNavTitle',
  }),
  getEditContactEmailScene: scene('EDIT_PROFILE_EMAIL_SCENE', otherContact, {
    titleId: 'MitVeloraEditProfileEmailNavTitle',
  }),
  getEditContactPhoneScene: scene('EDIT_PROFILE_PHONE_SCENE', otherContact, {
    titleId: 'MitVeloraEditProfilePhoneNavTitle',
  }),
  getEditContactBirthdayScene: scene('EDIT_PROFILE_BIRTHDAY_SCENE', otherContact, {
    titleId: 'MitVeloraEditProfileBirthdayNavTitle',
  }),
  getEditContactAddressScene: scene('EDIT_PROFILE_ADDRESS_SCENE', otherContact, {
    titleId: 'MitVeloraEditProfileAddressNavTitle',
  }),
};

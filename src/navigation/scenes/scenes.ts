import type { ProfileTicket } from '@/features/account/profile/assembleProfile';
import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';
import type { PurchasedProduct } from '@/features/shop/purchase/assemblePurchasedProducts';

import { oldScenes } from './oldScenes';
import { rideScenes } from './rideScenes';
import type { SceneConfig } from './sceneConfig';
import {
  alertScene,
  appScene,
  byId,
  byVisualId,
  holdUp,
  overlay,
  scene,
  withId,
} from './sceneFactory';
import type { MitVeloraSection, SceneParams } from './sceneParams';
import { upgradePassScenes } from './upgradePassScenes';
import { zulScenes } from './zulScenes';

/** The page type of a place in the park. The kind of place decides the title. */
const LOCATION_PAGE = 1;

const toPlaceParams = (id: string, isMapView?: boolean, trackingInterestType?: string) => ({
  id,
  isMapView,
  trackingInterestType,
});
const mapFilters = (newMapFilters?: string[]) => ({ newMapFilters });

const sheetItem = { isMapBottomSheet: true };
const findOnMap = { titleId: 'HeaderTitleFind' };

/**
 * Factories for all screens without a registry of their own, plus the five other registries:
 * `put(appLinkRequest(scenes.getEventScene(id)))`.
 */
export const scenes = {
  ...oldScenes,
  ...zulScenes,
  ...rideScenes,
  ...upgradePassScenes,

  // Tabs
  getHomeScene: appScene('HOME_SCENE'),
  getShopProductsScene: appScene('SHOP_PRODUCTS_SCENE'),
  getMitVeloraScene: appScene('MIT_VELORA_SCENE', (jumpToSectionId?: MitVeloraSection) => ({
    jumpToSectionId,
  })),
  getMoreTabScene: appScene('MORE_TAB_SCENE'),

  // Content and places
  getEventScene: overlay('EVENT_SCENE_NEW', byId),
  getShowTimeListScene: withId(
    overlay('SHOW_TIME_LIST_SCENE', null, { titleId: 'HeaderTitleChooseShowTime' }),
  ),
  getCampaignScene: overlay('CAMPAIGN_SCENE', (campaign: FrontPageCampaign) => ({ campaign })),
  getCampaignSceneById: overlay('CAMPAIGN_SCENE', (campaignId: string) => ({ campaignId })),
  getPageScene: (pageType: number, pageId: string): SceneConfig<'PAGE_SCENE'> => ({
    ...overlay('PAGE_SCENE', () => ({ pageType, pageId }))(),
    titleLookupType: pageType === LOCATION_PAGE ? 'location' : undefined,
  }),
  getFullScreenGalleryScene: holdUp('FULL_SCREEN_GALLERY_SCENE', toPlaceParams),
  getFoodScene: overlay('FOOD_SCENE', toPlaceParams),
  getFoodListScene: overlay('FOOD_LIST_SCENE', null, { titleId: 'HeaderTitleFoods' }),
  getFoodFilterScene: overlay('FOOD_FILTER_SCENE'),
  getFoodSelectTableBookingTimeScene: overlay(
    'FOOD_SELECT_TABLE_BOOKING_TIME_SCENE',
    (trackingInterestType?: string, restaurantName?: string) => ({
      trackingInterestType,
      restaurantName,
    }),
  ),
  getFoodMaxPersonsPopUpScene: overlay(
    'FOOD_MAX_PERSONS_POP_UP_SCENE',
    (restaurantName?: string) => ({ restaurantName }),
  ),

  // Map
  getPageMapScene: holdUp(
    'MAP_SCENE',
    (id: string, category?: string) => ({ noTopBar: true, id, category }),
    findOnMap,
  ),
  getMapScene: overlay('MAP_SCENE', mapFilters, findOnMap),
  getMapTabScene: overlay('MAP_TAB_SCENE', mapFilters, findOnMap),
  getFilterMapBottomSheetScene: overlay('MAP_FILTER_SCREEN'),
  getMainMapBottomSheetScene: overlay('MAIN_MAP_BOTTOM_SCREEN', null, sheetItem),
  getRideItemBottomSheetScene: overlay('MAP_RIDE_ITEM_SCREEN', byId, sheetItem),
  getFoodItemBottomSheetScene: overlay('MAP_FOOD_ITEM_SCREEN', byId, sheetItem),
  getLocationItemServiceBottomSheetScene: overlay(
    'MAP_LOCATION_SERVICE_ITEM_SCREEN',
    byId,
    sheetItem,
  ),

  // Cards and tickets
  getAddPassScene: overlay('ADD_PASS_SCENE'),
  getAddPassVisualIdScene: overlay('ADD_PASS_VISUAL_ID_SCENE'),
  getScanSeasonPassScene: overlay('SCAN_SEASON_PASS_SCENE'),
  getAddPassValidateScene: overlay('ADD_PASS_VALIDATE_SCENE'),
  getAddPassFirstNameScene: overlay('ADD_PASS_FIRST_NAME_SCENE'),
  getAddPassAcceptScene: overlay('ADD_PASS_ACCEPT_SCENE'),
  getConfirmCardRemovalScene: holdUp('CARD_REMOVAL_CONFIRM_SCENE', byVisualId),
  getCardRemovalCompletedScene: holdUp('CARD_REMOVAL_COMPLETED_SCENE'),
  getScannableFullScreenScene: holdUp(
    'SCANNABLE_FULL_SCREEN_SCENE',
    (
      items: ProfileTicket[],
      index: number,
      itemType: SceneParams['SCANNABLE_FULL_SCREEN_SCENE']['itemType'],
      receipt: boolean = false,
    ) => ({ items, index, itemType, receipt }),
  ),
  getDigitalPackageScene: scene(
    'DIGITAL_PACKAGE_SCENE',
    (items: ProfileTicket[], index: number) => ({
      items,
      index,
    }),
  ),

  // Shop
  getShopCategoryScene: scene('SHOP_CATEGORY_SCENE', byId),
  getShopCategoryProductScene: scene(
    'SHOP_CATEGORY_PRODUCT_SCENE',
    (id: string, disableCalendarReset: boolean = false) => ({ id, disableCalendarReset }),
  ),
  getAppShopBasketScene: scene('APP_SHOP_BASKET_SCENE'),
  getAppShopEmailProductAlertScene: scene('APP_SHOP_EMAIL_PRODUCT_ALERT_SCENE'),
  getAppShopExpiredOrderlineScene: scene(
    'APP_SHOP_EXPIRED_ORDERLINE_SCENE',
    (orderlines: number[]) => ({ orderlines }),
  ),
  getAppShopRecieptScene: scene('APP_SHOP_RECIEPT', (products: PurchasedProduct[]) => ({
    products,
  })),
  getSelectMembershipStartDateScene: holdUp(
    'SELECT_MEMBERSHIP_START_DATE',
    (params: SceneParams['SELECT_MEMBERSHIP_START_DATE']) => params,
  ),
  getConfirmMembershipStartDate: holdUp(
    'CONFIRM_MEMBERSHIP_START_DATE',
    (params: SceneParams['CONFIRM_MEMBERSHIP_START_DATE']) => params,
  ),
  getVeloraSubscriptionOverlayScene: overlay('SUBSCRIPTION_OVERLAY_SCENE'),

  // The app itself
  getUISelectScene: holdUp('UI_SELECT_SCENE', (params: SceneParams['UI_SELECT_SCENE']) => params),
  getInAppWebviewScene: overlay(
    'IN_APP_WEB_VIEW_SCENE',
    (params: SceneParams['IN_APP_WEB_VIEW_SCENE']) => params,
  ),
  getSettingsScene: overlay('SETTINGS_SCENE'),
  getAppTermsScene: holdUp('APP_TERMS_SCENE'),
  getReviewPopUpScene: alertScene('REVIEW_POP_UP_SCENE'),
  getAndroidKillSwitchScene: holdUp('ANDROID_KILLSWITCH_SCENE'),
  getLottieTestScene: overlay('LOTTIE_TEST_SCENE'),
  getLottieErrorModalTestScene: scene('LOTTIE_ERROR_MODAL_TEST_SCENE'),
};

import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import { scenesWithoutScreen } from '@/navigation/dormant/scenesWithoutScreen';

import { ridePhotoScenes } from './ridePhotoScenes';
import { rideScenes } from './rideScenes';
import type { SceneConfig } from './sceneConfig';
import { byId, byVisualId, scene } from './sceneFactory';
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
  ...scenesWithoutScreen,
  ...ridePhotoScenes,
  ...zulScenes,
  ...rideScenes,
  ...upgradePassScenes,

  // Tabs
  getHomeScene: scene('HOME_SCENE'),
  getShopProductsScene: scene('SHOP_PRODUCTS_SCENE'),
  getMitVeloraScene: scene('MIT_VELORA_SCENE', (jumpToSectionId?: MitVeloraSection) => ({
    jumpToSectionId,
  })),
  getMoreTabScene: scene('MORE_TAB_SCENE'),

  // Content and places
  getEventScene: scene('EVENT_SCENE_NEW', byId),
  getCampaignScene: scene('CAMPAIGN_SCENE', (campaign: FrontPageCampaign) => ({ campaign })),
  getCampaignSceneById: scene('CAMPAIGN_SCENE', (campaignId: string) => ({ campaignId })),
  getPageScene: (pageType: number, pageId: string): SceneConfig<'PAGE_SCENE'> => ({
    ...scene('PAGE_SCENE', () => ({ pageType, pageId }))(),
    titleLookupType: pageType === LOCATION_PAGE ? 'location' : undefined,
  }),
  getFullScreenGalleryScene: scene('FULL_SCREEN_GALLERY_SCENE', toPlaceParams),
  getFoodScene: scene('FOOD_SCENE', toPlaceParams),
  getFoodListScene: scene('FOOD_LIST_SCENE', null, { titleId: 'HeaderTitleFoods' }),
  getFoodFilterScene: scene('FOOD_FILTER_SCENE'),
  getFoodSelectTableBookingTimeScene: scene(
    'FOOD_SELECT_TABLE_BOOKING_TIME_SCENE',
    (trackingInterestType?: string, restaurantName?: string) => ({
      trackingInterestType,
      restaurantName,
    }),
  ),
  getFoodMaxPersonsPopUpScene: scene(
    'FOOD_MAX_PERSONS_POP_UP_SCENE',
    (restaurantName?: string) => ({ restaurantName }),
  ),

  // Map
  getPageMapScene: scene(
    'MAP_SCENE',
    (id: string, category?: string) => ({ noTopBar: true, id, category }),
    findOnMap,
  ),
  getMapScene: scene('MAP_SCENE', mapFilters, findOnMap),
  getMapTabScene: scene('MAP_TAB_SCENE', mapFilters, findOnMap),
  getFilterMapBottomSheetScene: scene('MAP_FILTER_SCREEN'),
  getMainMapBottomSheetScene: scene('MAIN_MAP_BOTTOM_SCREEN', null, sheetItem),
  getRideItemBottomSheetScene: scene('MAP_RIDE_ITEM_SCREEN', byId, sheetItem),
  getFoodItemBottomSheetScene: scene('MAP_FOOD_ITEM_SCREEN', byId, sheetItem),
  getLocationItemServiceBottomSheetScene: scene(
    'MAP_LOCATION_SERVICE_ITEM_SCREEN',
    byId,
    sheetItem,
  ),

  // Cards and tickets
  getAddPassScene: scene('ADD_PASS_SCENE'),
  getAddPassVisualIdScene: scene('ADD_PASS_VISUAL_ID_SCENE'),
  getScanSeasonPassScene: scene('SCAN_SEASON_PASS_SCENE'),
  getAddPassFirstNameScene: scene('ADD_PASS_FIRST_NAME_SCENE'),
  getConfirmCardRemovalScene: scene('CARD_REMOVAL_CONFIRM_SCENE', byVisualId),
  getCardRemovalCompletedScene: scene('CARD_REMOVAL_COMPLETED_SCENE'),
  getScannableFullScreenScene: scene(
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
  getSelectMembershipStartDateScene: scene(
    'SELECT_MEMBERSHIP_START_DATE',
    (params: SceneParams['SELECT_MEMBERSHIP_START_DATE']) => params,
  ),
  getConfirmMembershipStartDate: scene(
    'CONFIRM_MEMBERSHIP_START_DATE',
    (params: SceneParams['CONFIRM_MEMBERSHIP_START_DATE']) => params,
  ),

  // The app itself
  getUISelectScene: scene('UI_SELECT_SCENE', (params: SceneParams['UI_SELECT_SCENE']) => params),
  getInAppWebviewScene: scene(
    'IN_APP_WEB_VIEW_SCENE',
    (params: SceneParams['IN_APP_WEB_VIEW_SCENE']) => params,
  ),
  getSettingsScene: scene('SETTINGS_SCENE'),
  getAppTermsScene: scene('APP_TERMS_SCENE'),
  getReviewPopUpScene: scene('REVIEW_POP_UP_SCENE'),
  getLottieTestScene: scene('LOTTIE_TEST_SCENE'),
  getLottieErrorModalTestScene: scene('LOTTIE_ERROR_MODAL_TEST_SCENE'),
};

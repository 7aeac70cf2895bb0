import { mitVeloraScenes } from './mitVeloraScenes';
import type { SceneConfig } from './sceneConfig';
import { scenes } from './scenes';
import { shopScenes } from './shopScenes';

type PageType = {
  typeId: number;
  /** Gets the part after "|", or "" without one. Returns nothing for links that open no screen. */
  getConfig: (id: string) => SceneConfig | undefined;
};

const row = (typeId: number, getConfig: PageType['getConfig']): PageType => ({ typeId, getConfig });
const nothing = () => undefined;

const OPENING_HOURS_PAGE = '{E3844C6A-9478-4E90-84DB-C9A74A7AFC45}';

/**
 * What the number in an app link opens: "app:3|{id}" opens a ride. The park's editors write these
 * links, so a number never changes its meaning. To make a screen reachable by a link, add a row
 * with a new number. The numbers 599, 650, 666 and 702 open what `specialLinkActions` says.
 */
export const pageTypes = {
  None: row(-1, nothing),
  Event: row(0, scenes.getEventScene),
  EventShowTime: row(10, scenes.getEventScene),
  EventShowTimes: row(11, scenes.getShowTimeListScene),
  Location: row(1, (id) => scenes.getPageScene(1, id)),
  Restaurant: row(2, (id) => scenes.getFoodScene(id)),
  Ride: row(3, scenes.getRideDetailsScene),
  Promo: row(4, (id) => scenes.getPageScene(4, id)),
  PracticalSingle: row(5, (id) => scenes.getPageScene(5, id)),
  ShowOnMap: row(6, (id) => scenes.getPageMapScene(id)),
  ShowMenus: row(7, nothing),
  Campaign: row(8, scenes.getCampaignSceneById),

  Map: row(100, () => scenes.getMapTabScene()),
  MapFilterOnToilets: row(101, () => scenes.getMapScene(['filterOnToilets'])),
  MapFilterOnFood: row(102, () => scenes.getMapScene(['filterOnFood'])),
  MapFilterOnRide: row(103, () => scenes.getMapScene(['filterOnGame', 'filterOnRide'])),
  MapFilterOnAtm: row(104, () => scenes.getMapScene(['filterOnATM'])),
  MapFilterOnTickets: row(105, () => scenes.getMapScene(['filterOnTickets'])),
  MapFilterOnLuggage: row(106, () => scenes.getMapScene(['filterOnBagage'])),

  Frontpage: row(200, scenes.getHomeScene),
  Events: row(201, scenes.getEventListScene),
  Restaurants: row(202, scenes.getFoodListScene),
  Rides: row(203, scenes.getRideListScene),
  BuySeasonPass: row(204, scenes.getShopProductsScene),
  MySeasonPass: row(205, scenes.getMySeasonPassScene),
  Practical: row(206, scenes.getPracticalListScene),
  Settings: row(207, scenes.getSettingsScene),
  PromoMenu: row(208, scenes.getHomeScene),
  OpeningHours: row(209, () => scenes.getPageScene(5, OPENING_HOURS_PAGE)),
  AppTermsScene: row(210, scenes.getAppTermsScene),

  FilterList: row(300, scenes.getHomeScene),
  FullScreenGallery: row(301, (id) => scenes.getFullScreenGalleryScene(id)),
  AskForAutoAlarms: row(302, scenes.getHomeScene),
  AskForAlarmHowLong: row(303, scenes.getAlarmTimeListScene),
  AskWhichShowTimeAlarm: row(304, scenes.getHomeScene),
  ScanSeasonPass: row(400, scenes.getOldScanSeasonPassScene),
  AddedSeasonPass: row(402, () => scenes.getAddedSeasonPassScene()),

  MitVelora: row(500, () => scenes.getMitVeloraScene()),
  NewsletterTermsScene: row(501, mitVeloraScenes.getNewsletterTermsScene),
  MitVeloraVeloraCardsCategory: row(502, () => scenes.getMitVeloraScene('veloraCards')),
  MitVeloraTourPhotosCategory: row(503, () => scenes.getMitVeloraScene('tourPhotos')),
  MitVeloraTicketsAndTourpassCategory: row(504, () =>
    scenes.getMitVeloraScene('ticketsAndTourpass'),
  ),
  MitVeloraVeloraCardsCategoryNewCards: row(505, () => scenes.getMitVeloraScene('newCards')),
  MitVeloraVeloraCardsCategoryMyCards: row(506, () => scenes.getMitVeloraScene('myCards')),
  MitVeloraVeloraCardsCategoryOtherCards: row(507, () => scenes.getMitVeloraScene('otherCards')),
  MitVeloraTicketsAndTourpassCategoryEntranceTickets: row(508, () =>
    scenes.getMitVeloraScene('entranceTickets'),
  ),
  MitVeloraTicketsAndTourpassCategorySingleRideTickets: row(509, () =>
    scenes.getMitVeloraScene('singleRideTickets'),
  ),
  MitVeloraTicketsAndTourpassCategoryTourpass: row(510, () => scenes.getMitVeloraScene('tourpass')),
  MitVeloraTicketsAndTourpassCategoryPackages: row(511, () => scenes.getMitVeloraScene('packages')),

  PurchaseShopScene: row(600, scenes.getShopProductsScene),
  PurchaseTermsScene: row(601, shopScenes.getPurchaseTermsScene),
  PurchaseDataUsageScene: row(602, shopScenes.getPurchaseDataUsageScene),
  PurchaseMembershipTermsScene: row(603, scenes.getPurchaseMembershipTermsScene),
  AssignCardNewsletterTerms: row(604, nothing),
  TourpassUpgradeScanScene: row(606, mitVeloraScenes.getTourpassUpgradeScanScene),
  RidePhotoScene: row(650, () => scenes.getMitVeloraScene('tourPhotos')),

  ZulCampaignOverlay: row(700, scenes.getZulCampaignBenefitsAlertScene),
  ZulHomeScene: row(701, scenes.getZulHomeScene),
  ZulBeneift: row(702, scenes.getZulDetailsScene),
  RideListScene: row(800, scenes.getRideListScene),
  RideBuyTicketScene: row(801, scenes.getRideBuyTicketScene),
  CreateLoginTermsScene: row(900, () => mitVeloraScenes.getTermsScene(false)),
};

const allPageTypes = Object.values(pageTypes);

export const findPageType = (typeId: number) => allPageTypes.find((type) => type.typeId === typeId);

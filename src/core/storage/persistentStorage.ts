import type { StoredInput } from '@/app/dataTypes/assembleInputs';
import { buildConfig, buildValues, isAndroid, isStaging } from '@/core/config/buildConfig';
import { languageInForce } from '@/core/config/languages';
import { defaultSettings, type AppSettings } from '@/core/config/settingsSlice';
import type { LabelItem } from '@/core/language/labelItems';
import type { PermissionData } from '@/features/account/permissions/assemblePermissionsData';
import type { Profile } from '@/features/account/profile/assembleProfile';
import type { FoodRecord } from '@/features/food/places/assembleFoods';
import type { FoodCategoryRecord } from '@/features/food/places/foodCategories';
import type {
  FrontPageCampaign,
  FrontpageDiamond,
  InAppExperience,
} from '@/features/home/frontPage/assembleFrontPage';
import type { OpeningHoursEntry } from '@/features/home/openingHours/assembleOpeningHours';
import type { EventRecord } from '@/features/home/programme/assembleEvents';
import type { FilterKeyword } from '@/features/map/places/assembleKeywords';
import type { ParkLocation } from '@/features/map/places/assembleLocations';
import type { Ride } from '@/features/map/places/assembleRides';
import type { MembershipUpgradeOption } from '@/features/membership/upgrade/assembleUpgradeOptions';
import type { MoreLink } from '@/features/more/links/assembleMoreLinks';
import type { ReviewEntry } from '@/features/more/review/reviewRules';
import type { StoredDigitalPackage } from '@/features/passes/digitalPackages/assembleDigitalPackage';
import type { PassInfo, PassPriceInfo } from '@/features/passes/records/assemblePassInfos';
import type { RegisteredPass } from '@/features/passes/records/assembleRegisteredPasses';
import type { RidePhoto, ScannedTourPass } from '@/features/ridephotos/photos/assembleRidePhotos';
import type {
  ShopCarouselEntry,
  ShopCategory,
  ShopCategoryLink,
  ShopUpsellRule,
} from '@/features/shop/catalogue/assembleCategories';
import type {
  MembershipProduct,
  ShopConcept,
  ShopMenuItem,
  ShopProduct,
} from '@/features/shop/catalogue/assembleProducts';
import type { OpenPayment } from '@/features/shop/payment/openPayment';
import type { ShopPrice } from '@/features/shop/products/shopPrices';
import type { ZulBenefit, ZulData } from '@/features/zul/benefits/assembleBenefits';
import type { AppVersionPoint, DataTypeVersions } from '@/server/cache/dataTypeVersionHistory';

import {
  createEntry,
  createPerLanguageEntry,
  setEntryLanguage,
  type EntryOptions,
  type StoredRecord,
} from './storageCache';

/** Makers for the kinds of value, so that a row tells only what is its own. */
const kinds = (create: typeof createEntry) => ({
  text: (key: string, options?: EntryOptions, start: string | null = null) =>
    create(key, 'string', start, options),
  count: (key: string, options?: EntryOptions, start = 0) => create(key, 'number', start, options),
  flag: (key: string, options?: EntryOptions, start = false) => create(key, 'bool', start, options),
  /** Epoch milliseconds. */
  date: (key: string, options?: EntryOptions) => create<number | null>(key, 'date', null, options),
  list: <Item = StoredRecord>(
    key: string,
    options?: EntryOptions,
    start: NoInfer<Item>[] | null = null,
  ) => create(key, 'array', start, options),
  record: <Value = StoredRecord>(key: string, options?: EntryOptions, start: Value | null = null) =>
    create(key, 'object', start, options),
});

const own = kinds(createEntry);
const perLanguage = kinds(createPerLanguageEntry);

/** Belongs to the phone and its owner, whatever server the app talks to. */
const phone: EntryOptions = { keepAcrossEnvironments: true };
/** A member's data: cleared when the login ends. */
const member: EntryOptions = { ofMember: true };

/** Every value that outlives a run, in the order in which the start reads them. */
export const persistentStorage = {
  environment: own.text('Environment', phone, isStaging() ? buildValues.RELEASE || 'admin' : null),
  language: own.text('Language', phone),
  lastLanguage: own.text('lastLanguage', phone),
  appStartedNumberOfTimes: own.count('appStartedNumberOfTimes', phone),
  lastAskedForMitVeloraWhenAppStartedNumberOfTimes: own.count(
    'lastAskedForMitVeloraWhenAppStartedNumberOfTimes',
    phone,
  ),
  lastTimeAskedForMitVeloraIntro: own.date('lastTimeAskedForMitVeloraIntro', phone),
  lastAcceptedAppTermsVersion: own.count('lastAcceptedAppTermsVersion', phone),
  appDataTypeVersionHistory: own.record<DataTypeVersions>('appDataTypeVersionHistory', phone, {}),
  appVersionHistory: own.list<AppVersionPoint>('appVersionHistory', phone, []),
  lastTimeAppLoaded: own.date('lastTimeAppLoaded', phone),
  lastTimeAppForeground: own.date('lastTimeAppForeground', phone),
  lastTimeAppBackground: own.date('lastTimeAppBackground', phone),
  killedVersions: own.list<string>('killedVersions', phone),
  targetAndroidApiVersion: own.count('targetAndroidApiVersion', phone),
  codePushPackageVersion: own.text('codePushPackageVersion', phone, ''),
  deviceId: own.text('deviceId', phone),
  deviceName: own.text('deviceName', phone),
  deviceManufacturer: own.text('deviceManufacturer', phone),
  pushNotificationToken: own.text('pushNotificationToken', phone),
  pushNotificationPermissionGiven: own.flag('pushNotificationPermissionGiven', phone, isAndroid()),
  lastPushNotificationTokenReceivedByServer: own.text('lastPushNotificationTokenReceivedByServer'),
  lastAutoEventsQuestionShown: own.date('lastAutoEventsQuestionShown', phone),
  serverUrl: own.text('serverUrl', phone, buildConfig.serverHostName),
  cardServerUrl: own.text('cardServerUrl', phone, buildConfig.serverHostName),
  reloadOnStartup: own.flag('reloadOnStartup', phone),
  disableDataSync: own.flag('disableDataSync', phone),
  useFakeDataSyncTimestamp: own.flag('useFakeDataSyncTimestamp', phone),
  useFakeProgramTimestamp: own.flag('useFakeProgramTimestamp', phone),
  useFakeLocation: own.flag('useFakeLocation', phone),
  resetEvents: own.flag('resetEvents', phone),
  showSceneName: own.flag('showSceneName', phone),
  toggleClipboard: own.flag('toggleClipboard', phone),
  idCounter: own.count('idCounter', phone, 1),
  didMakeInitialCheckForRegisteredPasses: own.flag('didMakeInitialCheckForRegisteredPasses'),
  lastUpdatedRegisteredPass: own.date('lastUpdatedRegisteredPass'),
  /** With tokens that open the cards on the card server. */
  registeredPasses: own.list<RegisteredPass>('registeredPasses', { secret: true }),
  lastUpdatedPassInfo: perLanguage.date('lastUpdatedPassInfo'),
  lastUpdatedPassPriceInfo: perLanguage.date('lastUpdatedPassPriceInfo'),
  passInfos: perLanguage.list<PassInfo>('passInfos'),
  passPriceInfos: perLanguage.list<PassPriceInfo>('passPriceInfos'),
  priceInfos: perLanguage.list('priceInfos'),
  lastUpdatedTheme: perLanguage.date('lastUpdatedTheme'),
  lastUpdatedRide: perLanguage.date('lastUpdatedRide'),
  rides: perLanguage.list<Ride>('rides'),
  games: perLanguage.list<Ride>('games'),
  lastUpdatedLocation: perLanguage.date('lastUpdatedLocation'),
  locations: perLanguage.list<ParkLocation>('locations'),
  lastUpdatedEvent: perLanguage.date('lastUpdatedEvent'),
  events: perLanguage.list<EventRecord>('events'),
  lastUpdatedFood: perLanguage.date('lastUpdatedFood'),
  foods: perLanguage.list<FoodRecord>('foods'),
  lastUpdatedFoodCategory: perLanguage.date('lastUpdatedFoodCategory'),
  foodCategories: perLanguage.list<FoodCategoryRecord>('foodCategories'),
  lastUpdatedFoodMenu: perLanguage.date('lastUpdatedFoodMenu'),
  foodMenus: perLanguage.list('foodMenus'),
  lastUpdatedFrontpage: perLanguage.date('lastUpdatedFrontpage'),
  openingHoursData: perLanguage.list<OpeningHoursEntry>('openingHoursData'),
  frontPageCampaigns: perLanguage.list<FrontPageCampaign>('frontPageCampaigns'),
  inAppExperiences: perLanguage.list<InAppExperience>('inAppExperiences'),
  lastUpdatedLabels: perLanguage.date('lastUpdatedLabels'),
  labelItems: perLanguage.list<LabelItem>('labelItems'),
  lastUpdatedInputs: perLanguage.date('lastUpdatedInputs'),
  inputs: perLanguage.list<StoredInput>('inputs'),
  productData: perLanguage.record('productData'),
  lastUpdatedProductData: perLanguage.date('lastUpdatedProductData'),
  lastUpdatedShopPriceData: perLanguage.date('lastUpdatedShopPriceData'),
  purchaseFirstName: own.text('purchaseFirstName', member),
  purchaseLastName: own.text('purchaseLastName', member),
  purchaseEmail: own.text('purchaseEmail', member),
  /** Of the account that was made on this phone and is not confirmed yet. */
  signUpEmail: own.text('signUpEmail', member),
  profile: own.record<Profile>('profile', member),
  loginToken: own.text('loginToken', { ...member, secret: true }),
  lastUpdatedProfile: own.date('lastUpdatedProfile'),
  mobilePayPurchaseData: own.record<OpenPayment>('previousBasketId'),
  lastUpdatedZulBenefits: perLanguage.date('lastUpdatedZulBenefits', member),
  zulData: perLanguage.record<Partial<ZulData>>('zulData', member),
  zulMasterData: perLanguage.list<ZulBenefit>('zulMasterData'),
  lastUpdatedZulMasterData: perLanguage.date('lastUpdatedZulMasterData'),
  campaignOverlayShown: own.flag('campaignOverlayShown'),
  zulOnboardingShown: own.flag('zulOnboardingShown'),
  lastUpdatedRidePhotos: perLanguage.date('lastUpdatedRidePhotos', member),
  ridePhotos: perLanguage.list<RidePhoto>('ridePhotos', member),
  tourPasses: perLanguage.list<ScannedTourPass>('tourPass', member),
  seenRidePhotoInstructions: own.flag('seenRidePhotoInstructions', member),
  lastSeenTourPassAlert: perLanguage.date('lastSeenTourPassAlert', member),
  lastUpdatedZulGeneralData: perLanguage.date('lastUpdatedZulGeneralData'),
  appPaymentsRequestSentTime: perLanguage.date('appPaymentsRequestSentTime'),
  moreLinks: perLanguage.list<MoreLink>('moreLinks'),
  lastUpdatedMoreLinks: perLanguage.date('lastUpdatedMoreLinks'),
  permissionsData: perLanguage.list<PermissionData>('permissionsData'),
  lastUpdatedPermissionsData: perLanguage.date('lastUpdatedPermissionsData'),
  isFacebookSDKConsentEnabled: own.flag('isFacebookSDKConsentEnabled'),
  hauntedHouseMedias: own.record('hauntedHouseMedias', phone),
  lastReviewEntry: own.record<ReviewEntry>('lastReviewEntry', {}, { currentExtensionDate: null }),
  lastUpdatedSettingsData: perLanguage.date('lastUpdatedSettings'),
  pushTokenForRide: own.text('pushTokenForRide'),
  settings: own.record<AppSettings>('settings', {}, defaultSettings),
  shopMenuItems: perLanguage.list<ShopMenuItem>('shopMenuItems', {}, []),
  shopMenuProducts: perLanguage.list<ShopProduct>('shopMenuProducts', {}, []),
  shopMenuConcepts: perLanguage.list<ShopConcept>('shopMenuConcepts', {}, []),
  shopPrices: perLanguage.list<ShopPrice>('shopPrices'),
  lastUpdatedShopMenuProductsData: perLanguage.date('lastUpdatedShopMenuProductsData'),
  lastUpdatedShopMenuMembershipsData: perLanguage.date('lastUpdatedShopMenuMembershipsData'),
  lastUpdatedShopMenuItemsData: perLanguage.date('lastUpdatedShopMenuItemsData'),
  lastUpdatedShopMenuConceptData: perLanguage.date('lastUpdatedShopMenuConceptData'),
  shopMenuMemberships: perLanguage.list<MembershipProduct>('shopMenuMemberships'),
  lastUpdatedApp: perLanguage.date('lastUpdatedApp'),
  showUpgradePassPopUp: own.flag('showUpgradePassPopUp', {}, true),
  lastUpdatedMembershipUpgrade: own.date('lastUpdatedMembershipUpgrade'),
  membershipUpgradeOptions: perLanguage.list<MembershipUpgradeOption>('membershipUpgradeOptions'),
  showUpgradePassPopUpDate: own.date('showUpgradePassPopUpDate'),
  digitalPackages: own.list<StoredDigitalPackage>('digitalPackages', member, []),
  lastCheckPushMitVelora: own.date('lastCheckPushMitVelora'),
  lastCheckPushZul: own.date('lastCheckPushZul'),
  lastCheckPushGeneral: own.date('lastCheckPushGeneral'),
  lastUpdatedShopCategoryLinksData: perLanguage.date('lastUpdatedShopCategoryLinksData'),
  lastUpdatedShopCategoriesData: perLanguage.date('lastUpdatedShopCategoriesData'),
  shopCategoryLinks: perLanguage.list<ShopCategoryLink>('shopCategoryLinks', {}, []),
  shopCategories: perLanguage.list<ShopCategory>('shopCategories', {}, []),
  lastUpdatedShopCarouselData: perLanguage.date('lastUpdatedShopCarouselData'),
  shopCarousel: perLanguage.list<ShopCarouselEntry>('shopCarousel', {}, []),
  frontpageDiamonds: perLanguage.list<FrontpageDiamond>('frontpageDiamonds', {}, []),
  diamondSeenIds: own.list<string>('diamondSeenIds', {}, []),
  lastUpdatedShopUpsellRules: perLanguage.date('lastUpdatedShopUpsellRules'),
  shopUpsellRules: perLanguage.list<ShopUpsellRule>('shopUpsellRules', {}, []),
  keywords: perLanguage.list<FilterKeyword>('keywords', {}, []),
  purchasePermissionShown: own.flag('purchasePermissionShown', phone),
  lastRidePhotosPopUpDate: own.date('lastRidePhotosPopUpDate'),
  zbnExpirationPopup: own.list<string>('zbnExpirationPopup', phone, []),
};

setEntryLanguage(() => languageInForce(persistentStorage.language.get()));

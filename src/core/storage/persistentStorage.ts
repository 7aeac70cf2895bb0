import type { StoredInput } from '@/app/dataTypes/assembleInputs';
import { buildConfig, buildValues, isAndroid, isStaging } from '@/core/config/buildConfig';
import { languageInForce } from '@/core/config/languages';
import { defaultSettings, type AppSettings } from '@/core/config/settingsSlice';
import type { LabelItem } from '@/core/language/labelItems';
import type { PermissionData } from '@/features/account/permissions/assemblePermissionsData';
import type {
  FrontPageCampaign,
  FrontpageDiamond,
  InAppExperience,
} from '@/features/home/frontPage/assembleFrontPage';
import type { Profile } from '@/features/member/profile/assembleProfile';
import type { MoreLink } from '@/features/more/links/assembleMoreLinks';
import type { ReviewEntry } from '@/features/more/review/reviewRules';
import type { OpeningHoursEntry } from '@/features/park/openingHours/assembleOpeningHours';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import type { FilterKeyword } from '@/features/park/places/assembleKeywords';
import type { ParkLocation } from '@/features/park/places/assembleLocations';
import type { Ride } from '@/features/park/places/assembleRides';
import type { FoodCategoryRecord } from '@/features/park/places/foodCategories';
import type {
  ShopCarouselEntry,
  ShopCategory,
  ShopCategoryLink,
  ShopUpsellRule,
} from '@/features/park/products/assembleCategories';
import type {
  MembershipProduct,
  ShopConcept,
  ShopMenuItem,
  ShopProduct,
} from '@/features/park/products/assembleProducts';
import type { ShopPrice } from '@/features/park/products/shopPrices';
import type { EventRecord } from '@/features/park/programme/assembleEvents';
import type { StoredDigitalPackage } from '@/features/passes/digitalPackages/assembleDigitalPackage';
import type { PurchaseOnItsWay } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import type { PassInfo, PassPriceInfo } from '@/features/passes/records/assemblePassInfos';
import type { RegisteredPass } from '@/features/passes/records/assembleRegisteredPasses';
import type { RidePhoto, ScannedTourPass } from '@/features/ridephotos/photos/assembleRidePhotos';
import type { MembershipUpgradeOption } from '@/features/seasonCards/upgrade/assembleUpgradeOptions';
import type { OpenPayment } from '@/features/shop/openPayments/openPayment';
import type { ZulBenefit, ZulData } from '@/features/zul/benefits/assembleBenefits';
import type { AppVersionPoint, DataTypeVersions } from '@/server/cache/dataTypeVersionHistory';

import {
  createEntry,
  createPerLanguageEntry,
  setEntryLanguage,
  type EntryOptions,
  type StoredRecord,
} from './storageCache';

/** Functions that create an entry for each kind of value. */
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

const shared = kinds(createEntry);
const perLanguage = kinds(createPerLanguageEntry);

/** Kept when the app switches to another server environment. */
const phone: EntryOptions = { keepAcrossEnvironments: true };
/** A member's data: cleared when the login ends. */
const member: EntryOptions = { ofMember: true };

/** Every value that is stored on the phone, in the order in which they are read at the start. */
export const persistentStorage = {
  environment: shared.text(
    'Environment',
    phone,
    isStaging() ? buildValues.RELEASE || 'admin' : null,
  ),
  language: shared.text('Language', phone),
  lastLanguage: shared.text('lastLanguage', phone),
  appStartedNumberOfTimes: shared.count('appStartedNumberOfTimes', phone),
  lastAskedForMitVeloraWhenAppStartedNumberOfTimes: shared.count(
    'lastAskedForMitVeloraWhenAppStartedNumberOfTimes',
    phone,
  ),
  lastTimeAskedForMitVeloraIntro: shared.date('lastTimeAskedForMitVeloraIntro', phone),
  lastAcceptedAppTermsVersion: shared.count('lastAcceptedAppTermsVersion', phone),
  appDataTypeVersionHistory: shared.record<DataTypeVersions>(
    'appDataTypeVersionHistory',
    phone,
    {},
  ),
  appVersionHistory: shared.list<AppVersionPoint>('appVersionHistory', phone, []),
  lastTimeAppLoaded: shared.date('lastTimeAppLoaded', phone),
  lastTimeAppForeground: shared.date('lastTimeAppForeground', phone),
  lastTimeAppBackground: shared.date('lastTimeAppBackground', phone),
  killedVersions: shared.list<string>('killedVersions', phone),
  targetAndroidApiVersion: shared.count('targetAndroidApiVersion', phone),
  codePushPackageVersion: shared.text('codePushPackageVersion', phone, ''),
  deviceId: shared.text('deviceId', phone),
  deviceName: shared.text('deviceName', phone),
  deviceManufacturer: shared.text('deviceManufacturer', phone),
  pushNotificationToken: shared.text('pushNotificationToken', phone),
  pushNotificationPermissionGiven: shared.flag(
    'pushNotificationPermissionGiven',
    phone,
    isAndroid(),
  ),
  /** The phone has asked the visitor about push messages, whatever the answer was. */
  pushQuestionAnswered: shared.flag('pushQuestionAnswered', phone),
  openedPushIds: shared.list<string>('openedPushIds', phone, []),
  lastPushNotificationTokenReceivedByServer: shared.text(
    'lastPushNotificationTokenReceivedByServer',
  ),
  lastAutoEventsQuestionShown: shared.date('lastAutoEventsQuestionShown', phone),
  serverUrl: shared.text('serverUrl', phone, buildConfig.serverHostName),
  cardServerUrl: shared.text('cardServerUrl', phone, buildConfig.serverHostName),
  reloadOnStartup: shared.flag('reloadOnStartup', phone),
  disableDataSync: shared.flag('disableDataSync', phone),
  useFakeDataSyncTimestamp: shared.flag('useFakeDataSyncTimestamp', phone),
  useFakeProgramTimestamp: shared.flag('useFakeProgramTimestamp', phone),
  useFakeLocation: shared.flag('useFakeLocation', phone),
  resetEvents: shared.flag('resetEvents', phone),
  showSceneName: shared.flag('showSceneName', phone),
  toggleClipboard: shared.flag('toggleClipboard', phone),
  idCounter: shared.count('idCounter', phone, 1),
  didMakeInitialCheckForRegisteredPasses: shared.flag('didMakeInitialCheckForRegisteredPasses'),
  lastUpdatedRegisteredPass: shared.date('lastUpdatedRegisteredPass'),
  /** Secret, because it contains the tokens for the card server. */
  registeredPasses: shared.list<RegisteredPass>('registeredPasses', { secret: true }),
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
  purchaseFirstName: shared.text('purchaseFirstName', member),
  purchaseLastName: shared.text('purchaseLastName', member),
  purchaseEmail: shared.text('purchaseEmail', member),
  /** Email of an account that was created on this phone and is not confirmed yet. */
  signUpEmail: shared.text('signUpEmail', member),
  profile: shared.record<Profile>('profile', member),
  loginToken: shared.text('loginToken', { ...member, secret: true }),
  lastUpdatedProfile: shared.date('lastUpdatedProfile'),
  /**
   * Kept when a login expires, and for new members, who log in only after the purchase. `receiptSagas`
   * deletes it when the member logs out.
   */
  purchasesOnTheirWay: shared.list<PurchaseOnItsWay>('purchasesOnTheirWay'),
  /** All payments whose result is not known yet, also by card. */
  mobilePayPurchaseData: shared.list<OpenPayment>('previousBasketId'),
  lastUpdatedZulBenefits: perLanguage.date('lastUpdatedZulBenefits', member),
  zulData: perLanguage.record<Partial<ZulData>>('zulData', member),
  zulMasterData: perLanguage.list<ZulBenefit>('zulMasterData'),
  lastUpdatedZulMasterData: perLanguage.date('lastUpdatedZulMasterData'),
  campaignOverlayShown: shared.flag('campaignOverlayShown'),
  zulOnboardingShown: shared.flag('zulOnboardingShown'),
  lastUpdatedRidePhotos: perLanguage.date('lastUpdatedRidePhotos', member),
  ridePhotos: perLanguage.list<RidePhoto>('ridePhotos', member),
  tourPasses: perLanguage.list<ScannedTourPass>('tourPass', member),
  seenRidePhotoInstructions: shared.flag('seenRidePhotoInstructions', member),
  lastSeenTourPassAlert: perLanguage.date('lastSeenTourPassAlert', member),
  lastUpdatedZulGeneralData: perLanguage.date('lastUpdatedZulGeneralData'),
  appPaymentsRequestSentTime: perLanguage.date('appPaymentsRequestSentTime'),
  moreLinks: perLanguage.list<MoreLink>('moreLinks'),
  lastUpdatedMoreLinks: perLanguage.date('lastUpdatedMoreLinks'),
  permissionsData: perLanguage.list<PermissionData>('permissionsData'),
  lastUpdatedPermissionsData: perLanguage.date('lastUpdatedPermissionsData'),
  isFacebookSDKConsentEnabled: shared.flag('isFacebookSDKConsentEnabled'),
  hauntedHouseMedias: shared.record('hauntedHouseMedias', phone),
  lastReviewEntry: shared.record<ReviewEntry>(
    'lastReviewEntry',
    {},
    { currentExtensionDate: null },
  ),
  lastUpdatedSettingsData: perLanguage.date('lastUpdatedSettings'),
  pushTokenForRide: shared.text('pushTokenForRide'),
  settings: shared.record<AppSettings>('settings', {}, defaultSettings),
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
  showUpgradePassPopUp: shared.flag('showUpgradePassPopUp', {}, true),
  lastUpdatedMembershipUpgrade: shared.date('lastUpdatedMembershipUpgrade'),
  membershipUpgradeOptions: perLanguage.list<MembershipUpgradeOption>('membershipUpgradeOptions'),
  showUpgradePassPopUpDate: shared.date('showUpgradePassPopUpDate'),
  digitalPackages: shared.list<StoredDigitalPackage>('digitalPackages', member, []),
  lastCheckPushMitVelora: shared.date('lastCheckPushMitVelora'),
  lastCheckPushZul: shared.date('lastCheckPushZul'),
  lastCheckPushGeneral: shared.date('lastCheckPushGeneral'),
  lastUpdatedShopCategoryLinksData: perLanguage.date('lastUpdatedShopCategoryLinksData'),
  lastUpdatedShopCategoriesData: perLanguage.date('lastUpdatedShopCategoriesData'),
  shopCategoryLinks: perLanguage.list<ShopCategoryLink>('shopCategoryLinks', {}, []),
  shopCategories: perLanguage.list<ShopCategory>('shopCategories', {}, []),
  lastUpdatedShopCarouselData: perLanguage.date('lastUpdatedShopCarouselData'),
  shopCarousel: perLanguage.list<ShopCarouselEntry>('shopCarousel', {}, []),
  frontpageDiamonds: perLanguage.list<FrontpageDiamond>('frontpageDiamonds', {}, []),
  diamondSeenIds: shared.list<string>('diamondSeenIds', {}, []),
  lastUpdatedShopUpsellRules: perLanguage.date('lastUpdatedShopUpsellRules'),
  shopUpsellRules: perLanguage.list<ShopUpsellRule>('shopUpsellRules', {}, []),
  lastUpdatedKeywords: perLanguage.date('lastUpdatedKeywords'),
  keywords: perLanguage.list<FilterKeyword>('keywords', {}, []),
  purchasePermissionShown: shared.flag('purchasePermissionShown', phone),
  lastRidePhotosPopUpDate: shared.date('lastRidePhotosPopUpDate'),
  zbnExpirationPopup: shared.list<string>('zbnExpirationPopup', phone, []),
};

setEntryLanguage(() => languageInForce(persistentStorage.language.get()));

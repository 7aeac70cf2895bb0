import { assemblePermissionsData } from '../../account/permissions/assemblePermissionsData';
import { setPermissionsData } from '../../account/permissions/permissionsDataSlice';
import { assembleSettings } from '../../core/config/assembleSettings';
import { setAppSettings } from '../../core/config/settingsSlice';
import { assembleLabelItems } from '../../core/language/assembleLabelItems';
import { assembleTexts } from '../../core/language/assembleTexts';
import { setAllTexts } from '../../core/language/textSlice';
import { persistentStorage as storage } from '../../core/storage/persistentStorage';
import { assembleFoods } from '../../food/places/assembleFoods';
import { assembleFoodCategories } from '../../food/places/foodCategories';
import { setFoodCategories, setFoods } from '../../food/places/foodSlice';
import {
  assembleFrontPageCampaigns,
  assembleFrontpageDiamonds,
  assembleInAppExperiences,
} from '../../home/frontPage/assembleFrontPage';
import {
  frontpageDiamondSelector,
  setFrontpageDiamonds,
} from '../../home/frontPage/frontpageDiamondSlice';
import { homeSelector, setCampaigns, setInAppExperiences } from '../../home/frontPage/homeSlice';
import { assembleOpeningHours } from '../../home/openingHours/assembleOpeningHours';
import { setOpeningHours } from '../../home/openingHours/openingHoursSlice';
import { assembleEvents } from '../../home/programme/assembleEvents';
import { eventSelector, setEvents } from '../../home/programme/eventSlice';
import { assembleKeywords } from '../../map/places/assembleKeywords';
import { assembleLocations } from '../../map/places/assembleLocations';
import { assembleRides } from '../../map/places/assembleRides';
import { withoutDistances } from '../../map/places/interestPoint';
import { setLocations } from '../../map/places/locationSlice';
import { rideSelector, setGames, setKeywords, setRides } from '../../map/places/rideSlice';
import { assembleMembershipUpgradeOptions } from '../../membership/upgrade/assembleUpgradeOptions';
import { assembleMoreLinks } from '../../more/links/assembleMoreLinks';
import { moreSceneSelector, setMoreSceneLinks } from '../../more/links/moreSlice';
import { assemblePassInfos, assemblePassPriceInfos } from '../../passes/records/assemblePassInfos';
import { passSelector, setPassInfos, setPriceInfos } from '../../passes/records/passSlice';
import {
  assembleShopCarousel,
  assembleShopCategories,
  assembleShopCategoryLink,
  assembleShopUpsellRules,
} from '../../shop/catalogue/assembleCategories';
import {
  assembleShopMenuConcepts,
  assembleShopMenuItems,
  assembleShopMenuMemberships,
  assembleShopMenuProducts,
} from '../../shop/catalogue/assembleProducts';
import {
  productsSelector,
  setMembershipUpgradeOptions,
  setShopCarousel,
  setShopCategories,
  setShopCategoryLinks,
  setShopMenuConcepts,
  setShopMenuItems,
  setShopMenuMemberships,
  setShopMenuProducts,
  setShopPrices,
  setShopUpsellRules,
} from '../../shop/products/productsSlice';
import { assembleShopPriceItems } from '../../shop/products/shopPrices';
import { assembleMasterZulBenefits } from '../../zul/benefits/assembleBenefits';
import { setZulMasterBenefits, zulGeneralSelector } from '../../zul/benefits/zulGeneralSlice';
import type { DataType } from '../cache/dataType';
import { list, type ListType } from '../cache/listType';
import { assembleInputs, inputsToDict } from '../forms/assembleInputs';
import { addInput, inputSelector } from '../forms/inputSlice';

import type { AppDataRecords } from './appDataWire';
import { deviceRegistration } from './deviceRegistration';
import { loyaltyData } from './loyaltyData';
import { profileData } from './profileData';
import { registeredPasses } from './registeredPasses';
import { ridesAndGames, settingsRecord } from './sharedEntries';

/**
 * Every kind of data that the phone keeps of the server's, in the order in which one reply is taken
 * in. `shown` spares the screens a list that has not changed.
 */
const lists = {
  keywords: list({
    entry: storage.keywords,
    lastUpdated: storage.lastUpdatedEvent,
    requiredForShowingApp: false,
    assemble: assembleKeywords,
    publish: setKeywords,
    shown: rideSelector.getKeywords,
  }),
  foodCategories: list({
    entry: storage.foodCategories,
    lastUpdated: storage.lastUpdatedFoodCategory,
    assemble: assembleFoodCategories,
    publish: setFoodCategories,
    shown: (state) => state.food.foodCategories,
  }),
  food: list({
    entry: storage.foods,
    lastUpdated: storage.lastUpdatedFood,
    assemble: assembleFoods,
    publish: setFoods,
    shown: (state) => state.food.foods && withoutDistances(state.food.foods),
  }),
  frontpageCampaign: list({
    entry: storage.frontPageCampaigns,
    lastUpdated: storage.lastUpdatedFrontpage,
    assemble: assembleFrontPageCampaigns,
    publish: setCampaigns,
    shown: (state) => state.home.campaigns,
  }),
  inputs: list({
    entry: storage.inputs,
    lastUpdated: storage.lastUpdatedInputs,
    assemble: assembleInputs,
    publish: (inputs) => addInput(inputsToDict(inputs)),
    shown: (state) => Object.values(inputSelector.inputModel(state)),
  }),
  labels: list({
    entry: storage.labelItems,
    lastUpdated: storage.lastUpdatedLabels,
    assemble: assembleLabelItems,
    publish: (items) => setAllTexts(assembleTexts(items)),
  }),
  locations: list({
    entry: storage.locations,
    lastUpdated: storage.lastUpdatedLocation,
    assemble: assembleLocations,
    publish: setLocations,
    shown: (state) => state.location.locations && withoutDistances(state.location.locations),
  }),
  zulMasterBenefits: list({
    entry: storage.zulMasterData,
    lastUpdated: storage.lastUpdatedZulMasterData,
    requiredForShowingApp: false,
    loggedInOnly: true,
    assemble: assembleMasterZulBenefits,
    publish: setZulMasterBenefits,
    shown: zulGeneralSelector.zulMasterBenefits,
    keepWhenEmpty: true,
  }),
  moreLinks: list({
    entry: storage.moreLinks,
    lastUpdated: storage.lastUpdatedMoreLinks,
    assemble: assembleMoreLinks,
    publish: setMoreSceneLinks,
    shown: moreSceneSelector.links,
    keepWhenEmpty: true,
  }),
  permissions: list({
    entry: storage.permissionsData,
    lastUpdated: storage.lastUpdatedPermissionsData,
    assemble: assemblePermissionsData,
    publish: setPermissionsData,
  }),
  shopPrices: list({
    entry: storage.shopPrices,
    lastUpdated: storage.lastUpdatedShopPriceData,
    assemble: assembleShopPriceItems,
    publish: setShopPrices,
    shown: productsSelector.basePrices,
    keepWhenEmpty: true,
  }),
  rides: list({
    entry: ridesAndGames,
    lastUpdated: storage.lastUpdatedRide,
    assemble: assembleRides,
    publish: (all) => [
      setRides(all.filter(({ isGame }) => !isGame)),
      setGames(all.filter(({ isGame }) => isGame)),
    ],
    shown: (state) =>
      withoutDistances([...rideSelector.rides(state), ...rideSelector.games(state)]),
  }),
  settings: list({
    entry: settingsRecord,
    lastUpdated: storage.lastUpdatedSettingsData,
    assemble: assembleSettings,
    publish: ([settings]) => (settings ? setAppSettings(settings) : []),
    shown: ({ settings: { currentLanguage: _, ...settings } }) => [settings],
    keepWhenEmpty: true,
  }),
  openingHours: list({
    entry: storage.openingHoursData,
    lastUpdated: storage.lastUpdatedFrontpage,
    assemble: assembleOpeningHours,
    publish: setOpeningHours,
    shown: (state) => state.openingHours,
    keepWhenEmpty: true,
  }),
  shopMenuItems: list({
    entry: storage.shopMenuItems,
    lastUpdated: storage.lastUpdatedShopMenuItemsData,
    assemble: assembleShopMenuItems,
    publish: setShopMenuItems,
    shown: productsSelector.shopMenuGroup,
    keepWhenEmpty: true,
  }),
  shopMenuConcepts: list({
    entry: storage.shopMenuConcepts,
    lastUpdated: storage.lastUpdatedShopMenuConceptData,
    assemble: assembleShopMenuConcepts,
    publish: setShopMenuConcepts,
    shown: productsSelector.conceptData,
    keepWhenEmpty: true,
  }),
  shopMenuProducts: list({
    entry: storage.shopMenuProducts,
    lastUpdated: storage.lastUpdatedShopMenuProductsData,
    assemble: assembleShopMenuProducts,
    publish: setShopMenuProducts,
    shown: productsSelector.allProducts,
    keepWhenEmpty: true,
  }),
  shopMenuMemberships: list({
    entry: storage.shopMenuMemberships,
    lastUpdated: storage.lastUpdatedShopMenuMembershipsData,
    assemble: assembleShopMenuMemberships,
    publish: setShopMenuMemberships,
    shown: productsSelector.membershipProducts,
    keepWhenEmpty: true,
  }),
  passInfo: list({
    entry: storage.passInfos,
    lastUpdated: storage.lastUpdatedPassInfo,
    assemble: assemblePassInfos,
    publish: setPassInfos,
    shown: (state) => state.pass.passInfos,
  }),
  passPriceInfo: list({
    entry: storage.passPriceInfos,
    lastUpdated: storage.lastUpdatedPassPriceInfo,
    assemble: assemblePassPriceInfos,
    publish: setPriceInfos,
    shown: passSelector.priceInfos,
  }),
  inAppExperiences: list({
    entry: storage.inAppExperiences,
    lastUpdated: storage.lastUpdatedFrontpage,
    assemble: assembleInAppExperiences,
    publish: setInAppExperiences,
    shown: homeSelector.inAppExperiences,
  }),
  membershipUpgradeOptions: list({
    entry: storage.membershipUpgradeOptions,
    lastUpdated: storage.lastUpdatedMembershipUpgrade,
    assemble: assembleMembershipUpgradeOptions,
    publish: setMembershipUpgradeOptions,
    shown: productsSelector.membershipUpgrades,
  }),
  shopCategoryLinks: list({
    entry: storage.shopCategoryLinks,
    lastUpdated: storage.lastUpdatedShopCategoryLinksData,
    assemble: assembleShopCategoryLink,
    publish: setShopCategoryLinks,
    shown: productsSelector.shopCategoryLinks,
    keepWhenEmpty: true,
  }),
  shopCategories: list({
    entry: storage.shopCategories,
    lastUpdated: storage.lastUpdatedShopCategoriesData,
    assemble: assembleShopCategories,
    publish: setShopCategories,
    shown: productsSelector.shopCategories,
    keepWhenEmpty: true,
  }),
  shopCarousel: list({
    entry: storage.shopCarousel,
    lastUpdated: storage.lastUpdatedShopCarouselData,
    assemble: assembleShopCarousel,
    publish: setShopCarousel,
    shown: productsSelector.shopCarousel,
    emptiedByNull: true,
  }),
  frontpageDiamonds: list({
    entry: storage.frontpageDiamonds,
    lastUpdated: storage.lastUpdatedSettingsData,
    assemble: assembleFrontpageDiamonds,
    publish: setFrontpageDiamonds,
    shown: frontpageDiamondSelector.getDiamonds,
    keepWhenEmpty: true,
  }),
  shopUpsellRules: list({
    entry: storage.shopUpsellRules,
    lastUpdated: storage.lastUpdatedShopUpsellRules,
    assemble: assembleShopUpsellRules,
    publish: setShopUpsellRules,
    shown: productsSelector.shopUpsellRules,
    keepWhenEmpty: true,
  }),
  events: list({
    entry: storage.events,
    lastUpdated: storage.lastUpdatedEvent,
    assemble: assembleEvents,
    publish: setEvents,
    shown: eventSelector.events,
  }),
} satisfies { [Name in keyof AppDataRecords]: ListType<AppDataRecords[Name]> };

const own = {
  zulBenefits: loyaltyData,
  notification: deviceRegistration,
  registeredpass: registeredPasses,
  profile: profileData,
};

const named = <Rows extends Record<string, Omit<DataType, 'name'>>>(rows: Rows) =>
  Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, { ...row, name }])) as {
    [Name in keyof Rows]: Rows[Name] & { name: Name };
  };

export const dataTypes = named({ ...lists, ...own });

export type DataName = keyof typeof dataTypes;

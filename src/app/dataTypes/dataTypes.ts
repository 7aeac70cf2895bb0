import { setAppSettings } from '@/core/config/settingsSlice';
import { assembleTexts } from '@/core/language/assembleTexts';
import { setAllTexts } from '@/core/language/textSlice';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import { assemblePermissionsData } from '@/features/account/permissions/assemblePermissionsData';
import { setPermissionsData } from '@/features/account/permissions/permissionsDataSlice';
import {
  assembleFrontPageCampaigns,
  assembleFrontpageDiamonds,
  assembleInAppExperiences,
} from '@/features/home/frontPage/assembleFrontPage';
import {
  frontpageDiamondSelector,
  setFrontpageDiamonds,
} from '@/features/home/frontPage/frontpageDiamondSlice';
import {
  homeSelector,
  setCampaigns,
  setInAppExperiences,
} from '@/features/home/frontPage/homeSlice';
import { assembleMoreLinks } from '@/features/more/links/assembleMoreLinks';
import { moreSceneSelector, setMoreSceneLinks } from '@/features/more/links/moreSlice';
import { assembleOpeningHours } from '@/features/park/openingHours/assembleOpeningHours';
import { setOpeningHours } from '@/features/park/openingHours/openingHoursSlice';
import { assembleFoods } from '@/features/park/places/assembleFoods';
import { assembleKeywords } from '@/features/park/places/assembleKeywords';
import { assembleLocations } from '@/features/park/places/assembleLocations';
import { assembleRides } from '@/features/park/places/assembleRides';
import { assembleFoodCategories } from '@/features/park/places/foodCategories';
import { setFoodCategories, setFoods } from '@/features/park/places/foodSlice';
import { withoutDistances } from '@/features/park/places/interestPoint';
import { setLocations } from '@/features/park/places/locationSlice';
import { rideSelector, setGames, setKeywords, setRides } from '@/features/park/places/rideSlice';
import {
  assembleShopCarousel,
  assembleShopCategories,
  assembleShopCategoryLink,
  assembleShopUpsellRules,
} from '@/features/park/products/assembleCategories';
import {
  assembleShopMenuConcepts,
  assembleShopMenuItems,
  assembleShopMenuMemberships,
  assembleShopMenuProducts,
} from '@/features/park/products/assembleProducts';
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
} from '@/features/park/products/productsSlice';
import { assembleShopPriceItems } from '@/features/park/products/shopPrices';
import { assembleEvents } from '@/features/park/programme/assembleEvents';
import { eventSelector, setEvents } from '@/features/park/programme/eventSlice';
import {
  assemblePassInfos,
  assemblePassPriceInfos,
} from '@/features/passes/records/assemblePassInfos';
import { passSelector, setPassInfos, setPriceInfos } from '@/features/passes/records/passSlice';
import { assembleMembershipUpgradeOptions } from '@/features/seasonCards/upgrade/assembleUpgradeOptions';
import { assembleMasterZulBenefits } from '@/features/zul/benefits/assembleBenefits';
import { setZulMasterBenefits, zulGeneralSelector } from '@/features/zul/benefits/zulGeneralSlice';
import type { AppDataRecords } from '@/server/cache/appDataWire';
import type { DataType } from '@/server/cache/dataType';
import { list, type ListType } from '@/server/cache/listType';
import { addInput, inputSelector } from '@/server/forms/inputSlice';

import { assembleInputs, inputsToDict } from './assembleInputs';
import { assembleLabelItems } from './assembleLabelItems';
import { assembleSettings } from './assembleSettings';
import { deviceRegistration } from './deviceRegistration';
import { loyaltyData } from './loyaltyData';
import { profileData } from './profileData';
import { registeredPasses } from './registeredPasses';
import { ridesAndGames, settingsRecord } from './sharedEntries';

/**
 * All lists of the park that the phone stores, in the order in which a reply is processed. With
 * `shown`, screens are not updated when a list has not changed.
 */
const lists = {
  keywords: list({
    entry: storage.keywords,
    lastUpdated: storage.lastUpdatedKeywords,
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
    requiredForShowingApp: true,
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
    keepWhenEmpty: true,
  }),
  labels: list({
    entry: storage.labelItems,
    lastUpdated: storage.lastUpdatedLabels,
    requiredForShowingApp: true,
    assemble: assembleLabelItems,
    publish: (items) => setAllTexts(assembleTexts(items)),
    keepWhenEmpty: true,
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
    // Without it, members do not see their season cards.
    requiredForShowingApp: true,
    assemble: assemblePassInfos,
    publish: setPassInfos,
    shown: (state) => state.pass.passInfos,
    keepWhenEmpty: true,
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

const otherTypes = {
  zulBenefits: loyaltyData,
  notification: deviceRegistration,
  registeredpass: registeredPasses,
  profile: profileData,
};

const named = <Rows extends Record<string, Omit<DataType, 'name'>>>(rows: Rows) =>
  Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, { ...row, name }])) as {
    [Name in keyof Rows]: Rows[Name] & { name: Name };
  };

export const dataTypes = named({ ...lists, ...otherTypes });

export type DataName = keyof typeof dataTypes;

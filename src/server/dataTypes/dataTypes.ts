import { assemblePermissionsData } from '../../account/permissions/assemblePermissionsData';
import { setPermissionsData } from '../../account/permissions/permissionsDataSlice';
import { assembleSettings } from '../../core/config/assembleSettings';
import { setAppSettings } from '../../core/config/settingsSlice';
import { assembleLabelItems } from '../../core/language/assembleLabelItems';
import { assembleTexts } from '../../core/language/assembleTexts';
import { setAllTexts } from '../../core/language/textSlice';
import { persistentStorage as storage } from '../../core/storage/persistentStorage';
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
import type { DataType } from '../cache/dataType';
import { list, type ListType } from '../cache/listType';
import { assembleInputs, inputsToDict } from '../forms/assembleInputs';
import { addInput, inputSelector } from '../forms/inputSlice';

import type { AppDataRecords } from './appDataWire';
import { deviceRegistration } from './deviceRegistration';
import { loyaltyData } from './loyaltyData';
import { assemblePages } from './neighbours';
import { profileData } from './profileData';
import { registeredPasses } from './registeredPasses';
import { ridesAndGames, settingsRecord } from './sharedEntries';

/**
 * Every kind of data that the phone keeps of the server's, in the order in which one reply is taken
 * in. A feature moves in by naming its own `assemble`, `publish` and, to spare its screens lists
 * that have not changed, `shown`.
 */
const lists = {
  keywords: list({
    entry: storage.keywords,
    lastUpdated: storage.lastUpdatedEvent,
    requiredForShowingApp: false,
    assemble: assemblePages,
  }),
  foodCategories: list({
    entry: storage.foodCategories,
    lastUpdated: storage.lastUpdatedFoodCategory,
    assemble: assemblePages,
  }),
  food: list({
    entry: storage.foods,
    lastUpdated: storage.lastUpdatedFood,
    assemble: assemblePages,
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
    assemble: assemblePages,
  }),
  zulMasterBenefits: list({
    entry: storage.zulMasterData,
    lastUpdated: storage.lastUpdatedZulMasterData,
    requiredForShowingApp: false,
    loggedInOnly: true,
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  moreLinks: list({
    entry: storage.moreLinks,
    lastUpdated: storage.lastUpdatedMoreLinks,
    assemble: assemblePages,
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
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  rides: list({
    entry: ridesAndGames,
    lastUpdated: storage.lastUpdatedRide,
    assemble: assemblePages,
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
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  shopMenuConcepts: list({
    entry: storage.shopMenuConcepts,
    lastUpdated: storage.lastUpdatedShopMenuConceptData,
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  shopMenuProducts: list({
    entry: storage.shopMenuProducts,
    lastUpdated: storage.lastUpdatedShopMenuProductsData,
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  shopMenuMemberships: list({
    entry: storage.shopMenuMemberships,
    lastUpdated: storage.lastUpdatedShopMenuMembershipsData,
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  passInfo: list({
    entry: storage.passInfos,
    lastUpdated: storage.lastUpdatedPassInfo,
    assemble: assemblePages,
  }),
  passPriceInfo: list({
    entry: storage.passPriceInfos,
    lastUpdated: storage.lastUpdatedPassPriceInfo,
    assemble: assemblePages,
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
    assemble: assemblePages,
  }),
  shopCategoryLinks: list({
    entry: storage.shopCategoryLinks,
    lastUpdated: storage.lastUpdatedShopCategoryLinksData,
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  shopCategories: list({
    entry: storage.shopCategories,
    lastUpdated: storage.lastUpdatedShopCategoriesData,
    assemble: assemblePages,
    keepWhenEmpty: true,
  }),
  shopCarousel: list({
    entry: storage.shopCarousel,
    lastUpdated: storage.lastUpdatedShopCarouselData,
    assemble: assemblePages,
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
    assemble: assemblePages,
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

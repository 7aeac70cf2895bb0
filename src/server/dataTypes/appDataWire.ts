import type { PermissionWire } from '../../account/permissions/permissionWire';
import type { SettingsWire } from '../../core/config/settingsWire';
import type { LabelWire } from '../../core/language/labelWire';
import type { FoodCategoryWire, FoodWire } from '../../food/places/foodWire';
import type {
  CampaignWire,
  FrontpageDiamondWire,
  InAppExperienceWire,
  OpeningHoursWire,
} from '../../home/frontPage/frontPageWire';
import type { EventWire } from '../../home/programme/eventWire';
import type { KeywordWire, LocationWire, RideWire } from '../../map/places/placeWire';
import type { MoreLinkWire } from '../../more/links/moreLinkWire';
import type { PassInfoWire, PassPriceInfoWire } from '../../passes/records/passWire';
import type { ZulBenefitWire } from '../../zul/benefits/loyaltyWire';
import type { ListWire } from '../cache/pageWire';
import type { InputWire } from '../forms/inputWire';

/** Keeps a record's place until its feature describes it. */
type UnknownWire = { Id: string };

/** The records of each list of the bulk data. */
export type AppDataRecords = {
  keywords: KeywordWire;
  foodCategories: FoodCategoryWire;
  food: FoodWire;
  frontpageCampaign: CampaignWire;
  inputs: InputWire;
  labels: LabelWire;
  locations: LocationWire;
  zulMasterBenefits: ZulBenefitWire;
  moreLinks: MoreLinkWire;
  permissions: PermissionWire;
  shopPrices: UnknownWire;
  rides: RideWire;
  settings: SettingsWire;
  openingHours: OpeningHoursWire;
  shopMenuItems: UnknownWire;
  shopMenuConcepts: UnknownWire;
  shopMenuProducts: UnknownWire;
  shopMenuMemberships: UnknownWire;
  passInfo: PassInfoWire;
  passPriceInfo: PassPriceInfoWire;
  inAppExperiences: InAppExperienceWire;
  membershipUpgradeOptions: UnknownWire;
  shopCategoryLinks: UnknownWire;
  shopCategories: UnknownWire;
  shopCarousel: UnknownWire;
  frontpageDiamonds: FrontpageDiamondWire;
  shopUpsellRules: UnknownWire;
  events: EventWire;
};

/** The reply of "/AppShop/AppData/GetData": a list that has not changed is left out. */
export type AppDataWire = {
  [Name in keyof AppDataRecords]?: ListWire<AppDataRecords[Name]> | null;
} & { error?: string };

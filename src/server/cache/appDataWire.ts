import type { PermissionWire } from '@/features/account/permissions/permissionWire';
import type {
  CampaignWire,
  FrontpageDiamondWire,
  InAppExperienceWire,
  OpeningHoursWire,
} from '@/features/home/frontPage/frontPageWire';
import type { MoreLinkWire } from '@/features/more/links/moreLinkWire';
import type { FoodCategoryWire, FoodWire } from '@/features/park/places/foodWire';
import type { KeywordWire, LocationWire, RideWire } from '@/features/park/places/placeWire';
import type {
  MembershipProductWire,
  ShopCarouselWire,
  ShopCategoryLinkWire,
  ShopCategoryWire,
  ShopConceptWire,
  ShopMenuItemWire,
  ShopPriceWire,
  ShopProductWire,
  ShopUpsellRuleWire,
} from '@/features/park/products/catalogueWire';
import type { EventWire } from '@/features/park/programme/eventWire';
import type { PassInfoWire, PassPriceInfoWire } from '@/features/passes/records/passWire';
import type { MembershipUpgradeOptionWire } from '@/features/seasonCards/upgrade/upgradeWire';
import type { ZulBenefitWire } from '@/features/zul/benefits/loyaltyWire';
import type { LabelWire } from '@/server/cache/labelWire';
import type { SettingsWire } from '@/server/cache/settingsWire';
import type { InputWire } from '@/server/forms/inputWire';

import type { ListWire } from './pageWire';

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
  shopPrices: ShopPriceWire;
  rides: RideWire;
  settings: SettingsWire;
  openingHours: OpeningHoursWire;
  shopMenuItems: ShopMenuItemWire;
  shopMenuConcepts: ShopConceptWire;
  shopMenuProducts: ShopProductWire;
  shopMenuMemberships: MembershipProductWire;
  passInfo: PassInfoWire;
  passPriceInfo: PassPriceInfoWire;
  inAppExperiences: InAppExperienceWire;
  membershipUpgradeOptions: MembershipUpgradeOptionWire;
  shopCategoryLinks: ShopCategoryLinkWire;
  shopCategories: ShopCategoryWire;
  shopCarousel: ShopCarouselWire;
  frontpageDiamonds: FrontpageDiamondWire;
  shopUpsellRules: ShopUpsellRuleWire;
  events: EventWire;
};

/** The reply of "/AppShop/AppData/GetData": a list that has not changed is left out. */
export type AppDataWire = {
  [Name in keyof AppDataRecords]?: ListWire<AppDataRecords[Name]> | null;
} & { error?: string };

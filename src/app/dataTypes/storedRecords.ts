import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { readPermission } from '@/features/account/permissions/assemblePermissionsData';
import {
  readCampaign,
  readDiamond,
  readExperience,
} from '@/features/home/frontPage/assembleFrontPage';
import { restoreProfile } from '@/features/member/profile/assembleProfile';
import { readMoreLink } from '@/features/more/links/assembleMoreLinks';
import { readOpeningHours } from '@/features/park/openingHours/assembleOpeningHours';
import { readFood } from '@/features/park/places/assembleFoods';
import { readKeyword } from '@/features/park/places/assembleKeywords';
import { readLocation } from '@/features/park/places/assembleLocations';
import { readRide } from '@/features/park/places/assembleRides';
import { readFoodCategory } from '@/features/park/places/foodCategories';
import {
  readCategory,
  readCategoryLink,
  readTile,
  readUpsellRule,
} from '@/features/park/products/assembleCategories';
import {
  readConcept,
  readMembershipProduct,
  readMenuItem,
  readShopProduct,
} from '@/features/park/products/assembleProducts';
import { readPrice } from '@/features/park/products/shopPrices';
import { readEvent } from '@/features/park/programme/assembleEvents';
import { readPassInfo, readPassPrice } from '@/features/passes/records/assemblePassInfos';
import { restoreRegisteredPasses } from '@/features/passes/records/assembleRegisteredPasses';
import { readUpgradeOption } from '@/features/seasonCards/upgrade/assembleUpgradeOptions';
import { readOpenPayments } from '@/features/shop/openPayments/storedPayments';
import { restoreBenefits, restoreZulData } from '@/features/zul/benefits/assembleBenefits';
import { readList, type Source } from '@/server/records/readers';

import { readInput } from './assembleInputs';
import { readLabelItem } from './assembleLabelItems';
import { readSettings } from './assembleSettings';

const readListWith = <Item>(
  entry: StorageEntry<Item[] | null>,
  read: (record: never, source: Source) => object,
) => entry.readWith((stored) => readList(stored, read, 'phone') as Item[]);

/**
 * Reads all stored records through the same readers as the server's, because a phone may hold invalid
 * values.
 */
export function readStoredRecords() {
  readListWith(storage.keywords, readKeyword);
  readListWith(storage.foodCategories, readFoodCategory);
  readListWith(storage.foods, readFood);
  readListWith(storage.frontPageCampaigns, readCampaign);
  readListWith(storage.inAppExperiences, readExperience);
  readListWith(storage.frontpageDiamonds, readDiamond);
  readListWith(storage.openingHoursData, readOpeningHours);
  readListWith(storage.inputs, readInput);
  readListWith(storage.labelItems, readLabelItem);
  readListWith(storage.locations, readLocation);
  readListWith(storage.rides, readRide);
  readListWith(storage.games, readRide);
  readListWith(storage.events, readEvent);
  readListWith(storage.moreLinks, readMoreLink);
  readListWith(storage.permissionsData, readPermission);
  readListWith(storage.shopPrices, readPrice);
  readListWith(storage.shopMenuItems, readMenuItem);
  readListWith(storage.shopMenuConcepts, readConcept);
  readListWith(storage.shopMenuProducts, readShopProduct);
  readListWith(storage.shopMenuMemberships, readMembershipProduct);
  readListWith(storage.shopCategoryLinks, readCategoryLink);
  readListWith(storage.shopCategories, readCategory);
  readListWith(storage.shopCarousel, readTile);
  readListWith(storage.shopUpsellRules, readUpsellRule);
  readListWith(storage.membershipUpgradeOptions, readUpgradeOption);
  readListWith(storage.passInfos, readPassInfo);
  readListWith(storage.passPriceInfos, readPassPrice);

  storage.settings.readWith((stored) => ({
    ...stored,
    ...readSettings(stored as object, 'phone'),
  }));
  storage.zulMasterData.readWith(restoreBenefits);
  storage.zulData.readWith(restoreZulData);
  storage.profile.readWith(restoreProfile);
  storage.mobilePayPurchaseData.readWith(readOpenPayments);
  storage.registeredPasses.readWith(restoreRegisteredPasses);
}

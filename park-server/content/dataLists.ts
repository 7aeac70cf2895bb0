import type { AppDataRecords } from '../../src/server/cache/appDataWire';
import { masterBenefits } from '../loyalty/benefits';
import { parkDay, parkTime, serverDate } from '../parkTime';
import type { JsonRecord, Language } from '../parkTypes';
import {
  shopCarousel,
  shopCategories,
  shopCategoryLinks,
  shopConcepts,
  shopMemberships,
  shopMenuItems,
  shopPrices,
  shopProducts,
  shopUpsellRules,
} from '../shop/catalogue';
import { membershipUpgradeOptions } from '../shop/upgradeRows';

import { foodCategories, foods } from './foods';
import { campaigns, experiences, frontpageDiamonds, openingHours } from './frontPage';
import { inputs } from './inputs';
import { keywords } from './keywords';
import { labels } from './labels';
import { locations } from './locations';
import { moreLinks } from './moreLinks';
import { passInfo, passPriceInfo } from './passInfo';
import { permissions } from './permissions';
import { events } from './programme';
import { rides } from './rides';
import { settings } from './settings';

export type Asked = { language: Language; now: number };

type DataName = keyof AppDataRecords;

/** The lists of the data endpoint. */
const makers = {
  keywords,
  foodCategories,
  food: foods,
  frontpageCampaign: campaigns,
  inputs,
  labels,
  locations,
  zulMasterBenefits: masterBenefits,
  moreLinks,
  permissions,
  shopPrices,
  rides,
  settings,
  openingHours,
  shopMenuItems,
  shopMenuConcepts: shopConcepts,
  shopMenuProducts: shopProducts,
  shopMenuMemberships: shopMemberships,
  passInfo,
  passPriceInfo,
  inAppExperiences: experiences,
  membershipUpgradeOptions,
  shopCategoryLinks,
  shopCategories,
  shopCarousel,
  frontpageDiamonds,
  shopUpsellRules,
  events,
} satisfies { [Name in DataName]: (asked: Asked) => AppDataRecords[Name][] };

/** Lists that change every day. */
const daily: DataName[] = [
  'events',
  'openingHours',
  'shopMenuProducts',
  'shopCategories',
  'zulMasterBenefits',
];

const names = Object.keys(makers) as DataName[];

const wholeSecond = (time: number) => Math.floor(time / 1000) * 1000;

export function createDataLists(now: () => number) {
  const opened = wholeSecond(now());
  const changedAt = new Map<DataName, number>();
  const replaced = new Map<DataName, object[]>();
  let settingsChanges: JsonRecord = {};

  const lastChange = (name: DataName) => {
    const today = daily.includes(name) ? parkTime(parkDay(now())) : 0;
    return Math.max(opened, today, changedAt.get(name) ?? 0);
  };
  // The next second, so that a phone that loaded data in this second still gets the change.
  const touch = (name: DataName) => changedAt.set(name, wholeSecond(now()) + 1000);

  function make(name: DataName, asked: Asked): object[] {
    const records = replaced.get(name) ?? makers[name](asked);
    if (name !== 'settings') return records;
    return records.map((record) => ({ ...record, ...settingsChanges }));
  }

  return {
    /** The wanted lists that have changed after `since`. */
    read(language: Language, wanted: string[] = [], since = 0) {
      const asked = { language, now: now() };
      return Object.fromEntries(
        names
          .filter((name) => wanted.length === 0 || wanted.includes(name))
          .filter((name) => lastChange(name) > since)
          .map((name) => [
            name,
            { Data: make(name, asked), LastUpdatedUtc: serverDate(lastChange(name)) },
          ]),
      );
    },
    /** Replaces the records of a list. Null restores the original records. */
    replace(name: string, records: object[] | null) {
      const known = names.find((candidate) => candidate === name);
      if (!known) throw new Error(`There is no list "${name}"`);
      if (records) replaced.set(known, records);
      else replaced.delete(known);
      touch(known);
    },
    sendAllAgain: () => names.forEach(touch),
    /** Changes fields of the settings. */
    changeSettings(changes: JsonRecord) {
      settingsChanges = { ...settingsChanges, ...changes };
      touch('settings');
    },
  };
}

export type DataLists = ReturnType<typeof createDataLists>;

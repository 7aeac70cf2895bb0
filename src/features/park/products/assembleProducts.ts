import { parkDay } from '@/core/time/parkDay';
import { assembleRecords } from '@/server/cache/assembleData';
import {
  flag,
  id,
  list,
  number,
  recordOf,
  text,
  texts,
  toText,
  toTime,
} from '@/server/records/readers';

import type {
  MembershipProductWire,
  ShopConceptWire,
  ShopMenuItemWire,
  ShopProductWire,
} from './catalogueWire';

const TWO_HOURS_MS = 2 * 3_600_000;

/** Adds two hours, so that midnight in the park is on the same day in UTC. */
const toDay = (value: unknown, source: string) => {
  const time = toTime(value);
  return time !== undefined && source === 'server' ? time + TWO_HOURS_MS : time;
};

/** "yyyy-MM-dd" */
const toParkDay = (value: unknown, source: string) => {
  const time = source === 'server' ? toTime(value) : undefined;
  return time === undefined ? toText(value) : parkDay(time);
};

const upperCase = <Name extends string>(name: Name) => ({
  name,
  read: (value: unknown) => toText(value)?.toUpperCase(),
});

export const readShopProduct = recordOf<ShopProductWire>()({
  id: id('Id'),
  title: text('Title'),
  subtitle: text('Subtitle'),
  /** "{date}" is replaced by the chosen day. */
  basketLabel: text('BasketLabel'),
  plu: text('Plu'),
  image: text('ImageUrl'),
  /** The days for which it is sold. */
  redeemableDates: list('RedeemableDates', toDay),
  /** Sold for a chosen day. */
  specificDate: flag('SpecificDate'),
  /** The first day that can be chosen, in days from today. */
  startDayOffset: number('StartDayOffset'),
  maxBuyCount: number('MaxBuyCount'),
  minBuyCount: number('MinBuyCount'),
  isRidePhotoProduct: flag('IsRidePhotoProduct'),
  usageDisclaimer: text('UsageDisclaimer'),
  usageDescription: text('UsageDescription'),
  /** Only for single-ride tickets. */
  rideId: text('RideId'),
  entitlementTitle: text('EntitlementTitle'),
  entitlementTileSubtitle: text('EntitlementTileSubtitle'),
  cutOffTime: text('CutoffTime'),
  cutOffDates: list('CutoffDates', toParkDay),
});

/** A product of the shop. */
export type ShopProduct = ReturnType<typeof readShopProduct>;

export const readMembershipProduct = recordOf<MembershipProductWire>()({
  id: id('Id'),
  /** The monthly and the yearly price belong to two separate products. */
  monthlyProductId: text('MonthlyProductId'),
  yearlyProductId: text('YearlyProductId'),
  kicker: text('Kicker'),
  monthlyProductDescription: text('MonthlyProductDescription'),
  yearlyProductDescription: text('YearlyProductDescription'),
  futurePriceExplanationMonth: text('FuturePriceExplanationMonth'),
  futurePriceExplanationYear: text('FuturePriceExplanationYear'),
  kindType: text('KindType'),
  title: text('Title'),
  description: text('Description'),
  plu: text('Plu'),
  featureType: text('FeatureType'),
  image: text('ImageUrl'),
  isPopular: flag('IsPopular'),
  relatedProductIds: texts('RelatedProductIds'),
  productAttributes: texts('ProductAttributes'),
  redeemableDates: list('RedeemableDates', toTime),
  specificDate: flag('SpecificDate'),
  startDayOffset: number('StartDayOffset'),
  maxBuyCount: number('MaxBuyCount'),
  isRidePhotoProduct: flag('IsRidePhotoProduct'),
});

/** A season card that can be bought. */
export type MembershipProduct = ReturnType<typeof readMembershipProduct>;

export const readConcept = recordOf<ShopConceptWire>()({
  id: id('Id'),
  conceptType: text('ConceptType'),
  image: text('ImageUrl'),
  productIds: texts('ProductIds'),
  featuredProductIds: texts('FeatureProductIds'),
  isPopular: flag('IsPopular'),
  kidProductIds: texts('KidProductIds'),
  featuredKidProductIds: texts('FeaturedKidProductIds'),
});

export type ShopConcept = ReturnType<typeof readConcept>;

export const readMenuItem = recordOf<ShopMenuItemWire>()({
  id: id('Id'),
  productId: upperCase('ProductId'),
  menuSection: text('MenuSection'),
  title: text('Title'),
  subtitle: text('Subtitle'),
  conceptId: upperCase('ConceptId'),
});

export type ShopMenuItem = ReturnType<typeof readMenuItem>;

export const assembleShopMenuProducts = assembleRecords(readShopProduct);
export const assembleShopMenuMemberships = assembleRecords(readMembershipProduct);
export const assembleShopMenuConcepts = assembleRecords(readConcept);
export const assembleShopMenuItems = assembleRecords(readMenuItem);

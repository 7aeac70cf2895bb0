import { parseDate } from '@/core/time/dates';
import { parkDay } from '@/features/shop/calendar/parkDay';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { Assembled } from './assembled';
import type {
  MembershipProductWire,
  ShopConceptWire,
  ShopMenuItemWire,
  ShopProductWire,
} from './catalogueWire';

const HOURS_2 = 2 * 3_600_000;

const readDates = (dates: string[] | null | undefined) =>
  (dates ?? []).flatMap((text) => parseDate(text)?.getTime() ?? []);

const toProduct = (wire: ShopProductWire) => ({
  id: wire.Id,
  title: wire.Title,
  subtitle: wire.Subtitle,
  /** "{date}" in it stands for the chosen day. */
  basketLabel: wire.BasketLabel,
  plu: wire.Plu,
  image: wire.ImageUrl,
  /** The days on which it can be used. A midnight of the park is then on its own day in UTC too. */
  redeemableDates: readDates(wire.RedeemableDates).map((date) => date + HOURS_2),
  /** Sold for a chosen day. */
  specificDate: wire.SpecificDate,
  /** So many days from today to the first one that can be chosen. */
  startDayOffset: wire.StartDayOffset,
  maxBuyCount: wire.MaxBuyCount,
  minBuyCount: wire.MinBuyCount,
  isRidePhotoProduct: wire.IsRidePhotoProduct,
  usageDisclaimer: wire.UsageDisclaimer,
  usageDescription: wire.UsageDescription,
  /** Only a single-ride ticket has one. */
  rideId: wire.RideId,
  entitlementTitle: wire.EntitlementTitle,
  entitlementTileSubtitle: wire.EntitlementTileSubtitle,
  cutOffTime: wire.CutoffTime,
  /** "yyyy-MM-dd" */
  cutOffDates: wire.CutoffDates && readDates(wire.CutoffDates).map(parkDay),
});

/** A product of the shop. */
export type ShopProduct = Assembled<typeof toProduct>;

const toMembershipProduct = (wire: MembershipProductWire) => ({
  id: wire.Id,
  /** Its price by the month and by the year are those of two other products. */
  monthlyProductId: wire.MonthlyProductId,
  yearlyProductId: wire.YearlyProductId,
  kicker: wire.Kicker,
  monthlyProductDescription: wire.MonthlyProductDescription,
  yearlyProductDescription: wire.YearlyProductDescription,
  futurePriceExplanationMonth: wire.FuturePriceExplanationMonth,
  futurePriceExplanationYear: wire.FuturePriceExplanationYear,
  kindType: wire.KindType,
  title: wire.Title,
  description: wire.Description,
  plu: wire.Plu,
  featureType: wire.FeatureType,
  image: wire.ImageUrl,
  isPopular: wire.IsPopular,
  relatedProductIds: wire.RelatedProductIds,
  productAttributes: wire.ProductAttributes,
  redeemableDates: wire.RedeemableDates ? readDates(wire.RedeemableDates) : null,
  specificDate: wire.SpecificDate,
  startDayOffset: wire.StartDayOffset,
  maxBuyCount: wire.MaxBuyCount,
  isRidePhotoProduct: wire.IsRidePhotoProduct,
});

/** A season card that can be bought. */
export type MembershipProduct = Assembled<typeof toMembershipProduct>;

const toConcept = (wire: ShopConceptWire) => ({
  id: wire.Id,
  conceptType: wire.ConceptType,
  image: wire.ImageUrl,
  productIds: wire.ProductIds ?? [],
  featuredProductIds: wire.FeatureProductIds ?? [],
  isPopular: wire.IsPopular,
  kidProductIds: wire.KidProductIds,
  featuredKidProductIds: wire.FeaturedKidProductIds,
});

export type ShopConcept = Assembled<typeof toConcept>;

const toMenuItem = (wire: ShopMenuItemWire) => ({
  id: wire.Id,
  productId: wire.ProductId?.toUpperCase(),
  menuSection: wire.MenuSection,
  title: wire.Title,
  subtitle: wire.Subtitle,
  conceptId: wire.ConceptId?.toUpperCase(),
});

export type ShopMenuItem = Assembled<typeof toMenuItem>;

/** Fields of a stored record that the server does not name survive. */
const assembleOver =
  <Wire extends { Id: string }, Item extends { id: string }>(toItem: (wire: Wire) => Item) =>
  (answer: ListWire<Wire>, stored: Item[]) =>
    assembleData<Wire, Item>(answer, stored, (record, wire) => ({ ...record, ...toItem(wire) }));

export const assembleShopMenuProducts = assembleOver<ShopProductWire, ShopProduct>(toProduct);
export const assembleShopMenuMemberships = assembleOver<MembershipProductWire, MembershipProduct>(
  toMembershipProduct,
);
export const assembleShopMenuConcepts = assembleOver<ShopConceptWire, ShopConcept>(toConcept);
export const assembleShopMenuItems = assembleOver<ShopMenuItemWire, ShopMenuItem>(toMenuItem);

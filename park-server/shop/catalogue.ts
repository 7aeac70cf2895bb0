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
} from '../../src/features/park/products/catalogueWire';
import { contentId } from '../content/contentId';
import type { Asked } from '../content/dataLists';
import { CLOSED_DAYS } from '../content/frontPage';
import { pictureAddress } from '../content/page';
import { passRowOf } from '../content/passInfo';
import { parkDay, parkTime, serverDate, weekDay } from '../parkTime';
import type { Both, Language } from '../parkTypes';
import { priceText } from '../wording';

import type { NewPrices } from './baskets';
import { carouselRows, categoryRows, linkRows } from './categoryRows';
import { productRows, type ProductRow, type TicketDays } from './productRows';
import { seasonCardRows, type SeasonCardRow } from './seasonCardRows';

/** Tickets are sold for today and the following 59 days, except closed days. */
const DAYS_AHEAD = 60;

/** Tickets for today are sold until this time. */
const CLOSING_HOUR = '21:00';

const isSoldOn: Record<TicketDays, (weekday: number) => boolean> = {
  daily: () => true,
  weekdays: (weekday) => weekday >= 1 && weekday <= 5,
  weekends: (weekday) => weekday === 0 || weekday === 6,
  evenings: (weekday) => weekday === 5 || weekday === 6,
};

const daysFor = (days: TicketDays, now: number) =>
  Array.from({ length: DAYS_AHEAD }, (_, index) => index)
    .filter((index) => !CLOSED_DAYS.includes(index))
    .map((index) => parkDay(now, index))
    .filter((day) => isSoldOn[days](weekDay(day)))
    .map((day) => serverDate(parkTime(day)));

export const shopProducts = ({ language, now }: Asked): ShopProductWire[] =>
  productRows.map((row) => ({
    Id: contentId(row.name),
    Title: row.title[language],
    BasketLabel: row.label[language],
    Plu: row.plu,
    ImageUrl: pictureAddress(row.picture),
    RedeemableDates: row.days ? daysFor(row.days, now) : [],
    SpecificDate: Boolean(row.days),
    StartDayOffset: 0,
    MaxBuyCount: row.atMost,
    IsRidePhotoProduct: row.isRidePhoto ?? false,
    UsageDescription: row.usage?.[language],
    RideId: row.ride && contentId(row.ride),
    EntitlementTitle: row.title[language],
    EntitlementTileSubtitle: row.upgradeNote?.[language],
    ...(row.days && {
      CutoffTime: CLOSING_HOUR,
      CutoffDates: [serverDate(parkTime(parkDay(now)))],
    }),
  }));

/** The monthly and the yearly price of a season card belong to two separate products. */
const priceProduct = (card: SeasonCardRow, period: 'monthly' | 'yearly') =>
  contentId(`${card.name}-${period}`);

const bullets = (lines: readonly string[]) =>
  `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`;

export const shopMemberships = ({ language }: Asked): MembershipProductWire[] =>
  seasonCardRows.map((card) => ({
    Id: contentId(card.name),
    MonthlyProductId: priceProduct(card, 'monthly'),
    YearlyProductId: priceProduct(card, 'yearly'),
    Kicker: card.kicker?.[language],
    MonthlyProductDescription: bullets(card.perks[language]),
    YearlyProductDescription: bullets(card.perks[language]),
    FuturePriceExplanationMonth: card.comingPrice?.[language],
    KindType: passRowOf(card.kind)?.kindType,
    Title: card.title[language],
    Description: card.perks[language][0],
    Plu: card.plu,
    ImageUrl: pictureAddress(card.picture),
    MaxBuyCount: 10,
    SpecificDate: false,
  }));

/** Like baskets, the prices name their products without braces. */
export const priceList = (newPrices: NewPrices): ShopPriceWire[] =>
  [
    ...productRows.map(
      ({ name, price }) => [contentId(name), newPrices.get(name) ?? price] as const,
    ),
    ...seasonCardRows.flatMap((card) => [
      [priceProduct(card, 'monthly'), newPrices.get(card.name) ?? card.monthly] as const,
      [priceProduct(card, 'yearly'), card.yearly] as const,
    ]),
  ].map(([product, price]) => ({
    Id: contentId(`price-of-${product}`),
    ProductId: product.replace(/[{}]/g, '').toLowerCase(),
    PriceWithDiscount: price,
  }));

export const shopPrices = () => priceList(new Map());

const adult: Both = { da: 'Voksen', en: 'Adult' };
const child: Both = { da: 'Barn', en: 'Child' };
const from: Both = { da: 'Fra', en: 'From' };

const productNamed = (name: string | undefined): ProductRow | undefined =>
  productRows.find((row) => row.name === name);

const formatPrice = (price: number | undefined, language: Language) =>
  price === undefined ? undefined : priceText(price, language);

const priceOf = (name: string | undefined, language: Language) =>
  formatPrice(productNamed(name)?.price, language);

const paragraphs = (texts: readonly string[]) => texts.map((text) => `<p>${text}</p>`).join('');

export const shopCategories = ({ language, now }: Asked): ShopCategoryWire[] =>
  categoryRows.map(({ options, related, ...row }) => {
    const [first, second] = options;
    const isForChildren = Boolean(first?.child);
    const relatedDays = productNamed(
      categoryRows.find(({ name }) => name === related?.category)?.options[0]?.adult,
    )?.days;
    return {
      Id: contentId(row.name),
      PriceAdult: priceOf(first?.adult, language),
      PriceAdultBefore: formatPrice(first?.before?.adult, language),
      PriceAdultLabel:
        isForChildren && first?.adult ? adult[language] : (first?.label?.[language] ?? ''),
      PriceChild: priceOf(first?.child ?? second?.adult, language),
      PriceChildBefore: formatPrice(first?.before?.child ?? second?.before?.adult, language),
      PriceChildLabel: isForChildren ? child[language] : (second?.label?.[language] ?? ''),
      ProductDescription: paragraphs(row.text[language]),
      ProductImage: pictureAddress(row.picture),
      ProductInfoText: paragraphs(row.info[language]),
      ProductTitle: row.title[language],
      ProductOptions: options.map((option) => ({
        OptionTypeLabel: option.label?.[language] ?? row.title[language],
        ...(option.adult && {
          OptionAdultProductId: contentId(option.adult),
          OptionAdultProductLabel: adult[language],
        }),
        ...(option.child && {
          OptionChildProductId: contentId(option.child),
          OptionChildProductLabel: child[language],
        }),
      })),
      TileImage: pictureAddress(row.picture),
      TileSplash: row.splash?.[language],
      TileSubtitle: row.subtitle[language],
      TileTitle: row.title[language],
      ...(related && {
        RelatedCategory: {
          RelatedCategoryId: contentId(related.category),
          RelatedCategoryLinkTitle: related.link[language],
          RelatedCategoryLinkDateSpecificDates: relatedDays && daysFor(relatedDays, now),
        },
      }),
    };
  });

export const shopCategoryLinks = ({ language }: Asked): ShopCategoryLinkWire[] =>
  linkRows.map((row) => ({
    Id: contentId(row.name),
    CategoryIds: row.categories?.map(contentId),
    CategoryLink: row.link,
    Image: pictureAddress(row.picture),
    Price: row.price?.[language] ?? '',
    PriceLabel: from[language],
    Subtitle: row.subtitle[language],
    Title: row.title[language],
    GroupTitle: row.group[language],
    LinkType: row.link ? 2 : row.isSeasonCard ? 1 : 0,
  }));

/** Page type 801 is the ticket of a ride. */
const rideTicketLink = (ride: string) => `app:801|${contentId(ride)}`;

export const shopCarousel = ({ language }: Asked): ShopCarouselWire[] =>
  carouselRows.map((row) => ({
    Id: contentId(row.name),
    TileImage: pictureAddress(row.picture),
    TilePrice: priceOf(row.product, language),
    TileTitle: row.title[language],
    ...(row.ride
      ? { TileLink: rideTicketLink(row.ride) }
      : {
          ProductDescription: row.text?.[language],
          ProductImage: pictureAddress(row.picture),
          ProductInfoText: row.info?.[language],
          ProductOptions: [{ OptionAdultProductId: contentId(row.product) }],
          ProductTitle: row.title[language],
        }),
  }));

/** The better products that are offered to visitors who buy a simpler one. */
export const shopUpsellRules = ({ language }: Asked): ShopUpsellRuleWire[] => [
  {
    Id: contentId('upsell-photos'),
    FromProductId: contentId('tour-pass'),
    ToProductId: contentId('tour-pass-photo'),
    SplashText: { da: 'Kun 50 kr. mere', en: 'Only DKK 50 more' }[language],
    Description: {
      da: '<p>Få alle dine turfotos med, så ligger de i appen, før benene holder op med at ryste.</p>',
      en: '<p>Take all your ride photos along: they are in the app before your knees stop shaking.</p>',
    }[language],
    IsSubscriptionUpgrade: false,
    Periods: [],
  },
  {
    Id: contentId('upsell-falcon'),
    FromProductId: contentId('ticket-night-falcon'),
    ToProductId: contentId('tour-pass'),
    SplashText: { da: 'Kør hele dagen', en: 'Ride all day' }[language],
    Description: {
      da: '<p>Med et turpas er Natfalken kun begyndelsen.</p>',
      en: '<p>With a ride pass the Night Falcon is only the beginning.</p>',
    }[language],
    IsSubscriptionUpgrade: false,
    Periods: [],
  },
  {
    Id: contentId('upsell-whole-day'),
    FromProductId: contentId('evening-adult'),
    ToProductId: contentId('day-adult'),
    SplashText: { da: 'Kun 50 kr. mere', en: 'Only DKK 50 more' }[language],
    Description: {
      da: '<p>Kom, når vi åbner, og bliv til den sidste lanterne. Dagsbilletten gælder også om aftenen.</p>',
      en: '<p>Come when we open and stay until the last lantern. The day ticket is good in the evening too.</p>',
    }[language],
    IsSubscriptionUpgrade: false,
    Periods: [],
  },
  {
    Id: contentId('upsell-gold-card'),
    FromProductId: contentId('all-in-adult'),
    ToProductId: contentId('season-card-gold-monthly'),
    SplashText: { da: 'Kom igen hele året', en: 'Come back all year' }[language],
    Description: {
      da: '<p>Med et guldkort har du entré og alle ture, hver dag året rundt.</p>',
      en: '<p>A gold card gives you entry and every ride, on every day of the year.</p>',
    }[language],
    IsSubscriptionUpgrade: true,
    Periods: [],
  },
];

export const shopConcepts = (): ShopConceptWire[] => [
  {
    Id: contentId('concept-entrance'),
    ConceptType: 'AdultAndKidsEntranceTickets',
    ImageUrl: pictureAddress('gate'),
    ProductIds: [contentId('day-adult'), contentId('evening-adult')],
    FeatureProductIds: [],
    KidProductIds: [contentId('day-child'), contentId('evening-child')],
  },
];

export const shopMenuItems = ({ language }: Asked): ShopMenuItemWire[] => [
  {
    Id: contentId('menu-entrance'),
    ProductId: contentId('day-adult'),
    MenuSection: 'tickets',
    Title: linkRows[0]?.title[language],
    ConceptId: contentId('concept-entrance'),
  },
];

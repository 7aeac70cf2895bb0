import type {
  MembershipBasketDto,
  MembershipBasketReplyWire,
  MembershipMiniBasketWire,
  SelectorOptionWire,
} from '../../src/features/seasonCards/basket/membershipWire';
import { addPasses } from '../accounts/changePass';
import type { Member } from '../accounts/members';
import { newCard, subscription } from '../accounts/seasonCards';
import { setPayment } from '../accounts/setPayment';
import { contentId } from '../content/contentId';
import type { Park } from '../createPark';
import { dateText, parkDay, parkTime, serverDate } from '../parkTime';
import type { Both, Language } from '../parkTypes';
import { dayText, priceText } from '../wording';

import { totalOf, type Basket, type Delivery } from './baskets';
import type { ProductRow } from './productRows';
import { seasonCardRows, type SeasonCardRow } from './seasonCardRows';

const MONTHLY = 1;
const TODAY = 1;
const BINDING_MONTHS = 12;
const TAX_RATE = 0.2;
const FIRST_CARD_NUMBER = 400_700_020_000;

const texts = {
  today: { da: 'I dag', en: 'Today' },
  monthly: { da: 'Hver måned', en: 'Every month' },
  plain: { da: 'Årskort', en: 'Season card' },
  explanation: {
    da: 'Betales hver måned i mindst 12 måneder',
    en: 'Paid monthly, for at least 12 months',
  },
  freeMonth: {
    da: 'Den første måned er gratis. Derefter betales hver måned i mindst 11 måneder.',
    en: 'The first month is free. After that, paid monthly for at least 11 months.',
  },
  payments: {
    da: 'Første gang i dag og så hver måned, i mindst 12 måneder.',
    en: 'Today and then every month, for at least 12 months.',
  },
  laterPayments: {
    da: 'Fra næste måned {price} hver måned, i mindst 11 måneder.',
    en: 'From next month {price} every month, for at least 11 months.',
  },
  binding: { da: 'I alt de første 12 måneder', en: 'In all, the first 12 months' },
} satisfies Record<string, Both>;

/** Cards start today or on the first day of one of the next months. */
const startOf = (value: number, now: number) => {
  const today = parkDay(now);
  return value <= TODAY
    ? today
    : parkDay(parkTime({ ...today, month: today.month + value - 1, day: 1 }));
};

const startText = (value: number, now: number, language: Language) =>
  value <= TODAY ? texts.today[language] : dayText(parkTime(startOf(value, now)), language);

/** The price is that of the first payment. */
function productOf({ monthly, isFirstMonthFree, ...row }: SeasonCardRow): ProductRow {
  const { name, plu, title, picture } = row;
  return { name, plu, title, price: isFirstMonthFree ? 0 : monthly, picture, label: title };
}

let cards = 0;

/** Adds the new cards to the buyer's account, where they can be assigned to their holders. */
const deliver = (park: Park, basket: Basket) => (): Delivery => {
  const bought = basket.lines.flatMap(({ product, quantity }) =>
    Array.from({ length: quantity }, () => ({
      VisualId: String(FIRST_CARD_NUMBER + (cards += 1) * 37),
      row: seasonCardRows.find(({ name }) => name === product.name),
    })),
  );
  const now = park.now();
  const start = parkTime(startOf(basket.start ?? TODAY, now));
  const passes = bought.map(({ VisualId, row }) =>
    newCard(now, {
      VisualId,
      Kind: row?.kind,
      ...subscription(now, start),
    }),
  );
  const products = bought.map(({ VisualId, row }) => ({
    VisualId,
    PLU: row?.plu ?? '',
    ProductType: 'MembershipSubscriptionProduct',
  }));
  const arrive = (buyer: Member) => {
    addPasses(buyer, passes);
    for (const { VisualId } of passes) setPayment(buyer, VisualId, now, basket.paidWith);
  };
  return { products, arrive };
};

/** Turns a new basket into one for season cards. */
export function forSeasonCards(park: Park): Basket {
  const basket = park.baskets.open();
  basket.start = TODAY;
  basket.renews = true;
  basket.deliver = deliver(park, basket);
  return basket;
}

export function updateSeasonCards(basket: Basket, wanted: MembershipBasketDto) {
  basket.start = wanted.SubscriptionValidFromSelectorValue ?? TODAY;
  basket.lines = seasonCardRows.flatMap((row) => {
    const id = contentId(row.name);
    const quantity = wanted.ProductQuantities?.find(({ ProductId }) => ProductId === id)?.Quantity;
    return quantity ? { id: `line-${row.name}`, product: productOf(row), quantity } : [];
  });
}

const option = (Value: number, Title: string): SelectorOptionWire => ({ Value, Title });

/** The reply with the basket. It has a line for every kind of card, also with quantity 0. */
export function seasonCardReply(
  basket: Basket,
  EncryptedId: string,
  now: number,
  language: Language,
): MembershipBasketReplyWire {
  const start = basket.start ?? TODAY;
  return {
    Basket: {
      EncryptedId,
      ProductQuantities: seasonCardRows.map((row) => ({
        ProductId: contentId(row.name).replace(/[{}]/g, '').toLowerCase(),
        Quantity: basket.lines.find(({ product }) => product.name === row.name)?.quantity ?? 0,
        ProductPriceExplanationMonthly: (row.isFirstMonthFree
          ? texts.freeMonth
          : texts.explanation)[language],
        HasFuturePriceChangeMonthly: Boolean(row.comingPrice),
      })),
      TotalPrice: totalOf(basket),
      TotalPriceCurrency: 'DKK',
      SubscriptionPeriodSelectorValue: MONTHLY,
      SubscriptionValidFromSelectorValue: start,
      ValidFromDate: serverDate(parkTime(startOf(start, now))),
      CardTypeSelectorValue: 1,
      SubscriptionStartDateAnalytics: dateText(startOf(start, now)).replaceAll('-', ''),
    },
    CardTypeSelectorOptions: [option(1, texts.plain[language])],
    SubscriptionPeriodSelectorOptions: [option(MONTHLY, texts.monthly[language])],
    SubscriptionValidFromSelectorOptions: [1, 2, 3].map((value) =>
      option(value, startText(value, now, language)),
    ),
  };
}

/** What the cards cost each month after the first one, in kroner. */
const monthlyOf = ({ lines }: Basket) =>
  lines.reduce((sum, { product, quantity }) => {
    const row = seasonCardRows.find(({ name }) => name === product.name);
    return sum + (row?.monthly ?? 0) * quantity;
  }, 0);

export function seasonCardTotals(basket: Basket, language: Language): MembershipMiniBasketWire {
  const total = totalOf(basket);
  const monthly = monthlyOf(basket);
  const payments = total === monthly ? texts.payments : texts.laterPayments;
  return {
    TotalPriceWithDiscount: total,
    TotalTaxWithDiscount: Math.round(total * TAX_RATE * 100) / 100,
    TotalDiscount: 0,
    TotalDiscountPoints: 0,
    SubscriptionPaymentSummaryLabel: payments[language].replace(
      '{price}',
      priceText(monthly, language),
    ),
    SubscriptionHasBindingPeriod: true,
    SubscruptionBindingPeriodLabel: texts.binding[language],
    SubscriptionBindingPeriodPrice: priceText(total + monthly * (BINDING_MONTHS - 1), language),
  };
}

import { parkDay } from '@/core/time/parkDay';
import { normaliseProductId } from '@/features/park/products/productId';
import {
  date,
  flag,
  number,
  price,
  readList,
  recordOf,
  text,
  toText,
} from '@/server/records/readers';

import type {
  MembershipBasketDto,
  MembershipBasketReplyWire,
  MembershipBasketWire,
  MembershipMiniBasketWire,
  MembershipQuantityWire,
  SelectorOptionWire,
} from './membershipWire';

const readQuantityLine = recordOf<MembershipQuantityWire>()({
  productId: {
    name: 'ProductId',
    read: (value: unknown) => normaliseProductId(toText(value)),
  },
  quantity: number('Quantity', 0),
  productPriceExplanationMonthly: text('ProductPriceExplanationMonthly'),
  productPriceExplanationYearly: text('ProductPriceExplanationYearly'),
  hasFuturePriceChangeMonthly: flag('HasFuturePriceChangeMonthly'),
  hasFuturePriceChangeYearly: flag('HasFuturePriceChangeYearly'),
});

/** One kind of season card in the basket. Kinds that were not chosen have quantity 0. */
type MembershipQuantityLine = ReturnType<typeof readQuantityLine> & {
  /** The shop category from which the season cards were opened. */
  categoryId?: string;
};

const readBasket = recordOf<MembershipBasketWire>()({
  /** The id in the first reply about this basket. The app recognises the basket by it. */
  id: text('EncryptedId', ''),
  /** The id in the last reply: the server may send a new one each time. Requests contain it. */
  newestId: text('EncryptedId', ''),
  /** In kroner. */
  total: price('TotalPrice'),
  currency: text('TotalPriceCurrency'),
  paymentSummary: { name: 'PaymentSummary', read: (value: unknown) => value },
  /** 1 is monthly payment, any other value yearly. */
  subscriptionPeriodValue: number('SubscriptionPeriodSelectorValue'),
  /** The chosen start: a value of the option list `validFrom`. */
  subscriptionValidFromValue: number('SubscriptionValidFromSelectorValue'),
  /** Epoch milliseconds. */
  validFromDate: date('ValidFromDate'),
  /** Sent back as it came. */
  cardTypeValue: { name: 'CardTypeSelectorValue', read: (value: unknown) => value },
  /** "20260724", for the sales reports. */
  validFromDateFormated: text('SubscriptionStartDateAnalytics'),
});

/** The last season-card basket that the server sent. An empty object: there is no basket. */
export type MembershipBasketRecord = Partial<ReturnType<typeof readBasket>> & {
  quantities?: MembershipQuantityLine[];
};

export function assembleMembershipBasket(
  reply: MembershipBasketReplyWire | null | undefined,
  categoryId?: string,
): MembershipBasketRecord {
  const wire = reply?.Basket;
  if (!wire) return {};
  const { ProductQuantities } = wire;
  const readLine = (line: MembershipQuantityWire) => ({ ...readQuantityLine(line), categoryId });
  return {
    ...readBasket(wire),
    ...(ProductQuantities && { quantities: readList(ProductQuantities, readLine) }),
  };
}

/** Converts the basket to the format in which the server accepts changes. */
export const assembleMembershipBasketDto = (
  basket: MembershipBasketRecord | null | undefined,
): MembershipBasketDto =>
  basket
    ? {
        ProductQuantities: basket.quantities?.map(({ productId, quantity }) => ({
          ProductId: productId,
          Quantity: quantity,
        })),
        SubscriptionPeriodSelectorValue: basket.subscriptionPeriodValue,
        SubscriptionValidFromSelectorValue: basket.subscriptionValidFromValue,
        CardTypeSelectorValue: basket.cardTypeValue,
      }
    : {};

const readOption = recordOf<SelectorOptionWire>()({
  value: number('Value', 0),
  label: text('Title', ''),
});

type SelectorOption = ReturnType<typeof readOption>;

const assembleSelectorData = (options: (SelectorOptionWire | null)[] | null | undefined) =>
  readList(options, readOption);

/** The options that the server offers for a basket. */
export type MembershipOptions = {
  cardType?: SelectorOption[];
  period?: SelectorOption[];
  /** The days on which a card may start. */
  validFrom?: SelectorOption[];
  /** The day on which the server sent these options. */
  day?: string;
};

export const assembleMembershipOptions = (
  reply: MembershipBasketReplyWire | null | undefined,
): MembershipOptions =>
  reply
    ? {
        cardType: assembleSelectorData(reply.CardTypeSelectorOptions),
        period: assembleSelectorData(reply.SubscriptionPeriodSelectorOptions),
        validFrom: assembleSelectorData(reply.SubscriptionValidFromSelectorOptions),
        day: parkDay(Date.now()),
      }
    : {};

export const assembleMembershipMiniBasket = recordOf<MembershipMiniBasketWire>()({
  /** The price of one payment, for a month or a year. */
  totalPriceWithDiscount: price('TotalPriceWithDiscount'),
  totalTaxWithDiscount: price('TotalTaxWithDiscount'),
  totalDiscount: price('TotalDiscount'),
  totalDiscountPoints: price('TotalDiscountPoints'),
  subscriptionPaymentSummaryLabel: text('SubscriptionPaymentSummaryLabel'),
  subscriptionPaymentSummaryPrice: text('SubscriptionPaymentSummaryPrice'),
  subscriptionHasBindingPeriod: flag('SubscriptionHasBindingPeriod'),
  subscruptionBindingPeriodLabel: text('SubscruptionBindingPeriodLabel'),
  /** Contains the price of the whole binding period. */
  subscriptionBindingPeriodPrice: text('SubscriptionBindingPeriodPrice'),
});

/** The totals of the basket at checkout. */
export type MembershipMiniBasket = ReturnType<typeof assembleMembershipMiniBasket>;

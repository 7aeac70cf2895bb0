import { parseDate } from '@/core/time/dates';
import type { Assembled } from '@/features/shop/catalogue/assembled';
import { normaliseProductId } from '@/features/shop/products/productId';

import type {
  MembershipBasketDto,
  MembershipBasketReplyWire,
  MembershipMiniBasketWire,
  MembershipQuantityWire,
  SelectorOptionWire,
} from './membershipWire';

const toQuantityLine = (wire: MembershipQuantityWire, categoryId?: string) => ({
  productId: normaliseProductId(wire.ProductId),
  quantity: wire.Quantity,
  /** The shop category from which the season cards were opened. */
  categoryId,
  productPriceExplanationMonthly: wire.ProductPriceExplanationMonthly,
  productPriceExplanationYearly: wire.ProductPriceExplanationYearly,
  hasFuturePriceChangeMonthly: wire.HasFuturePriceChangeMonthly,
  hasFuturePriceChangeYearly: wire.HasFuturePriceChangeYearly,
});

/** One season card of the shop in the basket, also where none of it was chosen. */
type MembershipQuantityLine = Assembled<typeof toQuantityLine>;

/** The basket of season cards as the server last told it. An empty record is none. */
export type MembershipBasketRecord = {
  id?: string;
  quantities?: MembershipQuantityLine[];
  /** Kroner. */
  total?: number;
  currency?: string;
  paymentSummary?: unknown;
  /** 1 is monthly payment, any other value yearly. */
  subscriptionPeriodValue?: number;
  /** The chosen start: a value of the option list `validFrom`. */
  subscriptionValidFromValue?: number;
  /** Epoch milliseconds. */
  validFromDate?: number | null;
  cardTypeValue?: number;
  /** As the reports on sales want it. */
  validFromDateFormated?: string;
};

export function assembleMembershipBasket(
  reply: MembershipBasketReplyWire | null | undefined,
  categoryId?: string,
): MembershipBasketRecord {
  const wire = reply?.Basket;
  if (!wire) return {};
  return {
    id: wire.EncryptedId,
    quantities: wire.ProductQuantities?.map((line) => toQuantityLine(line, categoryId)),
    total: wire.TotalPrice,
    currency: wire.TotalPriceCurrency,
    paymentSummary: wire.PaymentSummary,
    subscriptionPeriodValue: wire.SubscriptionPeriodSelectorValue,
    subscriptionValidFromValue: wire.SubscriptionValidFromSelectorValue,
    validFromDate: parseDate(wire.ValidFromDate)?.getTime() ?? null,
    cardTypeValue: wire.CardTypeSelectorValue,
    validFromDateFormated: wire.SubscriptionStartDateAnalytics,
  };
}

/** The basket in the form in which the server takes changes; what it lacks is left out. */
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

type SelectorOption = { value: number; label: string };

const assembleSelectorData = (options: SelectorOptionWire[] | null | undefined): SelectorOption[] =>
  (options ?? []).map(({ Value, Title }) => ({ value: Value, label: Title }));

/** What can be chosen for a new basket. */
export type MembershipOptions = {
  cardType?: SelectorOption[];
  period?: SelectorOption[];
  /** The days on which a card may start. */
  validFrom?: SelectorOption[];
};

export const assembleMembershipOptions = (
  reply: MembershipBasketReplyWire | null | undefined,
): MembershipOptions =>
  reply
    ? {
        cardType: assembleSelectorData(reply.CardTypeSelectorOptions),
        period: assembleSelectorData(reply.SubscriptionPeriodSelectorOptions),
        validFrom: assembleSelectorData(reply.SubscriptionValidFromSelectorOptions),
      }
    : {};

export const assembleMembershipMiniBasket = (wire: MembershipMiniBasketWire) => ({
  /** One payment: a month's or a year's. */
  totalPriceWithDiscount: wire.TotalPriceWithDiscount,
  totalTaxWithDiscount: wire.TotalTaxWithDiscount,
  totalDiscount: wire.TotalDiscount,
  totalDiscountPoints: wire.TotalDiscountPoints,
  subscriptionPaymentSummaryLabel: wire.SubscriptionPaymentSummaryLabel,
  subscriptionPaymentSummaryPrice: wire.SubscriptionPaymentSummaryPrice,
  subscriptionHasBindingPeriod: wire.SubscriptionHasBindingPeriod,
  subscruptionBindingPeriodLabel: wire.SubscruptionBindingPeriodLabel,
  /** Holds the price of the whole binding period. */
  subscriptionBindingPeriodPrice: wire.SubscriptionBindingPeriodPrice,
});

/** What the basket costs at checkout. */
export type MembershipMiniBasket = Assembled<typeof assembleMembershipMiniBasket>;

import { parseDate } from '@/core/time/dates';
import { normaliseProductId } from '@/features/shop/products/productId';

import type { BasketAction, PurchaseType } from './basketItem';
import type { BasketReplyWire, DiscountOrderLineWire, OrderLineWire } from './basketWire';

/** One product in the basket, on one day where it is sold for days. */
export type OrderLine = {
  orderLineId: string;
  productId: string;
  quantity: number;
  /** Epoch milliseconds. */
  date: number | null;
  position?: number;
  /** "2026-07-24" */
  specificValue?: string;
  /** Where the visitor chose it; known only from the change whose answer this is. */
  categoryId?: string;
};

const toDiscountLine = (wire: DiscountOrderLineWire) => ({
  id: wire.Id,
  name: wire.Name,
  quantity: wire.Quantity,
  pricePerQuantity: wire.PricePerQuantity,
  productImage: wire.ProductImage,
});

/** What the park takes off the price. */
type DiscountOrderLine = ReturnType<typeof toDiscountLine>;

/** The ticket basket as the server last told it; all prices in kroner. An empty record is none. */
export type ShopBasket = {
  id?: string;
  orderLines?: OrderLine[];
  discountOrderLines?: DiscountOrderLine[];
  totalNoDiscount?: number;
  totalWithDiscount?: number;
  totalDiscount?: number;
  totalTax?: number;
  purchaseType?: PurchaseType;
};

function toOrderLine(wire: OrderLineWire, sent: readonly BasketAction[]): OrderLine {
  const productId = normaliseProductId(wire.ProductId);
  return {
    orderLineId: wire.EncryptedId,
    productId,
    quantity: wire.Quantity,
    date: parseDate(wire.Date)?.getTime() ?? null,
    position: wire.Position,
    specificValue: wire.SpecificValue,
    categoryId: sent.find(({ basketItem }) => basketItem.productId === productId)?.basketItem
      .conceptId,
  };
}

/** The basket of a reply, or null when it holds none. `sent`: the changes that it answers. */
export function assembleBasket(
  reply: BasketReplyWire | null | undefined,
  purchaseType?: PurchaseType,
  sent: readonly BasketAction[] = [],
): ShopBasket | null {
  const wire = reply?.Basket;
  if (!wire) return null;
  return {
    id: wire.EncryptedId,
    orderLines: (wire.OrderLines ?? []).map((line) => toOrderLine(line, sent)),
    discountOrderLines: (wire.DiscountOrderLines ?? []).map(toDiscountLine),
    totalNoDiscount: wire.TotalPrice,
    totalWithDiscount: wire.TotalPriceWithDiscount,
    totalDiscount: wire.TotalDiscount,
    totalTax: wire.TotalTax,
    ...(purchaseType && { purchaseType }),
  };
}

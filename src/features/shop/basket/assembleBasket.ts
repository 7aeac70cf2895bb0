import { normaliseProductId } from '@/features/park/products/productId';
import { date, number, price, readList, recordOf, text } from '@/server/records/readers';

import type { BasketAction, PurchaseType } from './basketItem';
import type {
  BasketReplyWire,
  BasketWire,
  DiscountOrderLineWire,
  OrderLineWire,
} from './basketWire';

const readLine = recordOf<OrderLineWire>()({
  orderLineId: text('EncryptedId', ''),
  productId: text('ProductId'),
  quantity: number('Quantity', 0),
  date: date('Date'),
  position: number('Position'),
  /** "2026-07-24" */
  specificValue: text('SpecificValue'),
});

/** One product in the basket. Tickets for different days are different lines. */
export type OrderLine = Omit<ReturnType<typeof readLine>, 'productId' | 'date'> & {
  productId: string;
  /** Epoch milliseconds. */
  date: number | null;
  /** The shop category in which it was chosen. Known only for the lines of the last change. */
  categoryId?: string;
};

const readDiscountLine = recordOf<DiscountOrderLineWire>()({
  id: text('Id', ''),
  name: text('Name'),
  quantity: number('Quantity', 0),
  pricePerQuantity: price('PricePerQuantity', 0),
  productImage: text('ProductImage'),
});

/** A discount on the whole basket. */
type DiscountOrderLine = ReturnType<typeof readDiscountLine>;

const readTotals = recordOf<BasketWire>()({
  id: text('EncryptedId', ''),
  /** The id in the last reply. Requests contain it. */
  newestId: text('EncryptedId', ''),
  totalNoDiscount: price('TotalPrice'),
  totalWithDiscount: price('TotalPriceWithDiscount'),
  totalDiscount: price('TotalDiscount'),
  totalTax: price('TotalTax'),
});

/** The last ticket basket that the server sent, in kroner. An empty object: there is no basket. */
export type ShopBasket = Partial<ReturnType<typeof readTotals>> & {
  orderLines?: OrderLine[];
  discountOrderLines?: DiscountOrderLine[];
  purchaseType?: PurchaseType;
};

/** The basket of a reply, or null. `sent` are the changes to which the server replied. */
export function assembleBasket(
  reply: BasketReplyWire | null | undefined,
  purchaseType?: PurchaseType,
  sent: readonly BasketAction[] = [],
): ShopBasket | null {
  const wire = reply?.Basket;
  if (!wire) return null;

  function toOrderLine(lineWire: OrderLineWire): OrderLine {
    const line = readLine(lineWire);
    const productId = normaliseProductId(line.productId);
    const change = sent.find(({ basketItem }) => basketItem.productId === productId);
    return {
      ...line,
      productId,
      date: line.date ?? null,
      categoryId: change?.basketItem.conceptId,
    };
  }

  return {
    ...readTotals(wire),
    orderLines: readList(wire.OrderLines, toOrderLine),
    discountOrderLines: readList(wire.DiscountOrderLines, readDiscountLine),
    ...(purchaseType && { purchaseType }),
  };
}

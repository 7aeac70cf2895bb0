import { readList, recordOf, text } from '@/server/records/readers';

import type { PlaceOrderStatusWire, PurchasedProductWire } from './orderWire';

const readProduct = recordOf<PurchasedProductWire>()({
  VisualId: text('VisualId', ''),
  PLU: text('PLU', ''),
  ProductType: text('ProductType', ''),
});

/** One bought item of the receipt. */
export type PurchasedProduct = ReturnType<typeof readProduct>;

export const assemblePurchasedProducts = (products: PlaceOrderStatusWire['PurchasedProducts']) =>
  readList(products, readProduct);

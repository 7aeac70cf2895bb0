import type { ShopProduct } from '../catalogue/assembleProducts';
import { findProductPrice, type ShopPrice } from '../products/shopPrices';

import type { ShopBasket } from './assembleBasket';
import { createBasketItem, type BasketAction, type BasketItem } from './basketItem';

type Catalogue = {
  products: readonly ShopProduct[];
  basePrices: readonly ShopPrice[];
  overriddenPrices: readonly ShopPrice[];
};

/** The lines of a basket whose products are among the given ones, ready to be changed. */
export const getBasketForDisplay = (
  { orderLines = [] }: ShopBasket,
  { products, basePrices, overriddenPrices }: Catalogue,
) =>
  orderLines.flatMap((line) => {
    const product = products.find(({ id }) => id === line.productId);
    if (!product) return [];
    const price = findProductPrice(line.productId, basePrices, overriddenPrices);
    return { basketItem: createBasketItem(line), title: product.title, price };
  });

export type DisplayedProduct = ReturnType<typeof getBasketForDisplay>[number];

/** The change that makes a basket hold an edited item; null when there is nothing to do. */
export function createBasketUpdateObject(
  basketItem: BasketItem | null | undefined,
  { orderLines = [] }: ShopBasket,
): BasketAction | null {
  if (!basketItem || basketItem.quantity < 0) return null;
  const isHeld = orderLines.some(({ productId }) => productId === basketItem.productId);
  if (basketItem.quantity === 0) return isHeld ? { type: 'remove', basketItem } : null;
  return { type: isHeld ? 'changequantity' : 'add', basketItem };
}

import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import { assembleInOrder } from '@/server/cache/assembleData';
import { price, readList, recordOf, text, toText } from '@/server/records/readers';

import type { ShopPriceWire } from './catalogueWire';
import { normaliseProductId } from './productId';

export const readPrice = recordOf<ShopPriceWire>()({
  id: text('Id', ''),
  productId: { name: 'ProductId', read: (value: unknown) => normaliseProductId(toText(value)) },
  /** The price that the shop shows and charges, in kroner. */
  priceWithDiscount: price('PriceWithDiscount'),
  discountValue: price('DiscountValue'),
  discountType: text('DiscountType'),
  discountTypeValue: price('DiscountTypeValue'),
});

/** The price of one product. */
export type ShopPrice = ReturnType<typeof readPrice>;

export const assembleShopPriceItems = assembleInOrder(readPrice);

/** The prices for this buyer, sent with the basket. They replace those of the catalogue. */
export const assembleBasketPrices = ({ ProductPrices }: Pick<BasketReplyWire, 'ProductPrices'>) =>
  readList(ProductPrices?.Prices, readPrice);

type Prices = readonly ShopPrice[] | null | undefined;

const priceIn = (prices: Prices, productId: string | undefined) =>
  prices?.find((price) => price.productId === productId)?.priceWithDiscount || null;

/** The price for this buyer, or that of the catalogue. A price of 0 counts as missing. */
export const findProductPrice = (
  productId: string | undefined,
  basePrices: Prices,
  discountPrices?: Prices,
) => priceIn(discountPrices, productId) ?? priceIn(basePrices, productId);

import type { Assembled } from '@/features/shop/catalogue/assembled';
import type { ShopPriceWire } from '@/features/shop/catalogue/catalogueWire';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import { normaliseProductId } from './productId';

const toPrice = (wire: ShopPriceWire) => ({
  id: wire.Id,
  productId: normaliseProductId(wire.ProductId),
  /** What the shop shows and charges, in kroner. */
  priceWithDiscount: wire.PriceWithDiscount,
  discountValue: wire.DiscountValue,
  discountType: wire.DiscountType,
  discountTypeValue: wire.DiscountTypeValue,
});

/** The price of one product. */
export type ShopPrice = Assembled<typeof toPrice>;

export const assembleShopPriceItems = (answer: ListWire<ShopPriceWire>) =>
  assembleData<ShopPriceWire, ShopPrice>(answer, [], (_, wire) => toPrice(wire));

/** The prices that come with a basket; they hold for this buyer and win over the catalogue's. */
export const assembleBasketPrices = (reply: {
  ProductPrices?: { Prices?: ShopPriceWire[] | null } | null;
}) => (reply.ProductPrices?.Prices ?? []).map(toPrice);

type Prices = readonly ShopPrice[] | null | undefined;

const priceIn = (prices: Prices, productId: string | undefined) =>
  prices?.find((price) => price.productId === productId)?.priceWithDiscount || null;

/** The buyer's own price, else the catalogue's; a price of 0 is none. */
export const findProductPrice = (
  productId: string | undefined,
  basePrices: Prices,
  discountPrices?: Prices,
) => priceIn(discountPrices, productId) ?? priceIn(basePrices, productId);

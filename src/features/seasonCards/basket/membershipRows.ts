import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { findProductPrice, type ShopPrice } from '@/features/park/products/shopPrices';

import type { MembershipBasketRecord } from './assembleMembershipBasket';

const MONTHLY = 1;

/** Whether the cards are paid monthly. */
export const monthlyMembershipBasket = (basket: MembershipBasketRecord | null | undefined) =>
  basket?.subscriptionPeriodValue === MONTHLY;

type Catalogue = {
  products: readonly MembershipProduct[];
  basePrices: readonly ShopPrice[];
  overriddenPrices: readonly ShopPrice[];
};

/** The chosen season cards with their prices, one row for each kind. */
export function getBasketProductRowsInfo(
  basket: MembershipBasketRecord | null | undefined,
  { products, basePrices, overriddenPrices }: Catalogue,
  dateString?: string,
) {
  const isMonthly = monthlyMembershipBasket(basket);
  return (basket?.quantities ?? []).flatMap(({ productId, quantity, categoryId }) => {
    const product = products.find(({ id }) => id === productId);
    if (!product || quantity <= 0) return [];
    const priceId = isMonthly ? product.monthlyProductId : product.yearlyProductId;
    const unitPrice = findProductPrice(priceId, basePrices, overriddenPrices) ?? 0;
    return {
      categoryId,
      currency: basket?.currency,
      productId: product.id,
      productPlu: product.plu,
      dateString,
      quantity,
      title: product.title,
      unitPrice,
      totalPrice: quantity * unitPrice,
    };
  });
}

export type MembershipBasketRow = ReturnType<typeof getBasketProductRowsInfo>[number];

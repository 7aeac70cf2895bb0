/*
 * Works out the price and the notes of a season card from two sources: the basket in the store
 * decides between monthly and yearly, and the product supplies the ids and texts for that period.
 * Both therefore change together when the basket's period changes.
 */
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { monthlyMembershipBasket } from '@/features/membership/basket/membershipRows';
import type { MembershipProduct } from '@/features/shop/catalogue/assembleProducts';
import { productsSelector } from '@/features/shop/products/productsSlice';
import { findProductPrice } from '@/features/shop/products/shopPrices';

/** What a season card costs for one payment of the basket's period. */
export const seasonCardPrice = (product: MembershipProduct | undefined) => (state: AppState) => {
  const isMonthly = monthlyMembershipBasket(membershipBasketSelectors.basket(state));
  // The two periods are separate products with their own price ids.
  const priceId = isMonthly ? product?.monthlyProductId : product?.yearlyProductId;
  const { basePrices, overriddenPrices } = productsSelector;
  // An unknown product or price also gives 0, so 0 does not prove that the card is free.
  return findProductPrice(priceId, basePrices(state), overriddenPrices(state)) ?? 0;
};

/** What has to be known beside the price, as HTML. */
export function useSeasonCardNotes(product: MembershipProduct | undefined) {
  const basket = useAppSelector(membershipBasketSelectors.basket);
  // The line is there even at quantity 0, so notes can show before the card is chosen.
  const line = basket.quantities?.find(({ productId }) => productId === product?.id);
  return monthlyMembershipBasket(basket)
    ? {
        explanation: line?.productPriceExplanationMonthly,
        comingChange: line?.hasFuturePriceChangeMonthly
          ? product?.futurePriceExplanationMonth
          : undefined,
      }
    : {
        explanation: line?.productPriceExplanationYearly,
        comingChange: line?.hasFuturePriceChangeYearly
          ? product?.futurePriceExplanationYear
          : undefined,
      };
}

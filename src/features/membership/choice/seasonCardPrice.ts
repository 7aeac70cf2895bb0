import { useAppSelector } from '../../core/app/hooks';
import type { AppState } from '../../core/app/rootReducer';
import type { MembershipProduct } from '../../shop/catalogue/assembleProducts';
import { productsSelector } from '../../shop/products/productsSlice';
import { findProductPrice } from '../../shop/products/shopPrices';
import { membershipBasketSelectors } from '../basket/membershipBasketSlice';
import { monthlyMembershipBasket } from '../basket/membershipRows';

/** What a season card costs for one payment of the basket's period. */
export const seasonCardPrice = (product: MembershipProduct | undefined) => (state: AppState) => {
  const isMonthly = monthlyMembershipBasket(membershipBasketSelectors.basket(state));
  const priceId = isMonthly ? product?.monthlyProductId : product?.yearlyProductId;
  const { basePrices, overriddenPrices } = productsSelector;
  return findProductPrice(priceId, basePrices(state), overriddenPrices(state)) ?? 0;
};

/** What has to be known beside the price, as HTML. */
export function useSeasonCardNotes(product: MembershipProduct | undefined) {
  const basket = useAppSelector(membershipBasketSelectors.basket);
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

import { useGetText } from '@/core/language/useGetText';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { displayPrice } from '@/features/park/products/displayPrice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { findProductPrice } from '@/features/park/products/shopPrices';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { monthlyMembershipBasket } from '@/features/seasonCards/basket/membershipRows';

import { useOpenBasket } from './useOpenBasket';

/** The price of a season card for one payment, monthly or yearly as chosen in the basket. */
export const seasonCardPrice = (product: MembershipProduct | undefined) => (state: AppState) => {
  const isMonthly = membershipBasketSelectors.isMonthlyPeriod(state);
  const priceId = isMonthly ? product?.monthlyProductId : product?.yearlyProductId;
  const { basePrices, overriddenPrices } = productsSelector;
  return findProductPrice(priceId, basePrices(state), overriddenPrices(state)) ?? 0;
};

/**
 * The same as text. Missing until there is a basket: only the basket says whether season cards are
 * paid monthly or yearly.
 */
export function useSeasonCardPrice(product: MembershipProduct) {
  const getText = useGetText();
  const price = useAppSelector(seasonCardPrice(product));
  return useOpenBasket() ? displayPrice(getText, price) : undefined;
}

/** The notes about the price of a season card, as HTML. */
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

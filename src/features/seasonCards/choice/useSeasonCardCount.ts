import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { modifyMembershipQuantityMiniBasketRequestWithDelay } from '@/features/seasonCards/basket/membershipShopActions';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';

/** The wanted quantity of a season card, its limit, and a function that changes it. */
export function useSeasonCardCount(product: MembershipProduct | undefined, categoryId?: string) {
  const dispatch = useAppDispatch();
  const count = useAppSelector(membershipBasketSelectors.wantedQuantity(product?.id));
  const hasTickets = !useAppSelector(basketSelectors.basketIsEmpty);
  const usualMost = useAppSelector(settingsSelector.getProductMaxBuyCountFallback);
  // A card whose own limit is 0 is not for sale.
  const most = product?.maxBuyCount ?? usualMost;

  const setCount = (wanted: number) => {
    if (!product) return;
    const quantity = Math.max(0, Math.min(wanted, most));
    dispatch(
      hasTickets
        ? appLinkRequest(
            shopScenes.getAppShopChangeMembershipBasketScene(product, quantity, categoryId),
          )
        : modifyMembershipQuantityMiniBasketRequestWithDelay(product, quantity, categoryId),
    );
  };
  return { count, most, setCount, hasTickets };
}

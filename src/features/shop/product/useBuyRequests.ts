import { setBigBasket } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import type { OrderLine } from '@/features/shop/basket/assembleBasket';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { createBasketItem, newBasketItem } from '@/features/shop/basket/basketItem';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import type { ShopProductBuyProps } from './ShopProductBuy';
import { findUpsellRule, isUpsellRuleActive } from './upsellRule';

const { REGULAR } = PURCHASE_FLOW_CONTEXT;

/** Sends quantity changes 1 s after the last tap. */
const DEBOUNCE_MS = 1000;

/** The functions behind a product's buttons. `min` is the quantity that the buy button adds. */
export function useBuyRequests(
  { productId, categoryId = '', selectedDate }: ShopProductBuyProps,
  min: number,
) {
  const dispatch = useAppDispatch();
  const rule = useAppSelector(findUpsellRule(productId));
  const noMembershipBasket = useAppSelector(membershipBasketSelectors.basketIsEmpty);

  const buy = () => {
    const basketItem = newBasketItem({
      productId,
      quantity: min,
      selectedDate: selectedDate ?? null,
      conceptId: categoryId,
    });
    if (rule && isUpsellRuleActive(rule)) {
      const offer = { id: rule.id, basketItem, noMembershipBasket };
      dispatch(appLinkRequest(shopScenes.getAppShopUpsellScene(offer)));
    } else if (noMembershipBasket) {
      dispatch(setPurchaseContext(REGULAR));
      dispatch(setBigBasket(true));
      dispatch(addToBasketActionQueueRequest({ type: 'add', basketItem }));
    } else {
      dispatch(appLinkRequest(shopScenes.getAppShopChangeBasketScene(basketItem, categoryId)));
    }
  };

  const changeLine = (line: OrderLine, quantity: number) => {
    const item = createBasketItem(line);
    dispatch(setPurchaseContext(REGULAR));
    dispatch(
      quantity > 0
        ? addToBasketActionQueueRequest(
            { type: 'changequantity', basketItem: { ...item, quantity } },
            DEBOUNCE_MS,
          )
        : addToBasketActionQueueRequest({ type: 'remove', basketItem: item }),
    );
  };
  return { buy, changeLine };
}

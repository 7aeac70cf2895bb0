import { settingsSelector } from '@/core/config/settingsSlice';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { parkDay } from '@/core/time/parkDay';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { OrderLine } from '@/features/shop/basket/assembleBasket';
import { createBasketItem } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { passUpgrades } from '@/features/shop/basket/passUpgrades';

import type { ShopProductBuyProps } from './ShopProductBuy';

/** The quantity of a line, including changes that the server has not confirmed. */
const wantedCount = (line: OrderLine | undefined) => (state: AppState) => {
  if (!line) return 0;
  const basketItem = createBasketItem(line);
  const open = basketSelectors.getOpenAction({ type: 'changequantity', basketItem })(state);
  if (open?.type === 'remove') return 0;
  return open?.basketItem.quantity ?? line.quantity;
};

/** The product's line in the basket, and the limits of its quantity. */
export function useProductLine({
  productId,
  selectedDate,
  orderLineId,
  isRidePhoto,
}: ShopProductBuyProps) {
  const product = useAppSelector(productsSelector.getProduct(productId));
  const most = useAppSelector(settingsSelector.getProductMaxBuyCountFallback);
  const day = selectedDate ? parkDay(selectedDate) : undefined;
  const line = useAppSelector((state) =>
    basketSelectors
      .orderLines(state)
      .findLast((one) =>
        orderLineId
          ? one.orderLineId === orderLineId
          : one.productId === productId && (!product?.specificDate || one.specificValue === day),
      ),
  );
  return {
    product,
    line,
    count: useAppSelector(wantedCount(line)),
    min: product?.minBuyCount || 1,
    max: isRidePhoto || passUpgrades().has(productId) ? 1 : product?.maxBuyCount || most,
  };
}

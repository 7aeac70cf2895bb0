import type { AppState } from '@/core/store/appState';
import { productsSelector } from '@/features/shop/products/productsSlice';

/** What one ride costs, in kroner; nothing when no ticket for it is sold. */
export const getRidePrice = (rideId: string) => (state: AppState) => {
  const ticket = productsSelector.getShopRide(rideId)(state);
  if (!ticket) return undefined;
  return productsSelector.getProductPrice(ticket.id)(state)?.priceWithDiscount || undefined;
};

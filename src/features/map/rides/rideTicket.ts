import type { AppState } from '@/core/store/appState';
import { productsSelector } from '@/features/park/products/productsSlice';

/** The price of one ride in kroner; undefined if no ticket for it is sold. */
export const getRidePrice = (rideId: string) => (state: AppState) => {
  const ticket = productsSelector.getShopRide(rideId)(state);
  if (!ticket) return undefined;
  return productsSelector.getProductPrice(ticket.id)(state)?.priceWithDiscount || undefined;
};

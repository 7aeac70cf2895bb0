import { useEffect } from 'react';

import { clean } from '@/engagement/tracking/commerceTexts';
import { firebaseLogBeginCheckout } from '@/engagement/tracking/shopEvents';
import { trackingServices } from '@/engagement/tracking/trackingServices';

type RideTicket = { id: string; title: string; plu?: string; price: number; quantity: number };

const BOOKING = 'Booking not required';

/** Reports the opened page to analytics. Returns a function that reports the purchase. */
export function useRideTicketReports({ id, title, plu, price, quantity }: RideTicket) {
  const products = `SingleRide;${clean(title)};${quantity}:${price}`;
  useEffect(() => {
    if (price) trackingServices.trackSingleRideProductView(products, BOOKING);
  }, [price, products]);
  useEffect(() => {
    if (!price) return;
    const item = {
      item_id: plu ?? id,
      item_name: title,
      item_category: 'Ride',
      item_category2: 'Regular' as const,
      price,
      quantity: 1,
    };
    firebaseLogBeginCheckout({ currency: 'DKK', value: price, items: [item] });
  }, [id, title, plu, price]);
  return () => trackingServices.trackSingleRideAddToCart(products, BOOKING);
}

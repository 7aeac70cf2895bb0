/** Asks what has become of a ticket, unless that is known well enough. */
export const getRideTicketRequest = (visualId: string) => ({
  type: 'GET_RIDE_TICKET_REQUEST' as const,
  visualId,
});

/** Uses up a ticket; the store holds the used ticket before `resolve` is called. */
export const rideTicketMarkUsageRequest = (
  resolve: () => void,
  reject: () => void,
  visualId: string,
) => ({ type: 'RIDE_TICKET_MARK_AS_USED' as const, resolve, reject, visualId });

/** Begins to buy tickets for a ride. `onLoggedOut`: the member has to log in again first. */
export const createRideTicketBasketForCheckout = (
  productId: string,
  quantity: number,
  onLoggedOut?: () => void,
) => ({ type: 'RIDE_TICKET_CREATE_BASKET' as const, productId, quantity, onLoggedOut });

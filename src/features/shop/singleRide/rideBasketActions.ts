/** Starts the purchase of tickets for a ride. Calls `onLoggedOut` if the login has expired. */
export const createRideTicketBasketForCheckout = (
  productId: string,
  quantity: number,
  onLoggedOut?: () => void,
) => ({ type: 'RIDE_TICKET_CREATE_BASKET' as const, productId, quantity, onLoggedOut });

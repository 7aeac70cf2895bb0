/** Loads the current state of a ticket, unless that was done in the last 15 s. */
export const getRideTicketRequest = (visualId: string) => ({
  type: 'GET_RIDE_TICKET_REQUEST' as const,
  visualId,
});

/** Marks a ticket as used. Calls `resolve` after the store is updated. */
export const rideTicketMarkUsageRequest = (
  resolve: () => void,
  reject: () => void,
  visualId: string,
) => ({ type: 'RIDE_TICKET_MARK_AS_USED' as const, resolve, reject, visualId });

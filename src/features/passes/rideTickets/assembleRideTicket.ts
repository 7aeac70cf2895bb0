import { date, id, recordOf, text } from '@/server/records/readers';

import type { RideTicketWire } from './rideTicketWire';

const readTicket = recordOf<RideTicketWire>()({
  name: text('Name', ''),
  productId: text('ProductId', ''),
  visualId: id('VisualId'),
  plu: text('Plu', ''),
  validDate: date('ValidDate'),
  status: text('Status', ''),
  initialUseDate: date('InitialUseDate'),
});

/** Reads the current state of a ride ticket. Times are epoch milliseconds. */
export const assembleRideTicket = (wire: RideTicketWire | null | undefined) => ({
  ...readTicket(wire),
  lastUpdated: Date.now(),
});

export type RideTicketDetails = ReturnType<typeof assembleRideTicket>;

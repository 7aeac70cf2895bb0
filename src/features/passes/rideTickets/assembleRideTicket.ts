import { parseDate } from '@/core/time/dates';

import type { RideTicketReplyWire } from './rideTicketWire';

/** What the park knows of a ride's ticket; all times in epoch milliseconds. */
export const assembleRideTicket = ({ Ticket }: RideTicketReplyWire) => ({
  name: Ticket.Name,
  productId: Ticket.ProductId,
  visualId: Ticket.VisualId,
  plu: Ticket.Plu,
  validDate: parseDate(Ticket.ValidDate)?.getTime(),
  status: Ticket.Status,
  lastUpdated: Date.now(),
  initialUseDate: parseDate(Ticket.InitialUseDate)?.getTime(),
});

export type RideTicketDetails = ReturnType<typeof assembleRideTicket>;

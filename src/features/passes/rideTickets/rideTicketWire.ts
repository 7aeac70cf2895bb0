import type { Sent } from '@/server/records/sent';

/** The current state of a ticket for one ride. The times are server dates. */
export type RideTicketWire = Sent<{
  Name: string;
  ProductId: string;
  VisualId: string;
  Plu: string;
  ValidDate: string;
  Status: string;
  InitialUseDate: string;
}>;

export type RideTicketReplyWire = Sent<{ Ticket: RideTicketWire }>;

import { put } from 'typed-redux-saga';

import type { ServerRecord } from '@/server/requests/serverRecord';
import { askController } from '@/server/requests/serverRequests';

import { assembleRideTicket } from './assembleRideTicket';
import { setRideTicketDetails } from './rideTicketsSlice';
import type { RideTicketReplyWire } from './rideTicketWire';

/** The current state of a ticket, which is stored under the requested ticket number. */
export const rideTicketRecord = (visualId: string): ServerRecord<RideTicketReplyWire> => ({
  name: `rideTicket ${visualId}`,
  ask: (options) =>
    askController<RideTicketReplyWire>(
      '/mitvelora/MitVuruzaZivTickets/GetTicketDetails',
      { VisualId: visualId },
      { ...options, silentErrors: true },
    ),
  *keep({ Ticket }) {
    if (!Ticket) return false;
    yield* put(setRideTicketDetails({ visualId, details: assembleRideTicket(Ticket) }));
    return true;
  },
});

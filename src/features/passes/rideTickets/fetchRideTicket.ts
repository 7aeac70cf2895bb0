import { put } from 'typed-redux-saga';

import { handleControllerRequest } from '@/server/requests/serverRequests';

import { assembleRideTicket } from './assembleRideTicket';
import { setRideTicketDetails } from './rideTicketsSlice';
import type { RideTicketReplyWire } from './rideTicketWire';

/** Keeps what the park says of a ticket, under the number by which it was asked for. */
export function* keepRideTicket(visualId: string, reply: RideTicketReplyWire) {
  yield* put(setRideTicketDetails({ visualId, details: assembleRideTicket(reply.Ticket) }));
}

/**
 * Asks the park what has become of a ticket. The ticket itself is on the screen already: only a
 * reason that the park gives is worth an alert, a lost connection is not.
 */
export function* fetchRideTicket(visualId: string) {
  yield* handleControllerRequest<RideTicketReplyWire>(
    '/mitvelora/MitVuruzaZivTickets/GetTicketDetails',
    'post',
    { VisualId: visualId },
    { success: (reply) => keepRideTicket(visualId, reply), failure: () => true },
  );
}

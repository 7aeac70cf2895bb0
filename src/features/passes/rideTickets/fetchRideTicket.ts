import { call, put } from 'typed-redux-saga';

import { askController, explainFailure } from '@/server/requests/serverRequests';

import { assembleRideTicket } from './assembleRideTicket';
import { setRideTicketDetails } from './rideTicketsSlice';
import type { RideTicketReplyWire } from './rideTicketWire';

/** Stores the state of a ticket under the requested ticket number. */
export function* keepRideTicket(visualId: string, reply: RideTicketReplyWire) {
  yield* put(setRideTicketDetails({ visualId, details: assembleRideTicket(reply.Ticket) }));
}

/**
 * Loads the current state of a ticket. The ticket is already on the screen, so a lost connection
 * shows no alert.
 */
export function* fetchRideTicket(visualId: string) {
  const answer = yield* askController<RideTicketReplyWire>(
    '/mitvelora/MitVuruzaZivTickets/GetTicketDetails',
    { VisualId: visualId },
    { silentErrors: true },
  );
  if (answer.ok) yield* call(keepRideTicket, visualId, answer.data);
  else if (answer.why === 'refused') yield* call(explainFailure, answer);
}

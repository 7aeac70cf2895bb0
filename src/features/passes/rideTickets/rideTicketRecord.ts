import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { accountRecord } from '@/features/member/profile/accountRecord';
import { applyProfile } from '@/features/member/profile/applyProfile';
import { TicketStatusEnum } from '@/features/member/profile/profileTypes';
import { noteChange } from '@/server/requests/answerOrder';
import type { ServerRecord } from '@/server/requests/serverRecord';
import { askController } from '@/server/requests/serverRequests';

import { assembleRideTicket, type RideTicketDetails } from './assembleRideTicket';
import { setRideTicketDetails } from './rideTicketsSlice';
import type { RideTicketReplyWire } from './rideTicketWire';

/** Only the account is stored on the phone, so it must show the use after a restart. */
function* noteUse(visualId: string, { status, initialUseDate }: RideTicketDetails) {
  const profile = yield* appSelect(mitVeloraSelector.profile);
  const ticket = profile?.tickets.find((one) => one.visualId === visualId);
  if (!profile || !ticket || status !== TicketStatusEnum.FullyOrPartiallyUsed) return;
  if (ticket.ticketStatus === status && ticket.initialUseDate === initialUseDate) return;
  noteChange(accountRecord.name);
  const used = { ...ticket, ticketStatus: status, initialUseDate };
  const tickets = profile.tickets.map((one) => (one === ticket ? used : one));
  yield* call(applyProfile, { ...profile, tickets });
}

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
    const details = assembleRideTicket({ ...Ticket, VisualId: visualId });
    yield* put(setRideTicketDetails({ visualId, details }));
    yield* call(noteUse, visualId, details);
    return true;
  },
});

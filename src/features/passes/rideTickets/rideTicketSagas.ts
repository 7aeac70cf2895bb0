import { call, spawn } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { TicketStatusEnum } from '@/features/member/profile/profileTypes';
import { changeOnServer } from '@/server/requests/changeOnServer';

import { fetchRideTicket } from './fetchRideTicket';
import type { rideTicketMarkUsageRequest } from './rideTicketActions';
import { rideTicketRecord } from './rideTicketRecord';
import { rideTicketSelector } from './rideTicketsSlice';
import type { RideTicketReplyWire } from './rideTicketWire';

function* markUsage({ visualId, resolve, reject }: ReturnType<typeof rideTicketMarkUsageRequest>) {
  const record = rideTicketRecord(visualId);
  const answer = yield* changeOnServer<RideTicketReplyWire, RideTicketReplyWire>(
    '/appshop/appshoprideticket/MarkRideticketUsed',
    { visualId },
    {
      record,
      isDone: (state) => rideTicketSelector.isRideTicketUsed(state, visualId),
      *keep(reply) {
        // Shows at once that the ticket is used. The time of its use is loaded.
        const used = { VisualId: visualId, Status: TicketStatusEnum.FullyOrPartiallyUsed };
        yield* call(record.keep, { Ticket: reply?.Ticket ?? used });
        return Boolean(reply?.Ticket);
      },
    },
  );
  if (answer.ok) return yield* call(resolve);
  yield* call(reject);
  // The ticket may have been used on another phone. Check in the background.
  if (answer.why === 'refused') yield* spawn(fetchRideTicket, visualId);
}

export const rideTicketSagas: SagaGroup = () => [
  takeEvery(
    'RIDE_TICKET_MARK_AS_USED',
    showSpinnerAndErrors(markUsage, 'Ride ticket mark usage failed'),
  ),
];

import { call, delay } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { appSelect } from '@/core/store/select';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { coverBriefly } from '@/features/passes/tickets/coverBriefly';

import { fetchRideTicket } from './fetchRideTicket';
import type { getRideTicketRequest } from './rideTicketActions';
import { rideTicketSelector } from './rideTicketsSlice';

/** Who swipes through many tickets asks for the one where they stop, or soon after. */
const PAUSE = 400;

function* getRideTicket({ visualId }: ReturnType<typeof getRideTicketRequest>) {
  yield* delay(PAUSE);
  const known = yield* appSelect((state) => rideTicketSelector.getRideTicket(state, visualId));
  if (known && !isTimeSinceTypeQuantity(known.lastUpdated, 'second', 15)) return;
  const errand = () => fetchRideTicket(visualId);
  if (known) yield* call(errand);
  else yield* call(coverBriefly, `RideTicketDetails-${visualId}`, errand);
}

export const rideTicketFlowSagas: SagaGroup = () => [
  takeEvery('GET_RIDE_TICKET_REQUEST', getRideTicket),
];

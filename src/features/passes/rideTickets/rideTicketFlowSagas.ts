import { call, delay } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { appSelect } from '@/core/store/select';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';

import { fetchRideTicket } from './fetchRideTicket';
import type { getRideTicketRequest } from './rideTicketActions';
import { rideTicketSelector } from './rideTicketsSlice';

/** Delay before a request, so that swiping quickly through tickets sends fewer requests. */
const REQUEST_DELAY_MS = 400;

function* getRideTicket({ visualId }: ReturnType<typeof getRideTicketRequest>) {
  yield* delay(REQUEST_DELAY_MS);
  const known = yield* appSelect((state) => rideTicketSelector.getRideTicket(state, visualId));
  if (known && !isTimeSinceTypeQuantity(known.lastUpdated, 'second', 15)) return;
  const load = () => fetchRideTicket(visualId);
  if (known) yield* call(load);
  else yield* call(showSpinnerBriefly, `RideTicketDetails-${visualId}`, load);
}

export const rideTicketFlowSagas: SagaGroup = () => [
  takeEvery('GET_RIDE_TICKET_REQUEST', getRideTicket),
];

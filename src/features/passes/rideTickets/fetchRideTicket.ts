import { call } from 'typed-redux-saga';

import { loadProfile } from '@/features/member/profile/updateProfileFromServer';
import { loadRecord } from '@/server/requests/serverRecord';
import { explainFailure } from '@/server/requests/serverRequests';

import { rideTicketRecord } from './rideTicketRecord';

/**
 * Loads the current state of a ticket. The ticket is already on the screen, so a lost connection
 * shows no alert.
 */
export function* fetchRideTicket(visualId: string) {
  const answer = yield* call(loadRecord, rideTicketRecord(visualId));
  if (answer.ok || answer.why !== 'refused') return;
  yield* call(explainFailure, answer);
  // The ticket may have left the account. Then its page must not offer to use it.
  yield* call(loadProfile);
}

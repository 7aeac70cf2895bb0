import { call, put } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { setProfile } from '@/features/account/mitVeloraSlice';
import { accountController } from '@/features/account/profile/accountController';
import { applyProfile } from '@/features/account/profile/applyProfile';
import { askController } from '@/server/requests/serverRequests';

import type { updateInterestRequest } from './interestActions';

/** Shows the change at once, but stores it on the phone only after the server has accepted it. */
function* updateInterest({ id, selected }: ReturnType<typeof updateInterestRequest>) {
  const profile = persistentStorage.profile.get();
  if (!profile) return;
  const others = profile.interests.filter(({ type }) => type !== id);
  const changed = { ...profile, interests: selected ? [...others, { type: id }] : others };
  yield* put(setProfile(changed));
  const answer = yield* askController(
    `${accountController}/ChangeInterest`,
    { id, isSelected: selected },
    { mayBeEmpty: true },
  );
  if (answer.ok) yield* call(applyProfile, changed);
  else if (answer.why !== 'late') yield* put(setProfile(profile));
}

export const interestSagas: SagaGroup = () => [
  takeEvery(
    'UPDATE_INTEREST_REQUEST',
    showSpinnerAndErrors(updateInterest, 'Failed updating interest'),
  ),
];

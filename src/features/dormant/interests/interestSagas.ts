/*
 * Sends one interest change to the server and brings the store and the saved profile in line with
 * the outcome. The saved profile is both the starting point and what a refused change falls back
 * to, and `withInterest` builds the early version as well as the stored one.
 */
import { call, put } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';
import { accountController } from '@/features/member/profile/accountController';
import { applyProfile } from '@/features/member/profile/applyProfile';
import type { Profile } from '@/features/member/profile/assembleProfile';
import { changeAccount } from '@/features/member/profile/changeAccount';

import type { updateInterestRequest } from './interestActions';

type Change = ReturnType<typeof updateInterestRequest>;

function withInterest(profile: Profile, { id, selected }: Change): Profile {
  // Removing the id first prevents duplicates: with 2 and 4 present, selecting 4 gives 2 and 4,
  // and deselecting it gives 2.
  const others = profile.interests.filter(({ type }) => type !== id);
  return { ...profile, interests: selected ? [...others, { type: id }] : others };
}

/** Shows the change at once, but stores it on the phone only after the server has accepted it. */
function* updateInterest(change: Change) {
  const { id, selected } = change;
  const profile = persistentStorage.profile.get();
  if (!profile) return;
  yield* put(setProfile(withInterest(profile, change)));
  const answer = yield* changeAccount(
    `${accountController}/ChangeInterest`,
    { id, isSelected: selected },
    // The change is on the screen before the request, so only the state after it counts.
    (state, before) =>
      state !== before &&
      Boolean(mitVeloraSelector.interests(state)?.some(({ type }) => type === id)) === selected,
    {
      *keep() {
        // Read again, because another change may have been saved during the request and would be
        // lost if the older `profile` were used.
        const current = persistentStorage.profile.get() ?? profile;
        yield* call(applyProfile, withInterest(current, change));
        return true;
      },
    },
  );
  // Replaces the early version with the saved profile. After a `late` answer the change stays on
  // the screen.
  if (!answer.ok && answer.why !== 'late') yield* put(setProfile(persistentStorage.profile.get()));
}

export const interestSagas: SagaGroup = () => [
  takeEvery(
    'UPDATE_INTEREST_REQUEST',
    showSpinnerAndErrors(updateInterest, 'Failed updating interest'),
  ),
];

import { put } from 'typed-redux-saga';

import { forgetMember } from '@/core/member/forgetMember';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { accountController } from '@/features/member/profile/accountController';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { askController } from '@/server/requests/serverRequests';

import type { deleteProfileRequest } from './deletionActions';

function* deleteProfile() {
  const answer = yield* askController(`${accountController}/DeleteProfileRequest`, null, {
    mayBeEmpty: true,
    unclearText: 'DeletionUnclear',
  });
  if (!answer.ok) return;
  yield* put(appLinkRequest(mitVeloraScenes.getDeleteProfileStatusScene()));
  yield* forgetMember('loggedOut');
}

export const deletionSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof deleteProfileRequest>>(
    'DELETE_PROFILE_REQUEST',
    showSpinnerAndErrors(deleteProfile, 'Failed deleting profile'),
  ),
];

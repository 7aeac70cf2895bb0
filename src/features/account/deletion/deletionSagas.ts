import { put } from 'typed-redux-saga';

import { forgetMember } from '@/core/member/forgetMember';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { accountController } from '@/features/account/profile/accountController';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import type { deleteProfileRequest } from './deletionActions';

function* deleteProfile() {
  yield* handleControllerRequest(`${accountController}/DeleteProfileRequest`, 'post', null, {
    *success() {
      yield* put(appLinkRequest(mitVeloraScenes.getDeleteProfileStatusScene()));
      // The phone's back button must not lead to questions about an account that is gone.
      navigationService.removeFromFlow(['DELETE_PROFILE_SCENE', 'CONFIRM_DELETE_PROFILE_SCENE']);
      yield* forgetMember('loggedOut');
    },
  });
}

export const deletionSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof deleteProfileRequest>>(
    'DELETE_PROFILE_REQUEST',
    showSpinner(catchErrorAndAlert(deleteProfile, 'Failed deleting profile')),
  ),
];

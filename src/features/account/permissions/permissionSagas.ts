import { call, put } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { accountController } from '@/features/account/profile/accountController';
import { applyProfile } from '@/features/account/profile/applyProfile';
import { assembleProfile } from '@/features/account/profile/assembleProfile';
import { PermissionType } from '@/features/account/profile/profileTypes';
import type { ProfileReplyWire } from '@/features/account/profile/profileWire';
import { resetZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { askController } from '@/server/requests/serverRequests';

import type {
  changeProfilePermissionRequest,
  removeAllProfilePermissionsRequest,
} from './permissionActions';

function* changePermission(request: ReturnType<typeof changeProfilePermissionRequest>) {
  const { permissionType, id, value, onEnd } = request;
  const data = { PermissionType: permissionType, Id: id, Value: value };
  try {
    const answer = yield* askController<ProfileReplyWire>(
      `${accountController}/ChangePermission`,
      data,
    );
    if (!answer.ok) return;
    yield* call(applyProfile, assembleProfile(answer.data.Profile));
    trackingServices.trackPermissionChange(String(permissionType));
    const subscribes = value && permissionType === PermissionType.VeloraAll;
    if (subscribes) trackingServices.trackNewsletterSubscribe();
  } finally {
    onEnd?.();
  }
}

function* removeAllPermissions() {
  const answer = yield* askController<ProfileReplyWire>(
    `${accountController}/RemoveAllPermissions`,
  );
  if (!answer.ok) return;
  yield* call(applyProfile, assembleProfile(answer.data.Profile));
  // Membership of the loyalty programme requires the consent.
  yield* put(resetZulDataRequest());
  trackingServices.trackPermissionChange('all');
}

export const permissionSagas: SagaGroup = () => [
  takeEvery(
    'CHANGE_PROFILE_PERMISSION_REQUEST',
    showSpinnerAndErrors(changePermission, 'Failed changing profile permission'),
  ),
  takeEvery<ReturnType<typeof removeAllProfilePermissionsRequest>>(
    'REMOVE_ALL_PROFILE_PERMISSIONS_REQUEST',
    showSpinnerAndErrors(removeAllPermissions, 'Failed removing profile permissions'),
  ),
];

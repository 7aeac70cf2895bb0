import { put } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { accountController } from '@/features/member/profile/accountController';
import { changeAccount } from '@/features/member/profile/changeAccount';
import { PermissionType } from '@/features/member/profile/profileTypes';
import { resetZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import type { Parameters } from '@/server/requests/serverApi';

import type {
  changeProfilePermissionRequest,
  removeAllProfilePermissionsRequest,
} from './permissionActions';

const heldPermissions = (state: AppState) =>
  mitVeloraSelector.profile(state)?.permissions.map(({ type }) => type) ?? [];

/** Sends a change of the member's consents. The account shows whether it was made. */
const change = (name: string, data: Parameters | null, isDone: (held: number[]) => boolean) =>
  changeAccount(`${accountController}/${name}`, data, (state) => isDone(heldPermissions(state)));

function* changePermission(request: ReturnType<typeof changeProfilePermissionRequest>) {
  const { permissionType, id, value, onEnd } = request;
  const data = { PermissionType: permissionType, Id: id, Value: value };
  try {
    const { ok } = yield* change(
      'ChangePermission',
      data,
      (held) => held.includes(permissionType) === value,
    );
    if (!ok) return;
    trackingServices.trackPermissionChange(String(permissionType));
    const subscribes = value && permissionType === PermissionType.VeloraAll;
    if (subscribes) trackingServices.trackNewsletterSubscribe();
  } finally {
    onEnd?.();
  }
}

function* removeAllPermissions() {
  const { ok } = yield* change('RemoveAllPermissions', null, (held) => held.length === 0);
  if (!ok) return;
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

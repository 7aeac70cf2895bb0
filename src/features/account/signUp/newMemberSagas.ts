import { call, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { navigateForwardRequest } from '@/features/account/flow/flowActions';
import { loginController } from '@/features/account/login/loginController';
import { setMustChoosePass } from '@/features/account/mitVeloraSlice';
import { accountController } from '@/features/account/profile/accountController';
import type { ProfileReplyWire } from '@/features/account/profile/profileWire';
import { updateProfile } from '@/features/account/profile/updateProfile';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import type {
  chooseEmailPermissionRequest,
  choosePrimaryContactRequest,
  choosePrimaryPassRequest,
} from './signUpActions';

function* goOn() {
  yield* put(navigateForwardRequest());
}

function* chooseEmailPermission({ didAccept }: ReturnType<typeof chooseEmailPermissionRequest>) {
  if (!didAccept) return yield* goOn();
  yield* handleControllerRequest(
    `${loginController}/UpdateEmailPermission`,
    'post',
    { EmailPermission: true },
    { tempLogin: true, success: goOn },
  );
}

type ContactReplyWire = ProfileReplyWire & { HasMultiplePasses: boolean };

function* choosePrimaryContact({ contactId }: ReturnType<typeof choosePrimaryContactRequest>) {
  const isNone = parseInt(contactId, 10) === -1;
  yield* handleControllerRequest<ContactReplyWire>(
    `${accountController}/${isNone ? 'SetEmptyContactAsPrimary' : 'SetPrimaryContact'}`,
    'post',
    isNone ? null : { ContactId: contactId },
    {
      *success({ Profile, HasMultiplePasses }) {
        yield* call(updateProfile, Profile);
        yield* put(setMustChoosePass(HasMultiplePasses));
        yield* goOn();
      },
    },
  );
}

function* choosePrimaryPass({ visualId }: ReturnType<typeof choosePrimaryPassRequest>) {
  yield* handleControllerRequest<ProfileReplyWire>(
    `${accountController}/SetPrimaryPass`,
    'post',
    { VisualId: visualId },
    {
      *success({ Profile }) {
        yield* call(updateProfile, Profile);
        yield* goOn();
      },
    },
  );
}

/** Steps that the park can ask of a new member; no screen of today leads to them. */
export const newMemberSagas: SagaGroup = () => [
  takeLatest(
    'CHOOSE_EMAIL_PERMISSION_REQUEST',
    showSpinner(catchErrorAndAlert(chooseEmailPermission, 'Failed to choose email permission')),
  ),
  takeLatest(
    'CHOOSE_PRIMARY_CONTACT_REQUEST',
    showSpinner(catchErrorAndAlert(choosePrimaryContact, 'Failed to choose primary contact')),
  ),
  takeLatest(
    'CHOOSE_PRIMART_PASS_REQUEST',
    showSpinner(catchErrorAndAlert(choosePrimaryPass, 'Failed to choose primary pass')),
  ),
];

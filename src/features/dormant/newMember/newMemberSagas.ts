/*
 * Handles three choices of a new member: message permission, contact and card. Each worker sends
 * its choice to the server and moves the flow forward only when the answer is ok, so a failed
 * request leaves the member on the same step. The contact and card workers also pass a check that
 * looks for the choice in the store's state.
 */
import { put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { navigateForwardRequest } from '@/features/account/flow/flowActions';
import { loginController } from '@/features/account/login/loginController';
import { mitVeloraSelector, setMustChoosePass } from '@/features/member/mitVeloraSlice';
import { accountController } from '@/features/member/profile/accountController';
import { changeAccount } from '@/features/member/profile/changeAccount';
import type { ProfileReplyWire } from '@/features/member/profile/profileWire';
import { askController } from '@/server/requests/serverRequests';

import type {
  chooseEmailPermissionRequest,
  choosePrimaryContactRequest,
  choosePrimaryPassRequest,
} from './newMemberActions';

function* showNextStep() {
  yield* put(navigateForwardRequest());
}

function* chooseEmailPermission({ didAccept }: ReturnType<typeof chooseEmailPermissionRequest>) {
  // Declining sends nothing to the server and goes straight to the next step.
  if (!didAccept) return yield* showNextStep();
  const answer = yield* askController(
    `${loginController}/UpdateEmailPermission`,
    { EmailPermission: true },
    { tempLogin: true, mayBeEmpty: true, unclearText: 'ChangeUnclear' },
  );
  if (answer.ok) yield* showNextStep();
}

type ContactReplyWire = ProfileReplyWire & { HasMultiplePasses: boolean };

function* choosePrimaryContact({ contactId }: ReturnType<typeof choosePrimaryContactRequest>) {
  // "-1" calls `SetEmptyContactAsPrimary` without a body, while "417" calls `SetPrimaryContact`
  // with that id.
  const isNone = parseInt(contactId, 10) === -1;
  // Read before the request, so the check below compares with the contacts that were known when
  // the member chose.
  const known = yield* appSelect(mitVeloraSelector.contacts);
  const answer = yield* changeAccount<ContactReplyWire>(
    `${accountController}/${isNone ? 'SetEmptyContactAsPrimary' : 'SetPrimaryContact'}`,
    isNone ? null : { ContactId: contactId },
    (state) => {
      const id = mitVeloraSelector.profile(state)?.primaryContactId;
      // For "none", the choice has taken effect when the primary id belongs to no known contact; a
      // missing or empty contact list also counts. Otherwise the primary id must equal the chosen
      // one.
      return isNone ? !known?.some((contact) => contact.id === id) : id === contactId;
    },
  );
  if (!answer.ok) return;
  // Set before moving on, so the flag is in the store when the next step is requested. An ok
  // answer without data counts as not having several cards.
  yield* put(setMustChoosePass(answer.data?.HasMultiplePasses ?? false));
  yield* showNextStep();
}

function* choosePrimaryPass({ visualId }: ReturnType<typeof choosePrimaryPassRequest>) {
  // The check passes once the chosen card is marked as primary; a card that is not in the list
  // counts as not changed.
  const answer = yield* changeAccount(
    `${accountController}/SetPrimaryPass`,
    { VisualId: visualId },
    (state) =>
      Boolean(
        mitVeloraSelector.passes(state)?.find((pass) => pass.visualId === visualId)?.isPrimary,
      ),
  );
  if (answer.ok) yield* showNextStep();
}

export const newMemberSagas: SagaGroup = () => [
  takeLatest(
    'CHOOSE_EMAIL_PERMISSION_REQUEST',
    showSpinnerAndErrors(chooseEmailPermission, 'Failed to choose email permission'),
  ),
  takeLatest(
    'CHOOSE_PRIMARY_CONTACT_REQUEST',
    showSpinnerAndErrors(choosePrimaryContact, 'Failed to choose primary contact'),
  ),
  takeLatest(
    'CHOOSE_PRIMART_PASS_REQUEST',
    showSpinnerAndErrors(choosePrimaryPass, 'Failed to choose primary pass'),
  ),
];

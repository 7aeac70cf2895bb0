import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { accountController } from '@/features/account/profile/accountController';
import { applyProfile } from '@/features/account/profile/applyProfile';
import { changeAccount } from '@/features/account/profile/changeAccount';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import { explainFailure, type RequestFailure } from '@/server/requests/serverRequests';

import type { EditRequest, editProfilePasswordRequest } from './editProfileActions';

function* leaveEditor() {
  yield* put(popRequest());
}

function* showAccount() {
  navigationService.popToTab();
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
}

function* stayInEditor() {}

/** What the forms can change: a contact of the account or, without an id, the member. */
function getDetails(state: AppState, contactId?: string) {
  const profile = mitVeloraSelector.profile(state);
  return contactId
    ? profile?.contacts.find(({ id }) => id === contactId)
    : [profile?.primaryContact, profile?.permissions];
}

/** Sends the edited details and replaces the profile with the one in the answer. */
const editDetails = (afterSaving: () => Generator) =>
  function* ({ values, isEditContact, contactId }: EditRequest) {
    const inputModel = yield* appSelect(inputSelector.inputModel);
    const contactFields = isEditContact ? { ContactId: contactId } : {};
    const form = convertToServerForm(values, inputModel, {}, contactFields);
    const path = isEditContact ? 'EditContactDetails' : 'EditProfileDetails';
    const contact = isEditContact ? contactId : undefined;
    const isDone = (state: AppState, before: AppState) =>
      !isEqual(getDetails(state, contact), getDetails(before, contact));
    const answer = yield* changeAccount(`${accountController}/${path}`, form, isDone);
    if (!answer.ok) return;
    yield* call(afterSaving);
    if (!isEditContact) trackingServices.trackProfileChange(Object.keys(form.Form).join(','));
  };

/** The account shows only whether there is a password. */
function* keepPassword(): SagaGenerator<boolean> {
  const profile = persistentStorage.profile.get();
  if (profile) yield* call(applyProfile, { ...profile, hasPassword: true });
  return true;
}

function* explainPassword(failure: RequestFailure) {
  if (failure.why === 'unclear')
    void showAlert({ title: 'ChangeUnclearTitle', text: 'NewPasswordUnclear' });
  else yield* call(explainFailure, failure);
}

function* editPassword({ values }: ReturnType<typeof editProfilePasswordRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const form = convertToServerForm(values, inputModel, { Password: 'ExistingPassword' });
  const path = `${accountController}/ChangePassword`;
  const { ok } = yield* changeAccount(path, form, mitVeloraSelector.hasPassword, {
    keep: keepPassword,
    explain: explainPassword,
  });
  if (!ok) return;
  yield* call(leaveEditor);
  trackingServices.trackProfileChange('Password');
}

const watchEdit = (type: EditRequest['type'], afterSaving: () => Generator, label: string) =>
  takeEvery(type, showSpinnerAndErrors(editDetails(afterSaving), label));

export const profileSagas: SagaGroup = () => [
  watchEdit('EDIT_PROFILE_NAME_REQUEST', leaveEditor, 'Failed editing profile name'),
  watchEdit('EDIT_PROFILE_PHONE_REQUEST', leaveEditor, 'Failed editing profile phone'),
  watchEdit('EDIT_PROFILE_BIRTHDAY_REQUEST', leaveEditor, 'Failed editing profile birthday'),
  watchEdit('EDIT_PROFILE_ADDRESS_REQUEST', leaveEditor, 'Failed editing profile address'),
  watchEdit('EDIT_PROFILE_PERMISSION_REQUEST', stayInEditor, 'Failed editing profile permission'),
  watchEdit('UPDATE_PROFILE_BULK', showAccount, 'Failed completing the new profile'),
  takeEvery(
    'EDIT_PROFILE_PASSWORD_REQUEST',
    showSpinnerAndErrors(editPassword, 'Failed editing profile password'),
  ),
];

import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { accountController } from '@/features/account/profile/accountController';
import { applyChange } from '@/features/account/profile/applyChange';
import { applyProfile } from '@/features/account/profile/applyProfile';
import { isDoneAnyway } from '@/features/account/profile/isDoneAnyway';
import type { ProfileReplyWire } from '@/features/account/profile/profileWire';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import { askForm, explainFailure } from '@/server/requests/serverRequests';

import type { EditRequest, editProfilePasswordRequest } from './editProfileActions';

function* leaveEditor() {
  yield* put(popRequest());
}

function* showAccount() {
  navigationService.popToTab();
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
}

function* stayInEditor() {}

/** Sends the edited details and replaces the profile with the one in the answer. */
const editDetails = (afterSaving: () => Generator) =>
  function* ({ values, isEditContact, contactId }: EditRequest) {
    const inputModel = yield* appSelect(inputSelector.inputModel);
    const contactFields = isEditContact ? { ContactId: contactId } : {};
    const form = convertToServerForm(values, inputModel, {}, contactFields);
    const path = isEditContact ? 'EditContactDetails' : 'EditProfileDetails';
    const answer = yield* askForm<ProfileReplyWire>(`${accountController}/${path}`, form);
    if (!answer.ok) return;
    yield* call(applyChange, answer.data);
    yield* call(afterSaving);
    if (!isEditContact) trackingServices.trackProfileChange(Object.keys(form.Form).join(','));
  };

function* editPassword({ values }: ReturnType<typeof editProfilePasswordRequest>) {
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const form = convertToServerForm(values, inputModel, { Password: 'ExistingPassword' });
  const hadPassword = yield* appSelect(mitVeloraSelector.hasPassword);
  const answer = yield* askForm(`${accountController}/ChangePassword`, form, {
    silentErrors: true,
  });
  const { hasPassword } = mitVeloraSelector;
  if (!answer.ok && (hadPassword || !(yield* call(isDoneAnyway, answer, hasPassword)))) {
    // The account shows only whether there is a password, not whether it is the new one.
    if (hadPassword && answer.why === 'unknown') void showAlert({ text: 'NewPasswordUnclear' });
    else yield* call(explainFailure, answer);
    return;
  }
  const profile = persistentStorage.profile.get();
  if (profile) yield* call(applyProfile, { ...profile, hasPassword: true });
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

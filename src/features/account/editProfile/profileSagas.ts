/*
 * Saves edited contact details and passwords on the server and decides what happens to the editor
 * afterwards. A worker notes the open screen, builds the server's form and hands it to
 * `changeAccount`, together with a check that reads from the store whether the change was made. If
 * the result is not ok, the worker stops and the editor stays open. Otherwise it moves on,
 * provided the same screen is still open, and reports the change to tracking. The request type
 * decides which step follows the saving.
 */
import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { accountController } from '@/features/member/profile/accountController';
import { applyProfile } from '@/features/member/profile/applyProfile';
import type { Contact } from '@/features/member/profile/assembleProfile';
import { changeAccount } from '@/features/member/profile/changeAccount';
import { loadProfile } from '@/features/member/profile/updateProfileFromServer';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import { watchScreen } from '@/navigation/watchScreen';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm } from '@/server/forms/serverForms';
import { explainFailure } from '@/server/requests/serverRequests';

import type { ContactValues, EditRequest, editProfilePasswordRequest } from './editProfileActions';

function* leaveEditor() {
  yield* put(popRequest());
}

function* showAccount() {
  navigationService.popToTab();
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
}

/**
 * Permissions are changed on a screen that stays open, so nothing follows the saving.
 */
function* stayInEditor() {}

/** Where the account shows each field of the forms. */
const contactFields = {
  FirstName: 'firstName',
  LastName: 'lastName',
  Phone: 'phone',
  Birthday: 'birthday',
  Address: 'addressLine1',
  Address2: 'addressLine2',
  ZipCode: 'postalCode',
  City: 'city',
  Country: 'country',
} satisfies Record<keyof ContactValues, keyof Contact>;

/** Returns a function that tells whether the account has the edited details. */
function checkDetails({ values, isEditContact, contactId }: EditRequest) {
  // Only the fields in the request are compared. A phone number that changed at the same time
  // can't make a lost change of name look saved.
  const fields = Object.keys(values) as (keyof ContactValues)[];
  const read = (state: AppState) => {
    // Without a profile, as after a logout, every field reads as undefined.
    const { primaryContact, contacts = [] } = mitVeloraSelector.profile(state) ?? {};
    const contact = isEditContact ? contacts.find(({ id }) => id === contactId) : primaryContact;
    // Null, an empty text and a missing value all become undefined, so an `Address2` of "" equals
    // an address without a second line.
    return fields.map((field) => contact?.[contactFields[field]] || undefined);
  };
  // Brought into the same shape as the values read from the account: "11223344 " becomes
  // "11223344", and "" becomes undefined.
  const wanted = fields.map((field) => {
    const value = values[field];
    return (typeof value === 'string' ? value.trim() : value) || undefined;
  });
  // The server may write a value in another way, such as a phone number with its country code. And
  // the account may have had these details before: then they are saved too.
  return (state: AppState, before: AppState) =>
    !isEqual(read(state), read(before)) || (state !== before && isEqual(read(state), wanted));
}

/** Sends the edited details and replaces the profile with the one in the answer. */
const editDetails = (afterSaving: () => Generator) =>
  function* (request: EditRequest) {
    const { values, isEditContact, contactId } = request;
    // Must come before the request: the member may open another screen while the answer is on its
    // way, and that screen must not be closed.
    const isStillOpen = watchScreen();
    const inputModel = yield* appSelect(inputSelector.inputModel);
    const extraFields = isEditContact ? { ContactId: contactId } : {};
    const form = convertToServerForm(values, inputModel, {}, extraFields);
    const path = isEditContact ? 'EditContactDetails' : 'EditProfileDetails';
    const isDone = checkDetails(request);
    const answer = yield* changeAccount(`${accountController}/${path}`, form, isDone);
    // Nothing was saved, so the editor keeps what the member typed, and no change is tracked.
    if (!answer.ok) return;
    if (isStillOpen()) yield* call(afterSaving);
    // Tracking gets the names of the form's fields, joined with commas, and not their values.
    // Changes to other contacts are not reported.
    if (!isEditContact) trackingServices.trackProfileChange(Object.keys(form.Form).join(','));
  };

/** The account shows only whether there is a password. */
function* keepPassword(): SagaGenerator<boolean> {
  // The rest of the profile is kept as stored, and only `hasPassword` is set. Without a stored
  // profile there is nothing to update, but the change still counts as kept.
  const profile = persistentStorage.profile.get();
  if (profile) yield* call(applyProfile, { ...profile, hasPassword: true });
  return true;
}

function* editPassword({ values }: ReturnType<typeof editProfilePasswordRequest>) {
  const isStillOpen = watchScreen();
  const inputModel = yield* appSelect(inputSelector.inputModel);
  const form = convertToServerForm(values, inputModel, { Password: 'ExistingPassword' });
  const path = `${accountController}/ChangePassword`;
  // Read before the change, because both `keepPassword` and the reload after a refusal can turn it
  // to true. The text for a failure must fit the state in which the member started.
  const hadPassword = yield* appSelect(mitVeloraSelector.hasPassword);
  const { ok } = yield* changeAccount(path, form, mitVeloraSelector.hasPassword, {
    keep: keepPassword,
    *explain(failure) {
      // An earlier try without an answer may have set a password. Then the form must ask for it.
      if (!hadPassword && failure.why === 'refused') yield* call(loadProfile);
      // Comes after the reload, so the form already asks for the password when the failure is
      // explained.
      yield* explainFailure(failure, hadPassword ? 'NewPasswordUnclear' : 'ResetPasswordUnclear');
    },
  });
  if (!ok) return;
  if (isStillOpen()) yield* call(leaveEditor);
  trackingServices.trackProfileChange('Password');
}

/**
 * `takeEvery` lets an edit that is under way finish when another one is requested. The label names
 * the edit if it fails.
 */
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

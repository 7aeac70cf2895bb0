import { isIos } from '@/core/config/buildConfig';
import { loadRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { crashReporting } from '@/platform/crashReporting';
import { pushPermission } from '@/platform/pushPermission';

const { pushNotificationPermissionGiven: permissionGiven, pushQuestionAnswered } =
  persistentStorage;

/** Starts a load, which sends the push token to the server. The first load does this anyway. */
export async function registerPhone() {
  if (!(await permissionGiven.getPromise())) return;
  if (mainSelector.initialLoadingCompleted(getStoreState())) dispatchToStore(loadRequest());
}

/**
 * Reads whether push messages are allowed. Runs at the start, because the user may have changed that
 * in the phone's settings.
 */
export function initAdobeNotification() {
  pushPermission
    .isGiven()
    .then((isGiven) => permissionGiven.set(isGiven))
    .catch((error: unknown) => crashReporting.recordError(error, 'getNotificationsEnabled'));
}

async function keepPermission(isGiven: boolean) {
  const isNew = isGiven && !permissionGiven.get();
  permissionGiven.set(isGiven);
  if (isNew) await registerPhone();
  return isGiven;
}

/** Whether the permission is given. The user may have changed that in the phone's settings. */
export const checkPushPermission = async () => keepPermission(await pushPermission.isGiven());

/** Asks for the permission if the phone still allows that. Returns whether it is given. */
export async function askForPushPermission() {
  if (await pushPermission.isGiven()) return keepPermission(true);
  const isGiven = await pushPermission.ask();
  pushQuestionAnswered.set(true);
  return keepPermission(isGiven);
}

/** Whether the app may offer push messages: only until the visitor has answered the phone's question. */
export async function mayOfferPushMessages() {
  // Android can ask again after a first refusal, and reports the same as before the question.
  if (!isIos() && (await pushQuestionAnswered.getPromise())) return false;
  return pushPermission.mayAsk();
}

/** Whether to offer push messages now. After "later", the next offer comes 30 days after `lastAsked`. */
export const isTimeToOfferPush = async (
  lastAsked: typeof persistentStorage.lastCheckPushGeneral,
): Promise<boolean> =>
  isTimeSinceTypeQuantity(await lastAsked.getPromise(), 'day', 30) && mayOfferPushMessages();

/** For visitors who said yes in the app. Opens the phone's settings when the phone no longer asks. */
export async function allowPushMessages() {
  const asks = await pushPermission.mayAsk();
  if (!(await askForPushPermission()) && !asks) await pushPermission.openSettings();
}

import { loadRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { crashReporting } from '@/platform/crashReporting';
import { pushPermission } from '@/platform/pushPermission';

const { pushNotificationPermissionGiven: permissionGiven } = persistentStorage;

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
export const askForPushPermission = async () =>
  keepPermission((await pushPermission.isGiven()) || (await pushPermission.ask()));

/** For visitors who said yes in the app. Opens the phone's settings when the phone no longer asks. */
export async function allowPushMessages() {
  const asks = await pushPermission.mayAsk();
  if (!(await askForPushPermission()) && !asks) await pushPermission.openSettings();
}

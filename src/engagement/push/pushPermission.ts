import { loadRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { crashReporting } from '@/platform/crashReporting';
import { pushPermission } from '@/platform/pushPermission';

const { pushNotificationPermissionGiven: permissionGiven } = persistentStorage;

/** Lets the next load tell the park where messages reach this phone; the first load does it anyway. */
export async function registerPhone() {
  if (!(await permissionGiven.getPromise())) return;
  if (mainSelector.initialLoadingCompleted(getStoreState())) dispatchToStore(loadRequest());
}

/** At the start: the answer may have changed in the phone's settings meanwhile. */
export function initAdobeNotification() {
  pushPermission
    .isGiven()
    .then((isGiven) => permissionGiven.set(isGiven))
    .catch((error: Error) => crashReporting.recordError(error, 'getNotificationsEnabled'));
}

/** Puts the phone's question, where it still does, and gives whether messages may come now. */
export async function askForPushPermission(): Promise<boolean> {
  const isGiven = (await pushPermission.isGiven()) || (await pushPermission.ask());
  const isNew = isGiven && !permissionGiven.get();
  permissionGiven.set(isGiven);
  if (isNew) await registerPhone();
  return isGiven;
}

/** For who has just said yes to us: where the phone no longer asks, its settings are the way. */
export async function allowPushMessages() {
  const asks = await pushPermission.mayAsk();
  if (!(await askForPushPermission()) && !asks) await pushPermission.openSettings();
}

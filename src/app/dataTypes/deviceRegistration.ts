import { persistentStorage } from '@/core/storage/persistentStorage';
import type { TimePeriod } from '@/core/time/dates';
import { MINUTE } from '@/core/time/durations';
import { plainRules } from '@/server/cache/dataType';

const {
  pushNotificationToken,
  pushNotificationPermissionGiven,
  lastPushNotificationTokenReceivedByServer,
} = persistentStorage;

/** Whether the server still needs this phone's push token. */
function isUnknownToServer(): boolean {
  const token = pushNotificationToken.get();
  return (
    Boolean(pushNotificationPermissionGiven.get() && token) &&
    token !== lastPushNotificationTokenReceivedByServer.get()
  );
}

/** Sends the phone's push token to the server, once for each new token. */
export const deviceRegistration = {
  ...plainRules,
  // A constant age of one minute: only the token decides when to send.
  lastUpdated: { get: () => Date.now() - MINUTE, set: async () => {} },
  timeToLoadInBackground: (): TimePeriod =>
    isUnknownToServer() ? { type: 'minute', quantity: 0 } : { type: 'year', quantity: 1000 },
  /** Gets the token that the server has accepted. The phone may have a newer one by now. */
  receive(accepted: string | null) {
    lastPushNotificationTokenReceivedByServer.set(accepted);
    return Date.now();
  },
  *setup() {},
};

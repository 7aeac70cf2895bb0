import { persistentStorage } from '@/core/storage/persistentStorage';
import type { TimePeriod } from '@/core/time/dates';
import { MINUTE } from '@/core/time/durations';
import { plainRules } from '@/server/cache/dataType';

const {
  pushNotificationToken,
  pushNotificationPermissionGiven,
  lastPushNotificationTokenReceivedByServer,
} = persistentStorage;

/** The server has to learn where push messages reach this phone. */
function isUnknownToServer(): boolean {
  const token = pushNotificationToken.get();
  return (
    Boolean(pushNotificationPermissionGiven.get() && token) &&
    token !== lastPushNotificationTokenReceivedByServer.get()
  );
}

/** Tells the server the phone's push token, once for each new one. */
export const deviceRegistration = {
  ...plainRules,
  // Always a minute old: the token alone decides.
  lastUpdated: { get: () => Date.now() - MINUTE, set: async () => {} },
  timeToLoadInBackground: (): TimePeriod =>
    isUnknownToServer() ? { type: 'minute', quantity: 0 } : { type: 'year', quantity: 1000 },
  receive(answer: { Succeeded?: boolean } | null) {
    if (answer?.Succeeded !== true) return undefined;
    lastPushNotificationTokenReceivedByServer.set(pushNotificationToken.get());
    return Date.now();
  },
  *setup() {},
};

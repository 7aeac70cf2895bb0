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

/** The phone may have got a new token since it has sent this one. */
type RegistrationReply = { answer: { Succeeded?: boolean } | null; token: string | null };

/** Sends the phone's push token to the server, once for each new token. */
export const deviceRegistration = {
  ...plainRules,
  // A constant age of one minute: only the token decides when to send.
  lastUpdated: { get: () => Date.now() - MINUTE, set: async () => {} },
  timeToLoadInBackground: (): TimePeriod =>
    isUnknownToServer() ? { type: 'minute', quantity: 0 } : { type: 'year', quantity: 1000 },
  receive({ answer, token }: RegistrationReply) {
    if (answer?.Succeeded !== true) return undefined;
    lastPushNotificationTokenReceivedByServer.set(token);
    return Date.now();
  },
  *setup() {},
};

import { buildValues, isIos } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { keyValueStore } from '@/platform/keyValueStore';

import { attempt, postToDynamics } from './dynamicsService';
import { readDeviceToken } from './pushToken';

/** What the service has registered last: this phone's token, and for whom. */
const SENT_TOKEN = 'hasBeenSentToDynamics';
const SENT_CONTACT = 'contactSentToDynamics';

async function register(contactId: string) {
  const token = await readDeviceToken();
  const sentToken = (await keyValueStore.getItem(SENT_TOKEN))?.replaceAll('"', '');
  const sentContact = await keyValueStore.getItem(SENT_CONTACT);
  if (!token || (token === sentToken && contactId === sentContact)) return;

  const reply = await postToDynamics('device', contactId, {
    ...(isIos()
      ? { ApnsDeviceContract: { ApnsToken: token } }
      : { FcmDeviceContract: { FcmToken: token } }),
    ApiToken: buildValues.DYNAMICS_ACCESS_TOKEN,
  });
  if (!reply) return;
  firebaseLogEvent('push_token_to_dynamics', {
    timeStamp: new Date().toISOString(),
    status: reply.status,
    statusText: reply.statusText,
    // Not the tokens: who has one can write to the phone.
    isNewToken: token !== sentToken,
  });
  if (!reply.ok) return;
  await keyValueStore.setItem(SENT_TOKEN, token);
  await keyValueStore.setItem(SENT_CONTACT, contactId);
}

let last: Promise<void> = Promise.resolve();

/**
 * Lets the marketing service write to a member on this phone: once for each token and member, one
 * after the other. It never fails.
 */
export const sendTokenToDynamics = (contactId: string): Promise<void> =>
  (last = last.then(() => attempt('push_token_to_dynamics_error', () => register(contactId))));

/** The same for who is logged in, after a change of the token. */
export async function sendTokenOfMember() {
  const profile = await persistentStorage.profile.getPromise();
  if (profile?.primaryContactId) await sendTokenToDynamics(profile.primaryContactId);
}

import { buildValues, isIos } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { keyValueStore } from '@/platform/keyValueStore';
import { perRun } from '@/platform/perRun';

import { postToDynamics, runAndReport } from './dynamicsService';
import { readDeviceToken } from './pushToken';

/** The token and the contact that were last registered with the service. */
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
    // Not the tokens: anyone who has one can send messages to the phone.
    isNewToken: token !== sentToken,
  });
  if (!reply.ok) return;
  await keyValueStore.setItem(SENT_TOKEN, token);
  await keyValueStore.setItem(SENT_CONTACT, contactId);
}

const thisRun = perRun(() => ({ lastCall: Promise.resolve() }));

/**
 * Registers this phone for a member with the marketing service, once for each token and member.
 * Calls run one after the other and never reject.
 */
export function sendTokenToDynamics(contactId: string): Promise<void> {
  const run = thisRun();
  run.lastCall = run.lastCall.then(() =>
    runAndReport('push_token_to_dynamics_error', () => register(contactId)),
  );
  return run.lastCall;
}

/** Registers the phone for the logged-in member after the token has changed. */
export async function sendTokenOfMember() {
  const profile = await persistentStorage.profile.getPromise();
  if (profile?.primaryContactId) await sendTokenToDynamics(profile.primaryContactId);
}

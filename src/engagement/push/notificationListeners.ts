import { isIos } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore } from '@/core/store/storeAccess';
import { phoneNotifications } from '@/platform/phoneNotifications';
import { pushMessages } from '@/platform/pushMessages';
import type { PushListener, PushMessage, StopListening } from '@/platform/pushMessages.types';

import { setCampaignPushToken } from './campaignIdentity';
import { handlePushNotificationRequest } from './pushActions';
import { registerPhone } from './pushPermission';
import { keepDeviceToken, readDeviceToken } from './pushToken';
import { handeRemoteMessageTracking, trackArrivedPush, trackOpenedPush } from './pushTracking';
import { sendTokenOfMember } from './sendTokenToDynamics';

const { pushNotificationToken } = persistentStorage;

/** The phone and the messaging service can both tell of the same message. */
function firstTime() {
  let last: string | undefined;
  return ({ messageId }: PushMessage) => {
    const isNew = !messageId || messageId !== last;
    last = messageId;
    return isNew;
  };
}

const isNewTap = firstTime();
const isNewArrival = firstTime();

function open(message: PushMessage) {
  if (!isNewTap(message)) return;
  trackOpenedPush(message);
  dispatchToStore(handlePushNotificationRequest(message));
}

const receiveWith = (track: PushListener) => (message: PushMessage) => {
  if (isNewArrival(message)) track(message);
};

/** Hands a phone's new address to those who send marketing messages. */
async function spreadDeviceToken(token: string) {
  keepDeviceToken(token);
  setCampaignPushToken(token);
  await sendTokenOfMember();
}

/** An iPhone's campaigns go by its own token, not by that of the messaging service. */
async function refreshFCMToken(token: string) {
  if (!isIos()) return spreadDeviceToken(token);
  const deviceToken = await readDeviceToken();
  if (deviceToken) setCampaignPushToken(deviceToken);
}

async function receiveToken(token: string) {
  if (token !== pushNotificationToken.get()) {
    pushNotificationToken.set(token);
    void registerPhone();
  }
  await refreshFCMToken(token);
}

/** One part of the phone that does not answer must not silence the others. */
async function attempt(step: () => Promise<unknown>) {
  try {
    await step();
  } catch (error) {
    console.log('Push messages:', error instanceof Error ? error.message : error);
  }
}

let listeners: StopListening[] = [];

/** Hears every push message from now on, and sees to the one whose tap started the app. */
export async function setupNotificationListeners() {
  await attempt(async () => {
    listeners.push(phoneNotifications.onDeviceToken((token) => void spreadDeviceToken(token)));
    const message = phoneNotifications.getLaunching();
    if (message) open(message);
    listeners.push(
      phoneNotifications.listen({ onOpened: open, onReceived: receiveWith(trackArrivedPush) }),
    );
  });
  await attempt(async () => {
    const token = await pushMessages.getToken();
    if (token) await receiveToken(token);
  });
  await attempt(async () => {
    const message = await pushMessages.getLaunching();
    if (message) open(message);
  });
  listeners.push(
    pushMessages.onReceived(receiveWith(handeRemoteMessageTracking)),
    pushMessages.onOpened(open),
    pushMessages.onToken((token) => void receiveToken(token)),
  );
}

export function desetupNotificationListeners() {
  listeners.forEach((stop) => stop());
  listeners = [];
}

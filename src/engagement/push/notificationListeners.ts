import { isIos } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore } from '@/core/store/storeAccess';
import { perRun } from '@/platform/perRun';
import { phoneNotifications } from '@/platform/phoneNotifications';
import { pushMessages } from '@/platform/pushMessages';
import type { PushListener, PushMessage, StopListening } from '@/platform/pushMessages.types';

import { setCampaignPushToken } from './campaignIdentity';
import { handlePushNotificationRequest } from './pushActions';
import { registerPhone } from './pushPermission';
import { keepDeviceToken, readDeviceToken } from './pushToken';
import { handeRemoteMessageTracking, trackArrivedPush, trackOpenedPush } from './pushTracking';
import { sendTokenOfMember } from './sendTokenToDynamics';

const { openedPushIds, pushNotificationToken } = persistentStorage;

const MAX_OPENED = 20;

/**
 * Both the phone and the messaging service report a tap. Android also repeats the one that started
 * the app when the visitor returns to a closed app, so the ids are stored.
 */
function isNewTap({ messageId }: PushMessage): boolean {
  const opened = openedPushIds.get() ?? [];
  if (!messageId) return true;
  if (opened.includes(messageId)) return false;
  openedPushIds.set([...opened, messageId].slice(-MAX_OPENED));
  return true;
}

const thisRun = perRun<{ lastArrival?: string }>(() => ({}));

/** Both also report a message that arrives. */
function isNewArrival({ messageId }: PushMessage): boolean {
  const isNew = !messageId || messageId !== thisRun().lastArrival;
  thisRun().lastArrival = messageId;
  return isNew;
}

function open(message: PushMessage) {
  if (!isNewTap(message)) return;
  trackOpenedPush(message);
  dispatchToStore(handlePushNotificationRequest(message));
}

const receiveWith = (track: PushListener) => (message: PushMessage) => {
  if (isNewArrival(message)) track(message);
};

/** Sends the phone's new push token to the marketing services. */
async function sendDeviceToken(token: string) {
  keepDeviceToken(token);
  setCampaignPushToken(token);
  await sendTokenOfMember();
}

/** On iPhones campaigns use the device token, not the token of the messaging service. */
async function refreshFCMToken(token: string) {
  if (!isIos()) return sendDeviceToken(token);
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

/** Runs a step and logs its error, so that the next steps still run. */
async function runAndLog(step: () => Promise<unknown>) {
  try {
    await step();
  } catch (error) {
    console.log('Push messages:', error instanceof Error ? error.message : error);
  }
}

/**
 * Listens for push messages, and opens the one whose tap started the app. Android may open a new window
 * of the app before it closes the old one, so each has its own listeners.
 */
export function createPushListeners() {
  let isStopped = false;
  const listeners: StopListening[] = [];
  const stop = () => {
    isStopped = true;
    listeners.splice(0).forEach((stopListening) => stopListening());
  };
  const start = async () => {
    await openedPushIds.getPromise();
    await startListening(listeners);
    if (isStopped) stop();
  };
  return { start, stop };
}

async function startListening(listeners: StopListening[]) {
  await runAndLog(async () => {
    listeners.push(phoneNotifications.onDeviceToken((token) => void sendDeviceToken(token)));
    const message = phoneNotifications.getLaunching();
    if (message) open(message);
    listeners.push(
      phoneNotifications.listen({ onOpened: open, onReceived: receiveWith(trackArrivedPush) }),
    );
  });
  await runAndLog(async () => {
    const token = await pushMessages.getToken();
    if (token) await receiveToken(token);
  });
  await runAndLog(async () => {
    const message = await pushMessages.getLaunching();
    if (message) open(message);
  });
  listeners.push(
    pushMessages.onReceived(receiveWith(handeRemoteMessageTracking)),
    pushMessages.onOpened(open),
    pushMessages.onToken((token) => void receiveToken(token)),
  );
}

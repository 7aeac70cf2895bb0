import { delay, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import { appSelect } from '@/core/store/select';
import type { handlePushNotificationRequest } from '@/engagement/push/pushActions';
import { trackDynamicsPush } from '@/engagement/push/trackDynamicsPush';
import { pushNotificationLinkRequest } from '@/navigation/links/linkActions';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { crashReporting } from '@/platform/crashReporting';
import type { PushMessage } from '@/platform/pushMessages.types';

const isAppLink = (link = '') => /^https?:\/\/app:/i.test(link);

/** On an iPhone the sender's data may be one level deeper. */
const readData = ({ data, inner }: PushMessage) =>
  inner?.trackingId || inner?.originalLink ? inner : data;

/** Some senders count taps with a web address, besides the link into the app. */
async function countClick(address: string) {
  try {
    if (parseWebUrl(address)) await fetch(address);
  } catch (error) {
    crashReporting.recordError(error, 'fetchTracking');
  }
}

function* followPush({ notification }: ReturnType<typeof handlePushNotificationRequest>) {
  const { trackingId, uri, originalLink, targetScreen, link = '' } = readData(notification);
  if (trackingId) void trackDynamicsPush(trackingId);
  if (!uri && !originalLink && !targetScreen && !link) return;

  while (!(yield* appSelect(mainSelector.navigationReady))) yield* delay(1000);
  // Do not wait for the answer.
  if (isAppLink(originalLink)) void countClick(link);
  const ownLink = isAppLink(originalLink) ? originalLink : targetScreen;
  yield* put(pushNotificationLinkRequest(uri || ownLink || link));
}

/** Handles the push messages that the visitor has opened. */
export const notificationsSagas: SagaGroup = () => [
  takeLatest('HANDLE_PUSH_NOTIFICATION_REQUEST', showSpinner(followPush)),
];

import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { PushMessage } from '@/platform/pushMessages.types';

/** Action codes of the campaign tool. */
const SHOWN = '1';
const CLICKED = '2';
const ARRIVED = '7';

const track = ({ data }: PushMessage, action: string) =>
  trackingServices.trackPush({ deliveryId: data._dId, broadlogId: data._mId, action });

/** For a notification that did not come from the messaging service. */
export const trackArrivedPush = (message: PushMessage) => track(message, ARRIVED);

/** Only campaigns count arrived messages. Their messages have these ids. */
export function handeRemoteMessageTracking(message: PushMessage) {
  if (message.data._dId || message.data._mId) trackArrivedPush(message);
}

export function trackOpenedPush(message: PushMessage) {
  track(message, SHOWN);
  track(message, CLICKED);
}

import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { PushMessage } from '@/platform/pushMessages.types';

/** What became of a message, in the numbers of the campaign tool. */
const SHOWN = '1';
const CLICKED = '2';
const ARRIVED = '7';

const track = ({ data }: PushMessage, action: string) =>
  trackingServices.trackPush({ deliveryId: data._dId, broadlogId: data._mId, action });

/** A notification that the phone got from elsewhere than the messaging service. */
export const trackArrivedPush = (message: PushMessage) => track(message, ARRIVED);

/** Only campaigns want to know what has arrived, and they number their messages. */
export function handeRemoteMessageTracking(message: PushMessage) {
  if (message.data._dId || message.data._mId) trackArrivedPush(message);
}

export function trackOpenedPush(message: PushMessage) {
  track(message, SHOWN);
  track(message, CLICKED);
}

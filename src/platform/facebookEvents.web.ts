import type { FacebookEvents } from './facebookEvents.types';
import { recordCall } from './recordedCalls';

export const facebookEvents: FacebookEvents = {
  logEvent: (name) => recordCall('facebook.logEvent', name),
  allow: (isAllowed) => recordCall('facebook.allow', isAllowed),
};

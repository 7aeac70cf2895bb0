import type { FacebookEvents } from './facebookEvents.types';
import { allowFacebookEvents, facebookSdk } from './facebookSdk';

export const facebookEvents: FacebookEvents = {
  logEvent: (name) => facebookSdk()?.AppEventsLogger.logEvent(name),
  allow: allowFacebookEvents,
};

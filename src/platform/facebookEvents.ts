import type { FacebookEvents } from './facebookEvents.types';
import { facebookSdk } from './facebookSdk';

export const facebookEvents: FacebookEvents = {
  logEvent: (name) => facebookSdk()?.AppEventsLogger.logEvent(name),
  allow: (isAllowed) => facebookSdk()?.Settings.setAutoLogAppEventsEnabled(isAllowed),
};

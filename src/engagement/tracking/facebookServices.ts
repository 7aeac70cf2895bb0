import { persistentStorage } from '@/core/storage/persistentStorage';
import { facebookEvents } from '@/platform/facebookEvents';

/** An event for Facebook, of which it hears only with the visitor's consent. */
export function trackEvent(name: string) {
  if (name && persistentStorage.isFacebookSDKConsentEnabled.get()) facebookEvents.logEvent(name);
}

/** A screen as the visitor sees it named. */
export const trackScreen = (title: string) => trackEvent(title);

/** A season card has come into the app. */
export const trackAddPass = () => trackScreen('Kort registreret i App');

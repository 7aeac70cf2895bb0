import { persistentStorage } from '@/core/storage/persistentStorage';
import { facebookEvents } from '@/platform/facebookEvents';

/** Sends an event to Facebook if the visitor has consented. */
export function trackEvent(name: string) {
  if (name && persistentStorage.isFacebookSDKConsentEnabled.get()) facebookEvents.logEvent(name);
}

/** `title` is the title that the visitor sees. */
export const trackScreen = (title: string) => trackEvent(title);

/** Called when a season card was added to the app. */
export const trackAddPass = () => trackScreen('Kort registreret i App');

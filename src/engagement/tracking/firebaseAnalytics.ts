import { crashReporting } from '@/platform/crashReporting';
import { firebase } from '@/platform/firebase';
import type { EventParameters } from '@/platform/firebase.types';

/** Logs an analytics event in the background. An empty name is ignored, and errors are reported. */
export function firebaseLogEvent(name: string, parameters?: EventParameters): void {
  if (!name) return;
  firebase
    .logEvent(name, parameters)
    .catch((error: unknown) => crashReporting.recordError(error, 'Error logging event'));
}

/** Sets the member's id for analytics events; null after a logout. */
export function firebaseSetUserId(id: string | null): void {
  firebase
    .setUserId(id)
    .catch((error: unknown) => crashReporting.recordError(error, 'Error setting the user id'));
}

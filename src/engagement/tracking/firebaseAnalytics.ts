import { crashReporting } from '@/platform/crashReporting';
import { firebase } from '@/platform/firebase';
import type { EventParameters } from '@/platform/firebase.types';

/** Logs an analytics event; one without a name is none. Nobody waits, and it never fails. */
export function firebaseLogEvent(name: string, parameters?: EventParameters): void {
  if (!name) return;
  firebase
    .logEvent(name, parameters)
    .catch((error: Error) => crashReporting.recordError(error, 'Error logging event'));
}

/** Whose steps the events are; nobody's after a logout. */
export function firebaseSetUserId(id: string | null): void {
  firebase
    .setUserId(id)
    .catch((error: Error) => crashReporting.recordError(error, 'Error setting the user id'));
}

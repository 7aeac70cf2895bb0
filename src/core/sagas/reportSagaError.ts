import { crashReporting } from '@/platform/crashReporting';

/** One failed errand is one report; nothing else stops. */
export function reportSagaError(error: unknown, info?: { sagaStack?: string }) {
  const message = error instanceof Error ? error.message : String(error);
  const stacktrace = info?.sagaStack ?? (error instanceof Error ? error.stack : undefined);
  console.error({ message, source: 'sagaError', stacktrace });
  crashReporting.recordError(error instanceof Error ? error : new Error(message), 'sagaError');
}

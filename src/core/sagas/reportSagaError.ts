import { crashReporting } from '@/platform/crashReporting';

/** Reports the error of a worker that failed. Other workers continue. */
export function reportSagaError(error: unknown, info?: { sagaStack?: string }) {
  const message = error instanceof Error ? error.message : String(error);
  const stacktrace = info?.sagaStack ?? (error instanceof Error ? error.stack : undefined);
  console.error({ message, source: 'sagaError', stacktrace });
  crashReporting.recordError(error, 'sagaError');
}

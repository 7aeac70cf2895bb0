import type { CrashReporting } from './crashReporting.types';
import { recordCall } from './recordedCalls';
import { toError } from './toError';

export const crashReporting: CrashReporting = {
  start: () => {},
  allow: async (isAllowed) => recordCall('crashReporting.allow', isAllowed),
  log: (line) => recordCall('crashReporting.log', line),
  recordError: (error, name) =>
    recordCall('crashReporting.recordError', name, toError(error).message),
};

/** A call to a service that does not exist in a browser. */
export type RecordedCall = { name: string; args: unknown[] };

const MAX_CALLS = 1000;

/** In a browser, calls to the phone's services are recorded here for tests. The newest is last. */
export const recordedCalls: RecordedCall[] = [];

export function recordCall(name: string, ...args: unknown[]) {
  recordedCalls.push({ name, args });
  if (recordedCalls.length > MAX_CALLS) recordedCalls.shift();
}

Object.assign(globalThis, { veloraCalls: recordedCalls });

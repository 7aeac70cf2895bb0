/** One call to a service that a browser does not have. */
export type RecordedCall = { name: string; args: unknown[] };

const LIMIT = 1000;

/** What the browser version would have sent to the phone's services, newest last; tests read it. */
export const recordedCalls: RecordedCall[] = [];

export function recordCall(name: string, ...args: unknown[]) {
  recordedCalls.push({ name, args });
  if (recordedCalls.length > LIMIT) recordedCalls.shift();
}

Object.assign(globalThis, { veloraCalls: recordedCalls });

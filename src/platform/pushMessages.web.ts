import type { PushListener, PushMessages } from './pushMessages.types';

const listeners = { received: new Set<PushListener>(), opened: new Set<PushListener>() };

const listenTo = (event: keyof typeof listeners) => (listener: PushListener) => {
  // Each call gets its own entry, also for the same function.
  const added: PushListener = (message) => listener(message);
  listeners[event].add(added);
  return () => void listeners[event].delete(added);
};

const send = (event: keyof typeof listeners) => (data: Record<string, string>) =>
  listeners[event].forEach((listener) => listener({ data }));

/** Simulates a push message from the browser's console: `veloraPush.tap({ uri: 'app:202' })`. */
Object.assign(globalThis, { veloraPush: { receive: send('received'), tap: send('opened') } });

export const pushMessages: PushMessages = {
  setBackgroundHandler: () => {},
  getToken: async () => 'browser',
  onToken: () => () => {},
  getLaunching: async () => undefined,
  onOpened: listenTo('opened'),
  onReceived: listenTo('received'),
};

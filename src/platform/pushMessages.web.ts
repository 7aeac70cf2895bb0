import type { PushListener, PushMessages } from './pushMessages.types';

const listeners = { received: new Set<PushListener>(), opened: new Set<PushListener>() };

const listenTo = (event: keyof typeof listeners) => (listener: PushListener) => {
  listeners[event].add(listener);
  return () => void listeners[event].delete(listener);
};

const tell = (event: keyof typeof listeners) => (data: Record<string, string>) =>
  listeners[event].forEach((listener) => listener({ data }));

/** In place of a message to a phone: `veloraPush.tap({ uri: 'app:202' })` in the page's console. */
Object.assign(globalThis, { veloraPush: { receive: tell('received'), tap: tell('opened') } });

export const pushMessages: PushMessages = {
  setBackgroundHandler: () => {},
  getToken: async () => 'browser',
  onToken: () => () => {},
  getLaunching: async () => undefined,
  onOpened: listenTo('opened'),
  onReceived: listenTo('received'),
};

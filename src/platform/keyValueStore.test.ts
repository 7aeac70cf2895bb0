import type { KeyValueStore } from './keyValueStore.types';

/** The files on the phone: their texts, and how many letters they can take without growing. */
let mockFiles: Map<string, { texts: Map<string, string>; room: number }>;
let mockIsFull = false;
jest.mock('react-native-mmkv', () => ({
  createMMKV: ({ id }: { id: string }) => {
    const file = mockFiles.get(id) ?? { texts: new Map<string, string>(), room: 0 };
    mockFiles.set(id, file);
    return {
      getString: (key: string) => file.texts.get(key),
      contains: (key: string) => file.texts.has(key),
      set: (key: string, text: string) => {
        // Only a file with a single value writes the new one over the old one.
        const isOnly = [...file.texts.keys()].every((other) => other === key);
        const needed = text.length + (isOnly ? 0 : file.room);
        if (mockIsFull && needed > file.room) throw new Error('Failed to set value');
        file.room = Math.max(file.room, needed);
        file.texts.set(key, text);
      },
      remove: (key: string) => !mockIsFull && file.texts.delete(key),
      clearAll: () => file.texts.clear(),
    };
  },
}));

/** Starts the app again. Tests would otherwise use the browser's store. */
function start(): KeyValueStore {
  jest.resetModules();
  return jest.requireActual<{ keyValueStore: KeyValueStore }>('./keyValueStore.ts').keyValueStore;
}
const readAfterStart = async (key: string) =>
  JSON.parse((await start().getItem(key)) ?? 'null') as unknown;

beforeEach(() => {
  const texts = new Map([
    ['profile', '{"passes":["400700007112"]}'],
    ['previousBasketId', '[{"basketId":"1"}]'],
    ['rides_da', '[{"id":"karrusel"}]'],
  ]);
  // As an earlier version of the app has left the phone.
  mockFiles = new Map([['velora', { texts, room: 100 }]]);
  mockIsFull = false;
});

test.each(['before the update', 'after its first start', 'never'])(
  'an update of the app keeps all values (the phone gets full: %s)',
  async (when) => {
    mockIsFull = when === 'before the update';
    for (let starts = 1; starts <= 3; starts += 1) {
      expect(await readAfterStart('profile')).toEqual({ passes: ['400700007112'] });
      expect(await readAfterStart('previousBasketId')).toEqual([{ basketId: '1' }]);
      expect(await readAfterStart('rides_da')).toEqual([{ id: 'karrusel' }]);
      mockIsFull ||= when === 'after its first start';
    }
  },
);

test('a full phone stores a payment, and forgets it when it has ended', async () => {
  await readAfterStart('previousBasketId');
  mockIsFull = true;
  await expect(start().setItem('rides_da', '[]')).rejects.toThrow();
  await start().setItem('previousBasketId', '[{"basketId":"2"}]');
  expect(await readAfterStart('previousBasketId')).toEqual([{ basketId: '2' }]);
  await start().removeItem('previousBasketId');
  expect(await readAfterStart('previousBasketId')).toBeNull();
});

test('a value that only the shared store has room for replaces the older one', async () => {
  await readAfterStart('profile');
  const shared = mockFiles.get('velora');
  if (shared) shared.room = Infinity;
  mockIsFull = true;
  const passes = Array.from({ length: 2_000 }, (_, index) => `4007000${index}`);
  await start().setItem('profile', JSON.stringify({ passes }));
  expect(await readAfterStart('profile')).toEqual({ passes });
});

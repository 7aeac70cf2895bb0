import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const src = join(__dirname, '..');
const read = (file: string) => readFileSync(join(src, file), 'utf8');

/** Off until the haunted house has cameras. */
const notInUse = ['hauntedHouseSagas'];

// The compiler does not notice a missing group: its actions would do nothing, without an error.
test('the root saga starts every saga group', () => {
  const groups = readdirSync(src, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('Sagas.ts'))
    .flatMap((file) => [...read(file).matchAll(/export const (\w+): SagaGroup/g)])
    .map(([, name = '']) => name);
  const started = new Set(read('app/rootSaga.ts').match(/\w+/g));
  expect(groups.filter((name) => !started.has(name))).toEqual(notInUse);
});

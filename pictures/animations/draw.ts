/** Writes the app's animations: `npx tsx pictures/animations/draw.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { alerts } from './alerts';
import { loading } from './loading';

const files: Record<string, () => object> = {
  'src/core/start/animations/loading.json': loading,
  ...Object.fromEntries(
    Object.entries(alerts).map(([name, draw]) => [`src/core/alerts/animations/${name}.json`, draw]),
  ),
};

for (const [file, draw] of Object.entries(files)) {
  const path = `${__dirname}/../../${file}`;
  mkdirSync(dirname(path), { recursive: true });
  const text = JSON.stringify(draw());
  writeFileSync(path, `${text}\n`);
  console.log(file, `${Math.round(text.length / 1000)} kB`);
}

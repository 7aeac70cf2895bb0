/** Writes the app's animations: `npx tsx pictures/animations/draw.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { alerts } from './alerts';
import { attractions } from './attractions';
import { hubButtons } from './hub';
import { loading } from './loading';

const inFolder = (folder: string, drawings: Record<string, () => object>) =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [`${folder}/${name}.json`, draw]),
  );

const files: Record<string, () => object> = {
  'src/app/start/animations/loading.json': loading,
  ...inFolder('src/ui/alerts/animations', alerts),
  ...inFolder('src/features/more/developer/animations', attractions),
  ...inFolder('src/features/account/hub/animations', hubButtons),
};

for (const [file, draw] of Object.entries(files)) {
  const path = `${__dirname}/../../${file}`;
  mkdirSync(dirname(path), { recursive: true });
  const text = JSON.stringify(draw());
  writeFileSync(path, `${text}\n`);
  console.log(file, `${Math.round(text.length / 1000)} kB`);
}

import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Pictures, videos and most fonts are already compressed. */
const kinds = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf', '.wasm']);

/** Level 11, the highest, saves only 2 % more and takes more than twice as long. */
const brotliOptions = { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } };

/** Puts `x.js.br` and `x.js.gz` beside each `x.js`, as web servers expect them. */
export async function compressFiles(folder) {
  const names = readdirSync(folder, { recursive: true }).filter((name) => kinds.has(extname(name)));
  const compress = async (name) => {
    const file = join(folder, name);
    const plain = await readFile(file);
    await writeFile(`${file}.br`, await promisify(brotliCompress)(plain, brotliOptions));
    await writeFile(`${file}.gz`, await promisify(gzip)(plain));
  };
  await Promise.all(names.map(compress));
}

import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Pictures, films and typefaces are compressed already. */
const kinds = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf', '.wasm']);

/** The highest level, 11, saves another 2 % and takes more than twice as long. */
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

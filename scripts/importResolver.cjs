const { existsSync, statSync } = require('node:fs');
const { dirname, isAbsolute, join, resolve } = require('node:path');

const source = join(__dirname, '..', 'src');
const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '.types.ts', '.js', '.mjs', '.json'];

const isFile = (path) => existsSync(path) && statSync(path).isFile();

/**
 * Tells the import rules of ESLint which file `@/core/…` or `./x` is. Without it the rule against
 * import circles sees no import of another folder, and reports nothing.
 */
module.exports = {
  interfaceVersion: 2,
  resolve(name, importer) {
    const isPackage = !/^(@\/|\.)/.test(name) && !isAbsolute(name);
    if (isPackage) return { found: true, path: null };
    const path = name.startsWith('@/')
      ? join(source, name.slice(2))
      : resolve(dirname(importer), name);
    const file = endings.map((ending) => path + ending).find(isFile);
    return file ? { found: true, path: file } : { found: false };
  },
};

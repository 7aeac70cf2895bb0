const { existsSync, statSync } = require('node:fs');
const { dirname, isAbsolute, join, resolve } = require('node:path');

const source = join(__dirname, '..', 'src');
const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '.types.ts', '.js', '.mjs', '.json'];

const isFile = (path) => existsSync(path) && statSync(path).isFile();

/**
 * Finds the file of an import such as `@/core/…` or `./x` for the import rules of ESLint. Without it
 * the rule against import cycles finds nothing in other folders.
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

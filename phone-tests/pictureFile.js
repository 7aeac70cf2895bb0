const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');

/** Turns a picture of the app into its address and size. */
module.exports = {
  process: (_text, uri) => {
    const isPng = uri.endsWith('.png');
    const size = isPng ? readFileSync(uri).subarray(16, 24) : undefined;
    const source = { uri, width: size?.readUInt32BE(0), height: size?.readUInt32BE(4) };
    return { code: `module.exports = ${JSON.stringify(source)};` };
  },
  getCacheKey: (text, file) => createHash('md5').update(file).update(text).digest('hex'),
};

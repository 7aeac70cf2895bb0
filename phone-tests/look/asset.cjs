const { createHash } = require('node:crypto');
const { existsSync } = require('node:fs');

const { imageSize } = require('./size.cjs');

/** A picture of the app, with its size in points. */
module.exports = {
  process: (_text, file) => {
    if (!/\.(png|jpe?g|webp|gif)$/.test(file)) return { code: 'module.exports = 1;' };
    const size = imageSize(file);
    const scale = Number(/@(\d)x\.\w+$/.exec(file)?.[1] ?? 1);
    const best = [3, 2].map((factor) => file.replace(/(\.\w+)$/, `@${factor}x$1`)).find(existsSync);
    const source = {
      uri: best ?? file,
      width: size.width / scale,
      height: size.height / scale,
      scale: 1,
    };
    return { code: `module.exports = ${JSON.stringify(source)};` };
  },
  getCacheKey: (text, file) => createHash('md5').update(`3${file}`).digest('hex'),
};

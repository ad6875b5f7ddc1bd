const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');

/**
 * The addresses of a thousand pictures stand in the first script of the browser build. Beside the picture's name
 * a short fingerprint tells its versions apart, and random letters are what compresses worst.
 */
module.exports = (asset) => {
  const hash = createHash('md5');
  for (const file of asset.files) hash.update(readFileSync(file));
  const [, folder = asset.httpServerLocation] = /\?export_path=(.*)/.exec(asset.httpServerLocation) ?? [];
  return { ...asset, fileHashes: [hash.digest('hex').slice(0, 8)], httpServerLocation: folder.replaceAll('../', '_') };
};

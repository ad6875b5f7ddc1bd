const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');

/**
 * The first script of the browser build contains the addresses of a thousand pictures, and random letters compress worst.
 * Together with the picture's name, a short fingerprint is enough to tell its versions apart.
 */
module.exports = (asset) => {
  const hash = createHash('md5');
  for (const file of asset.files) hash.update(readFileSync(file));
  const [, folder = asset.httpServerLocation] = /\?export_path=(.*)/.exec(asset.httpServerLocation) ?? [];
  return { ...asset, fileHashes: [hash.digest('hex').slice(0, 8)], httpServerLocation: folder.replaceAll('../', '_') };
};

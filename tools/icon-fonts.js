const fs = require('fs');
const path = require('path');
const subsetFont = require('subset-font');

const ROOT = path.dirname(require.resolve('../package.json'));
const LIBRARY = path.join(ROOT, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons');
/** Files become addresses and resource names: a folder whose name begins with a dot is not served everywhere. */
const OUTPUT = path.join(ROOT, 'node_modules/trevana-icons');
/** All that draws icons: the material components bring some of their own. */
const SOURCES = ['app', 'kit', 'gallery', 'tools/bench', 'node_modules/react-native-paper/lib/module'];

const wordsOf = (folder, words = new Set()) => {
  for (const entry of fs.readdirSync(path.join(ROOT, folder), { withFileTypes: true })) {
    const name = `${folder}/${entry.name}`;
    if (entry.isDirectory()) wordsOf(name, words);
    else if (/\.[jt]sx?$/.test(name)) {
      for (const [, word] of fs.readFileSync(path.join(ROOT, name), 'utf8').matchAll(/['"`]([a-z0-9-]+)(?:['"`]|\$\{)/g)) words.add(word);
    }
  }
  return words;
};

/** A word that ends in a hyphen begins a name whose rest is known only when the icon is drawn. */
const isIn = (words) => {
  const beginnings = [...words].filter((word) => /[a-z]-$/.test(word));
  return (name) => words.has(name) || beginnings.some((beginning) => name.startsWith(beginning));
};

/**
 * Icon fonts and their name tables with those icons only whose names the code holds. Resolves the files to take, by
 * the library's own.
 */
exports.makeIconFonts = async () => {
  const words = wordsOf(SOURCES[0]);
  SOURCES.slice(1).forEach((folder) => wordsOf(folder, words));
  const isUsed = isIn(words);
  fs.mkdirSync(OUTPUT, { recursive: true });
  const files = {};
  const write = (original, content) => {
    const own = path.join(OUTPUT, path.basename(original));
    // Builds may run side by side, and must not meet half a file.
    fs.writeFileSync(`${own}.${process.pid}`, content);
    fs.renameSync(`${own}.${process.pid}`, own);
    files[original] = own;
  };
  for (const family of ['MaterialIcons', 'MaterialCommunityIcons']) {
    const table = path.join(LIBRARY, `glyphmaps/${family}.json`);
    const font = path.join(LIBRARY, `Fonts/${family}.ttf`);
    const used = Object.entries(JSON.parse(fs.readFileSync(table, 'utf8'))).filter(([name]) => isUsed(name));
    const text = String.fromCodePoint(...used.map(([, code]) => code));
    write(table, JSON.stringify(Object.fromEntries(used)));
    write(font, await subsetFont(fs.readFileSync(font), text, { targetFormat: 'truetype', noLayoutClosure: true }));
  }
  return files;
};

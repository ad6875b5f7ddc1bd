const fs = require('fs');
const path = require('path');
const subsetFont = require('subset-font');

const ROOT = path.dirname(require.resolve('../package.json'));
const LIBRARY = path.join(ROOT, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons');
/** File paths become addresses and resource names, and some servers don't serve folders that begin with a dot. */
const OUTPUT = path.join(ROOT, 'node_modules/trevana-icons');
/** All code that draws icons. The material components use some of their own. */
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

/** A word that ends in a hyphen is the start of an icon name. Its rest is known only when the icon is drawn. */
const isIn = (words) => {
  const beginnings = [...words].filter((word) => /[a-z]-$/.test(word));
  return (name) => words.has(name) || beginnings.some((beginning) => name.startsWith(beginning));
};

/**
 * Creates icon fonts and name tables with only those icons whose names appear in the code. Resolves to the new files, by the
 * library's files that they replace.
 */
exports.makeIconFonts = async () => {
  const words = wordsOf(SOURCES[0]);
  SOURCES.slice(1).forEach((folder) => wordsOf(folder, words));
  const isUsed = isIn(words);
  fs.mkdirSync(OUTPUT, { recursive: true });
  const files = {};
  const write = (original, content) => {
    const own = path.join(OUTPUT, path.basename(original));
    // Builds may run in parallel, and must never read half a file.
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

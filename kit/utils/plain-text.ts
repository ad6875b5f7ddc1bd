/** Those that occur in requirement texts; the whole table of names would weigh more than the first screen. */
const NAMED: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: ' ',
  ndash: '–',
  mdash: '—',
  hellip: '…',
  bull: '•',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  deg: '°',
  frac12: '½',
  frac14: '¼',
  frac34: '¾',
  times: '×',
  aacute: 'á',
  eacute: 'é',
  iacute: 'í',
  oacute: 'ó',
  uacute: 'ú',
  ntilde: 'ñ',
  copy: '©',
  reg: '®',
  trade: '™',
};

const HIDDEN = /<(script|style|template|sup|strike|s|del)\b[^>]*>[^]*?<\/\1\s*>/gi;
const ENTITY = /&(?:#x([\da-f]{1,6})|#(\d{1,7})|(\w+));/gi;

const decode = (entity: string, hex?: string, decimal?: string, name = ''): string => {
  const code = hex ? parseInt(hex, 16) : Number(decimal);
  if (hex || decimal) return code <= 0x10ffff ? String.fromCodePoint(code) : '';
  return NAMED[name] ?? entity;
};

/**
 * The bare words of a text with markup, for places that have one line for them. Marks of footnotes only disturb there, and
 * what is struck out would read as if it held.
 */
export const readPlainText = (html: string): string =>
  html
    .replace(HIDDEN, '')
    .replace(/<[^>]*>/g, ' ')
    .replace(ENTITY, decode)
    .replace(/\s+/g, ' ')
    .replace(/ (?=[.,;:!?)])/g, '')
    .trim();

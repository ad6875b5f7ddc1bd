/** Only the entities that occur in requirement texts. The full list would be larger than the code of the first screen. */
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
 * Converts HTML to plain text for places with room for only one line. Footnote marks are removed because they only
 * distract, and struck-out text because it would look valid.
 */
export const readPlainText = (html: string): string =>
  html
    .replace(HIDDEN, '')
    .replace(/<[^>]*>/g, ' ')
    .replace(ENTITY, decode)
    .replace(/\s+/g, ' ')
    .replace(/ (?=[.,;:!?)])/g, '')
    .trim();

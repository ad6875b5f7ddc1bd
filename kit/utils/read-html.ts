import { Parser } from 'htmlparser2';

export interface HtmlPicture {
  address: string;
  description: string;
}

export interface HtmlRun {
  text: string;
  bold?: boolean;
  italic?: boolean;
  underlined?: boolean;
  struck?: boolean;
  href?: string;
  /** A small picture within the line. A run with an icon has no text. */
  icon?: HtmlPicture;
}

/** A part of the text that starts on a new line: a paragraph, a heading, a list item or a picture. */
export interface HtmlBlock {
  tag: string;
  runs: HtmlRun[];
  /** The number of lists around this block. */
  depth: number;
  /** "•", "3." or "b.". Only the first block of a list item has a marker. */
  marker?: string;
  picture?: HtmlPicture;
}

type Style = Omit<HtmlRun, 'text' | 'icon'>;

interface List {
  marks: 'li-none' | 'li-disc' | 'li-a' | 'numbers';
  count: number;
}

const STYLES: Readonly<Record<string, Style>> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { italic: true },
  em: { italic: true },
  u: { underlined: true },
  ins: { underlined: true },
  strike: { struck: true },
  s: { struck: true },
  del: { struck: true },
};

const HEADING = /^h[1-6]$/;
const BLOCK = /^(?:p|div|h[1-6]|ul|ol|li|tr|table|blockquote|section|article|figure|figcaption|header|footer|hr|pre|dl|dt|dd)$/;
/** Elements whose content is meant for the browser, not for the reader. */
const HIDDEN =
  /^(?:script|style|iframe|object|embed|template|noscript|svg|math|form|select|textarea|button|head|title|audio|video|canvas)$/;
const PICTURE_ADDRESS = /^(?:https?:\/\/|data:image\/(?:png|jpe?g|gif|webp);)/i;
const ICON_ADDRESS = /\/images\/icons\//;

const RAISED: Readonly<Record<string, string>> = { '+': '⁺', '-': '⁻', '(': '⁽', ')': '⁾', ...toMap('⁰¹²³⁴⁵⁶⁷⁸⁹') };
const LOWERED: Readonly<Record<string, string>> = { '+': '₊', '-': '₋', '(': '₍', ')': '₎', ...toMap('₀₁₂₃₄₅₆₇₈₉') };

function toMap(digits: string): Record<string, string> {
  return Object.fromEntries([...digits].map((digit, value) => [String(value), digit]));
}

/** Phones can't raise or lower part of a text, so this uses the superscript and subscript characters of the font. */
const shift = (text: string, figures: Readonly<Record<string, string>>): string =>
  [...text].map((character) => figures[character] ?? character).join('');

/** Some catalogue texts set the list markers with a class, others with the `type` attribute. */
const getMarks = (name: string, { class: classes = '', type }: Record<string, string>): List['marks'] => {
  const named = /\bli-(?:none|disc|a)\b/.exec(classes)?.[0] as List['marks'] | undefined;
  return named ?? (name === 'ul' ? 'li-disc' : type === 'a' ? 'li-a' : 'numbers');
};

const getMarker = ({ marks, count }: List): string | undefined => {
  if (marks === 'li-none') return undefined;
  if (marks === 'li-disc') return '•';
  return marks === 'li-a' && count <= 26 ? `${String.fromCharCode(96 + count)}.` : `${count}.`;
};

const hasContent = ({ text, icon }: HtmlRun): boolean => /[^ \n]/.test(text) || icon !== undefined;

/** Removes blanks and empty lines around the block. Some texts begin or end with thousands of them. */
const trimBlock = (runs: HtmlRun[]): HtmlRun[] => {
  const kept = runs.slice(runs.findIndex(hasContent), runs.findLastIndex(hasContent) + 1);
  const [first] = kept;
  if (first) first.text = first.text.replace(/^[ \n]+/, '');
  const last = kept.at(-1);
  if (last) last.text = last.text.replace(/[ \n]+$/, '');
  return kept;
};

/**
 * Extracts the readable content from untrusted HTML: text with its emphasis, links, lists and pictures. Everything else,
 * above all scripts and frames, is left out.
 */
export const readHtml = (html: string): HtmlBlock[] => {
  const blocks: HtmlBlock[] = [];
  const styles: { name: string; style: Style }[] = [];
  const lists: List[] = [];
  let runs: HtmlRun[] = [];
  let tag = 'p';
  let marker: string | undefined;
  let hidden = 0;
  let figures: Readonly<Record<string, string>> | undefined;

  const endBlock = () => {
    const content = trimBlock(runs);
    runs = [];
    if (content.length === 0) return;
    blocks.push({ tag, runs: content, depth: lists.length, marker });
    marker = undefined;
  };
  const addText = (text: string) => {
    const style = Object.assign({}, ...styles.map((entry) => entry.style)) as Style;
    const isAfterBlank = /[ \n]$/.test(runs.at(-1)?.text ?? ' ');
    const shown = isAfterBlank ? text.replace(/^ /, '') : text;
    if (shown) runs.push({ text: shown, ...style });
  };

  const parser = new Parser({
    onopentag: (name, attributes) => {
      if (HIDDEN.test(name)) hidden += 1;
      if (hidden > 0) return;
      if (BLOCK.test(name)) {
        endBlock();
        tag = HEADING.test(name) ? name : lists.length > 0 || name === 'li' ? 'li' : 'p';
      }
      if (name === 'br') runs.push({ text: '\n' });
      else if (name === 'td' || name === 'th') addText(' ');
      else if (name === 'sup') figures = RAISED;
      else if (name === 'sub') figures = LOWERED;
      else if (name === 'ul' || name === 'ol') {
        lists.push({ marks: getMarks(name, attributes), count: (Number(attributes.start) || 1) - 1 });
      } else if (name === 'li') {
        const list = lists.at(-1) ?? { marks: 'li-disc', count: 0 };
        list.count += 1;
        marker = getMarker(list);
      } else if (name === 'q') addText('“');
      else if (name === 'img' && PICTURE_ADDRESS.test(attributes.src ?? '')) {
        const picture = { address: attributes.src ?? '', description: attributes.alt ?? '' };
        if (ICON_ADDRESS.test(picture.address)) runs.push({ text: '', icon: picture });
        else {
          endBlock();
          blocks.push({ tag, runs: [], depth: lists.length, picture });
        }
      }
      if (name === 'a' && attributes.href) styles.push({ name, style: { href: attributes.href } });
      else if (STYLES[name]) styles.push({ name, style: STYLES[name] });
    },
    ontext: (text) => {
      if (hidden > 0) return;
      const collapsed = text.replace(/[ \t\r\n\f]+/g, ' ');
      addText(figures ? shift(collapsed, figures) : collapsed);
    },
    onclosetag: (name) => {
      if (HIDDEN.test(name)) hidden -= 1;
      if (hidden > 0) return;
      if (name === 'q') addText('”');
      if (BLOCK.test(name)) {
        endBlock();
        tag = lists.length > 0 ? 'li' : 'p';
      }
      if (name === 'ul' || name === 'ol') lists.pop();
      if (name === 'li') marker = undefined;
      if (name === 'sup' || name === 'sub') figures = undefined;
      const place = styles.findLastIndex((entry) => entry.name === name);
      if (place >= 0) styles.splice(place, 1);
    },
  });
  parser.end(html);
  endBlock();
  return blocks;
};

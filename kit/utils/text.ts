/** A letter, accented ones too, or digit, and all that follows up to the next blank. */
const WORD = /[\w\u00C0-\u024F]\S*/g;

let isSentenceCase = false;

/** Spanish, for one, writes titles and buttons like sentences: only their first word starts in upper case. */
export const setSentenceCase = (on: boolean): void => {
  isSentenceCase = on;
};

export const capitalizeFirstLetter = <T>(text: T): T =>
  (typeof text === 'string' ? text.charAt(0).toUpperCase() + text.slice(1) : text) as T;

/** Names of people, in every language. */
export const capitalizeWords = <T>(text: T): T => (typeof text === 'string' ? text.replace(WORD, capitalizeFirstLetter) : text) as T;

/** Titles and labels, as the language in use writes them. */
export const capitalize = <T>(text: T): T => (isSentenceCase ? capitalizeFirstLetter(text) : capitalizeWords(text));

export const initials = <T>(text: T, separator = ' '): T =>
  (typeof text === 'string'
    ? text
        .split(separator)
        .map((part) => part.charAt(0))
        .join('')
        .toUpperCase()
    : text) as T;

/** Breaks a sentence into lines of about the given length; a longer word keeps a line of its own. */
export const splitSentence = (text: string, maximumLength: number): string[] => {
  if (typeof text !== 'string') return text;
  const [first = '', ...words] = text.split(' ');
  const lines = [first];
  for (const word of words) {
    const line = lines[lines.length - 1] ?? '';
    if (line.length + word.length > maximumLength) lines.push(word);
    else lines[lines.length - 1] = `${line} ${word}`;
  }
  return lines;
};

/** Capitals inside a word stay: "Scouts TRV" becomes "scoutsTRV". An absent text gives "". */
export const camelCase = <T = string>(text: T = '' as T): T =>
  (typeof text === 'string'
    ? text.replace(/^\w|[A-Z]|\b\w|\s+/g, (match, index: number) => {
        if (/\s/.test(match)) return '';
        return index === 0 ? match.toLowerCase() : match.toUpperCase();
      })
    : text) as T;

export const removeHTMLTags = <T>(text: T): T => (typeof text === 'string' ? text.replace(/<[^>]+>/g, '').replace(/\s/g, ' ') : text) as T;

export const parseBool = (value: unknown): boolean => (typeof value === 'boolean' ? value : value === 'True' || value === 'true');

export interface BrokenText {
  pieces: [before: string, match: string, after: string];
  matchIndex: 1;
  index: number;
}

/** Splits a text around the first place where the query occurs, compared as plain text. */
export const breakInto = (text: string, query: string, flags = 'i'): BrokenText | undefined => {
  const literal = query.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  const index = text.search(new RegExp(literal, flags.includes('i') ? 'i' : ''));
  if (index < 0) return undefined;
  const end = index + query.length;
  return { pieces: [text.slice(0, index), text.slice(index, end), text.slice(end)], matchIndex: 1, index };
};

export type MaskToken = RegExp | ((character: string, output: string) => boolean);

/** Shapes a text after a pattern of tokens and literals; characters that fit nowhere are dropped. */
export const mask = (value = '', pattern = '', tokens: Record<string, MaskToken> = {}, withTrailingLiterals = false): string => {
  const isToken = (character: string) => Object.prototype.hasOwnProperty.call(tokens, character);
  const accepts = (token: MaskToken | undefined, character: string, output: string) => {
    if (typeof token === 'function') return token(character, output);
    return token instanceof RegExp && character.search(token) >= 0;
  };
  let place = 0;
  let output = '';
  const takeLiterals = () => {
    while (place < pattern.length && !isToken(pattern.charAt(place))) output += pattern.charAt(place++);
  };
  for (const character of value) {
    if (place >= pattern.length) break;
    takeLiterals();
    if (place < pattern.length && accepts(tokens[pattern.charAt(place)], character, output)) {
      output += character;
      place += 1;
    }
  }
  if (withTrailingLiterals) takeLiterals();
  return output;
};

/** A letter, with or without an accent, or a digit, and everything up to the next space. */
const WORD = /[\w\u00C0-\u024F]\S*/g;

let isSentenceCase = false;

/** Some languages, such as Spanish, capitalise only the first word of titles and buttons. */
export const setSentenceCase = (on: boolean): void => {
  isSentenceCase = on;
};

export const capitalizeFirstLetter = <T>(text: T): T =>
  (typeof text === 'string' ? text.charAt(0).toUpperCase() + text.slice(1) : text) as T;

/** Capitalises every word in any language, for the names of people. */
export const capitalizeWords = <T>(text: T): T => (typeof text === 'string' ? text.replace(WORD, capitalizeFirstLetter) : text) as T;

/** Capitalises titles and labels by the rules of the current language. */
export const capitalize = <T>(text: T): T => (isSentenceCase ? capitalizeFirstLetter(text) : capitalizeWords(text));

export const initials = <T>(text: T, separator = ' '): T =>
  (typeof text === 'string'
    ? text
        .split(separator)
        .map((part) => part.charAt(0))
        .join('')
        .toUpperCase()
    : text) as T;

/** Splits a sentence into lines of about the given length. A longer word gets a line of its own. */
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

/** Keeps capitals inside a word: "Scouts TRV" becomes "scoutsTRV". Returns "" for undefined. */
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

/** Splits the text around the first match of the query, which is treated as plain text. */
export const breakInto = (text: string, query: string, flags = 'i'): BrokenText | undefined => {
  const literal = query.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  const index = text.search(new RegExp(literal, flags.includes('i') ? 'i' : ''));
  if (index < 0) return undefined;
  const end = index + query.length;
  return { pieces: [text.slice(0, index), text.slice(index, end), text.slice(end)], matchIndex: 1, index };
};

export type MaskToken = RegExp | ((character: string, output: string) => boolean);

/** Formats a text by a pattern of tokens and fixed characters. Characters that don't fit the pattern are removed. */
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

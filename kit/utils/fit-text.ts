/** The width of a letter, as a share of the text's height. */
const LETTER_WIDTH = 0.54;
const SMALLEST_TEXT = 10;
/** Lines are seldom full: a word that finds no room leaves its place empty. */
const LINE_USE = 0.75;

/** The size at which the text breaks no word and fits into its lines, at most the given one. */
export const fitText = (text: string, fontSize: number, width: number, lines: number): number => {
  const longestWord = Math.max(...text.split(/\s/).map(({ length }) => length), 1);
  const lettersInLine = Math.max(longestWord, text.length / (lines * LINE_USE));
  return Math.min(fontSize, Math.max(SMALLEST_TEXT, Math.floor(width / (lettersInLine * LETTER_WIDTH))));
};

/** The width of a letter, as a share of the text's height. */
const LETTER_WIDTH = 0.54;
const SMALLEST_TEXT = 10;
/** Rather small than broken. */
const SMALLEST_WORD = 9;
/** Lines are seldom full: a word that finds no room leaves its place empty. */
const LINE_USE = 0.75;

/** The letters that differ most from the common width, with the space after each. */
const widthOf = (letter: string): number => {
  if (/[mwMW]/.test(letter)) return 0.89;
  if (/[A-Z]/.test(letter)) return 0.68;
  if (/[ijl.,:'’]/.test(letter)) return 0.28;
  if (/[frt]/.test(letter)) return 0.37;
  return 0.58;
};

/** Names with many wide letters need more than their length says. */
const wordWidth = (word: string): number =>
  Math.max(
    word.length * LETTER_WIDTH,
    [...word].reduce((width, letter) => width + widthOf(letter), 0),
  );

/** The size at which the text breaks no word and fits into its lines, at most the given one. */
export const fitText = (text: string, fontSize: number, width: number, lines = Infinity): number => {
  const longestWord = Math.max(...text.split(/\s/).map(wordWidth), LETTER_WIDTH);
  const fullLine = Math.max((text.length / (lines * LINE_USE)) * LETTER_WIDTH, LETTER_WIDTH);
  const forWord = Math.max(SMALLEST_WORD, Math.floor(width / longestWord));
  const forLines = Math.max(SMALLEST_TEXT, Math.floor(width / fullLine));
  return Math.min(fontSize, forWord, forLines);
};

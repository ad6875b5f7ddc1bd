/** The average width of a letter in relation to the font size. */
const LETTER_WIDTH = 0.54;
const SMALLEST_TEXT = 10;
/** Very small text is better than a word split in two. */
const SMALLEST_WORD = 9;
/** Lines are rarely full, because a word that doesn't fit leaves an empty space. */
const LINE_USE = 0.75;

/** Letter widths in relation to the font size, each including the space after it. Most letters are 0.58 wide. */
const widthOf = (letter: string): number => {
  if (/[mwMW]/.test(letter)) return 0.89;
  if (/[A-Z]/.test(letter)) return 0.68;
  if (/[ijl.,:'’]/.test(letter)) return 0.28;
  if (/[frt]/.test(letter)) return 0.37;
  return 0.58;
};

/** Words with many wide letters need more width than their length suggests. */
const wordWidth = (word: string): number =>
  Math.max(
    word.length * LETTER_WIDTH,
    [...word].reduce((width, letter) => width + widthOf(letter), 0),
  );

/** The largest font size, up to the given one, at which no word is split and the text fits into the given number of lines. */
export const fitText = (text: string, fontSize: number, width: number, lines = Infinity): number => {
  const longestWord = Math.max(...text.split(/\s/).map(wordWidth), LETTER_WIDTH);
  const fullLine = Math.max((text.length / (lines * LINE_USE)) * LETTER_WIDTH, LETTER_WIDTH);
  const forWord = Math.max(SMALLEST_WORD, Math.floor(width / longestWord));
  const forLines = Math.max(SMALLEST_TEXT, Math.floor(width / fullLine));
  return Math.min(fontSize, forWord, forLines);
};

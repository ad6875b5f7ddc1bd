/** The thread colours of all pictures. */
export const thread = {
  white: '#FFFFFF',
  cream: '#FFF3DC',
  sand: '#E9CF9F',
  tan: '#C9A26B',
  yellow: '#FFD23F',
  gold: '#F0A818',
  orange: '#F47B20',
  red: '#D8202F',
  darkRed: '#9C1020',
  pink: '#F7A1A8',
  purple: '#7A4FA3',
  violet: '#B79BDB',
  navy: '#12294D',
  blue: '#1F66B5',
  sky: '#7CC4EE',
  ice: '#D5EEFA',
  teal: '#148C8C',
  mint: '#8FD9B6',
  green: '#2F8F4E',
  darkGreen: '#14573A',
  lime: '#9CC83C',
  brown: '#8A5530',
  darkBrown: '#55321C',
  grey: '#8C97A5',
  silver: '#D3DAE2',
  steel: '#5B6775',
  black: '#1B2230',
} as const;

/**
 * Reads red, green and blue as numbers from 0 to 255, so '#F47B20' gives 244, 123 and 32. It needs
 * all six hex digits: a short '#FFF' or an rgba() colour would yield NaN.
 */
const channels = (color: string): number[] => [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16));

/** `share` 0 gives the first colour, 1 the second. */
export const mixed = (one: string, other: string, share: number): string => {
  const second = channels(other);
  return `#${channels(one)
    .map((value, index) =>
      Math.round(value + ((second[index] ?? value) - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};

/**
 * Moves each channel a share of its way to white: black with the default share becomes '#404040'.
 */
export const lighter = (color: string, share = 0.25): string => mixed(color, '#FFFFFF', share);
/**
 * Moves towards a dark navy, not black, so '#F47B20' becomes '#BA6020' and pure black even turns
 * slightly brighter.
 */
export const darker = (color: string, share = 0.25): string => mixed(color, '#0B1020', share);

/*
 * Builds six small pictures as SVG text, one per exported function, none of which takes arguments
 * or keeps state. Shapes are joined from back to front, since SVG paints later elements over
 * earlier ones; moving a term therefore changes what stays visible. Most shapes sit in a square
 * from 0 to 100, while hills and water run past its sides and down to 150, so they still fill a
 * somewhat larger frame.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, line, mirrored, starPath, turned } from '../svg';
import { compassStar } from './emblem';

const { white, cream, yellow, gold, orange, red, blue, sky, ice, green, darkGreen, lime, brown, silver, purple, violet } = thread;

/**
 * The petals fan out around 50, 46, and the dark green head painted after them hides their bases.
 * Even positions are purple, so -56, -20, 20 and 56 get purple, while -38, 0 and 38 get violet.
 */
export const thistle = (): string =>
  line('M50 58V98', green, 6) + mirrored(area('M50 92C36 92 22 82 14 64L24 68L24 58L34 68L38 60C44 70 48 80 50 92Z', green)) +
  [-56, -38, -20, 0, 20, 38, 56].map((angle, index) => turned(angle, area('M50 44L43 4L50 10L57 4Z', index % 2 === 0 ? purple : violet), 50, 46)).join('') +
  area('M50 32C66 32 72 44 70 52C68 64 60 70 50 70S32 64 30 52C28 44 34 32 50 32Z', darkGreen) +
  line('M36 42L64 62M64 42L36 62M50 36L70 50M50 36L30 50', lime, 2.4);

export const sprig = (): string =>
  line('M50 98C48 74 52 56 50 30', darkGreen, 6) +
  area('M50 34C36 26 36 10 50 0C64 10 64 26 50 34Z', lime) + area('M50 34V0C64 10 64 26 50 34Z', green) +
  mirrored(area('M50 58C46 38 28 28 8 32C12 52 30 62 50 58Z', green) + line('M50 58C38 50 28 42 18 38', lime, 2.5)) +
  mirrored(area('M50 82C48 68 36 60 20 64C24 78 36 86 50 82Z', lime) + line('M50 82C42 76 36 72 30 69', green, 2.2));

export const mussel = (): string =>
  area('M50 4C80 8 92 36 82 62C76 78 62 84 50 84S24 78 18 62C8 36 20 8 50 4Z', ice) +
  [-30, -15, 0, 15, 30].map((angle) => turned(angle, line('M50 78V16', sky, 4.5), 50, 80)).join('') +
  area('M36 80H64L58 94H42Z', sky) +
  area('M-20 78C-8 72 -2 72 8 78S26 86 36 78S54 72 64 78S82 86 92 78S110 72 120 78V150H-20Z', white) + area('M-20 90C-8 84 -2 84 8 90S26 98 36 90S54 84 64 90S82 98 92 90S110 84 120 90V150H-20Z', sky);

export const hillHouse = (): string =>
  dot(74, 24, 12, gold) + area('M-40 96C10 56 52 46 140 66V150H-40Z', green) + area('M-40 106C20 74 66 66 140 84V150H-40Z', darkGreen) +
  box(30, 36, 36, 32, cream) + area('M22 40L48 14L74 40Z', red) + box(43, 48, 11, 20, brown, 2) + box(60, 16, 7, 16, brown) + area('M30 150C32 86 50 82 46 68H54C60 82 52 92 62 150Z', yellow);

export const ascent = (): string =>
  area('M-38 150L36 36L54 62L66 46L140 150Z', darkGreen) + area('M36 36L54 62L66 46L140 150H50Z', darker(darkGreen, 0.35)) + area('M36 36L47 52L40 50L35 56L30 50L26 52Z', white) +
  line('M12 84C28 84 30 70 44 70S58 50 72 34', yellow, 6) + area('M86 12L60 28L80 46Z', yellow) + area(starPath(26, 16, 11, 4.6), white);

/**
 * The shift belongs to the scale: the point 50 lands on 19 + 0.62 * 50 = 50, so the star stays
 * central. Another scale s needs a shift of 50 - 50 * s.
 */
export const calling = (): string =>
  around(8, box(43, 0, 14, 18, silver, 3)) + dot(50, 50, 41, silver) + dot(50, 50, 32, blue) + turned(0, `<g transform="translate(19 19) scale(.62)">${compassStar(white, yellow)}</g>`) + dot(50, 50, 4, orange);


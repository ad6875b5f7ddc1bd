/*
 * Recolours shared symbols for the log screens and frames them as small pictures, with four
 * subjects per programme and a few single ones. The colour tables and the sparkle are worked out
 * once, when the module loads, and logs() then pairs each drawing with its file name. Colours
 * change by replacing quoted values in the symbol's text, so a symbol can only be dyed where it
 * holds exactly the colour asked for.
 */
import { edging } from '../badge';
import { darker, lighter, thread } from '../colors';
import { symbols } from '../symbols';
import { area, around, dot, picture, placed, ring, starPath } from '../svg';
import { compassStar } from '../symbols/emblem';
import type { Picture } from './family';

const { gold, yellow, orange, red, blue, brown, tan, white, navy } = thread;

/** The same symbol in the colour of another programme. */
const dyed = (symbol: string, from: string, to: string): string =>
  symbol.replaceAll(`"${from}"`, `"${to}"`).replaceAll(`"${darker(from, 0.2)}"`, `"${darker(to, 0.2)}"`);

const coin = (ribbon: string): string =>
  around(24, dot(50, 5, 3.4, gold)) + dot(50, 50, 45, gold) + dot(50, 50, 37, ribbon) + ring(50, 50, 37, yellow, 3) + placed(16, 16, 0.68, compassStar(white, yellow));

/**
 * Size is swapped into the finished text, so the shapes keep their coordinates whatever the size.
 * This works only while picture writes the two attributes exactly like this; without a match,
 * replace returns the text unchanged and size has no effect.
 */
const standing = (symbol: string, size = 200): string =>
  picture(200, 200, `<defs>${edging(navy, 1.8)}</defs><g filter="url(#edge)">${placed(16, 14, 1.68, symbol)}</g>`).replace('width="200" height="200"', `width="${size}" height="${size}"`);

const colors: Readonly<Record<string, string>> = { 'thistle-scouts': red, 'sprig-scouts': '#F2B40C', 'mossel-scouts': '#2B6CB8', ascenda: '#1E8A5A' };

/**
 * Nested passes run one after the other, so the second also sees what the first wrote. For
 * thistle-scouts the colour is red itself: the first pass on helpingHands changes nothing, and the
 * second turns blue into red darkened by 0.35.
 */
const perProgram = Object.entries(colors).flatMap(([program, color]): [string, string][] => [
  [`${program}-camping`, dyed(symbols.tent, orange, color)],
  [`${program}-hiking`, dyed(dyed(symbols.boot, brown, color), tan, lighter(color, 0.5))],
  [`${program}-service`, dyed(dyed(symbols.helpingHands, red, color), blue, darker(color, 0.35))],
  [`${program}-payment`, coin(darker(color, 0.15))],
]);

const sparkle = [[18, 22, 12], [82, 18, 9], [88, 70, 12], [14, 78, 9], [50, 8, 6], [48, 93, 6]].map(([x = 0, y = 0, size = 0]) => area(starPath(x, y, size, size * 0.3, 4), white)).join('');

export const logs = (): Picture[] => [
  ...[...perProgram, ['mossel-scouts-long-cruise', symbols.sailboat] as const, ['vocata-service', dyed(symbols.helpingHands, red, '#0C7CFF')] as const, ['trv-coin', coin(red)] as const].map(
    ([name, symbol]) => ({ file: `logs/${name}`, svg: standing(symbol) }),
  ),
  { file: 'payment-logs/coin', svg: standing(coin(red)) },
  { file: 'payment-logs/coin-bg', svg: picture(200, 200, `<g opacity="0.55">${dot(100, 100, 92, 'rgba(255,255,255,0.35)')}${placed(0, 0, 2, sparkle)}</g>`) },
  { file: 'kiv/fund-management-empty', svg: standing(symbols.coins + area(starPath(86, 14, 11, 3.4, 4), yellow) + area(starPath(10, 16, 7, 2.2, 4), yellow), 480) },
  { file: 'kiv/empty-products', svg: standing(symbols.basket, 480) },
];

/*
 * Draws the pictures that go with the path to the zenith rank: two medals, the rank badge, a sheet
 * of paper and a scene for each step. A step holds its light and a function for its figures. Each
 * scene is drawn twice, for a phone and for a wider tablet, by laying the same figures over a
 * landscape of the wanted width.
 */
import { badge, edging } from '../badge';
import { mixed, thread } from '../colors';
import { campGlow, daylight, evening, gold, landscape, litTent, night, type Light } from '../landscape';
import { scenes } from '../scenes';
import { symbols } from '../symbols';
import { area, around, box, dot, line, picture, placed, ring, starPath } from '../svg';
import { compassStar, emblem, laurel } from '../symbols/emblem';
import { hiker, sitting, waving } from '../symbols/figures';
import type { Picture } from './family';
import { rankBadge } from './ranks';

/**
 * The name gold is missing here because it already means the light imported from landscape. The
 * thread of that name is written thread.gold below.
 */
const { white, cream, red, blue, green, orange, yellow, navy, brown, silver, grey, purple } = thread;

/** The application writes a number over the middle. */
const medal = (metal: string, leaf: string, middle: string): string =>
  picture(200, 200, placed(0, 0, 2, around(20, dot(50, 8, 5, metal)) + dot(50, 50, 42, metal) + ring(50, 50, 38, mixed(metal, '#FFFFFF', 0.5), 2) + placed(7, 7, 0.86, laurel(leaf)) + dot(50, 50, 26, middle) + ring(50, 50, 26, mixed(metal, '#0B1020', 0.2), 2)));

/**
 * The sheet has a corner cut off at 45 degrees, and the silver triangle fills the fold. Of the six
 * lines of text the first is dark and thick like a title, and each third one stops at 320 instead
 * of 424, like the end of a paragraph.
 */
const paper = picture(520, 656,
  `<defs>${edging('#C8CED8', 1.2)}</defs><g filter="url(#edge)">${area('M40 24H392L480 112V632H40Z', white)}</g>` + area('M392 24V112H480Z', silver) +
    box(40, 24, 12, 608, '#CE1126') + placed(180, 84, 1.6, emblem('#CE1126')) +
    [280, 316, 352, 388, 424, 460].map((y, index) => line(`M96 ${y}H${index % 3 === 2 ? 320 : 424}`, index === 0 ? navy : silver, index === 0 ? 14 : 10)).join('') +
    line('M96 560C130 520 140 590 170 556S210 540 226 562', blue, 6) + line('M96 584H240', grey, 4) + placed(334, 494, 1.06, symbols.medalRibbon));

interface Step { name: string; light: Light; stars?: boolean; sunAt?: readonly [number, number]; /** Drawn in a field of 900 by 600. */ people: () => string }

/**
 * Turns a finished badge into a part of a larger picture, centred on (x, y). The outer svg tags
 * are cut off, and key goes before each id and each url reference, so "edge" becomes "one-edge" in
 * both places. Two badges in one scene need different keys, or they would share ids. The badge is
 * taken as 240 units wide: size 190 gives a scale of about 0.79.
 */
const sewn = (name: keyof typeof symbols, ground: string, rim: string, x: number, y: number, size: number, key: string): string => {
  const svg = badge({ form: 'round', ground, rim, scene: scenes.rays, symbol: symbols[name], symbolScale: 1.55 });
  // Several badges in one picture need different ids for cloth, weave and edge.
  return placed(x - size / 2, y - size / 2, size / 240, svg.replace(/^<svg[^>]*>|<\/svg>$/g, '').replace(/(id="|url\(#)(\w+)/g, `$1${key}-$2`));
};

/**
 * Within a scene, later shapes cover earlier ones, so the table of the leader conference comes
 * after the people sitting behind it. In keystone-scout the sun stands at (450, 342) of the phone
 * picture, inside the field of the arch, which runs there from about 249 to 652 across and 96 to
 * 498 down.
 */
const steps: readonly Step[] = [
  { name: 'keystone-scout', light: evening, sunAt: [0.5, 0.57], people: () => `<defs>${edging('#4A0820', 1.4)}</defs>` + placed(275, 150, 3.5, `<g filter="url(#edge)">${symbols.arch}</g>`) + hiker(222, 500, 150, '#E2A56F', red, green) + hiker(690, 510, 140, '#8C5630', blue, orange) },
  { name: 'scout-spirit', light: night, stars: true, people: () => litTent(190, 480, 170, orange) + campGlow(450, 505, 130, symbols.campfire) + sitting(325, 510, 130, '#F4C29A', yellow) + sitting(575, 510, 130, '#8C5630', red, true) + litTent(745, 470, 120, '#3F9BD0') },
  { name: 'merit-badges', light: daylight, people: () => line('M-10 90Q450 230 910 90', cream, 7) + sewn('canoe', '#9AD4F5', '#1B55A0', 170, 205, 190, 'one') + sewn('firstAidKit', '#FBD3B0', thread.gold, 450, 240, 220, 'two') + sewn('leaf', '#F6D98A', '#2C6B3A', 730, 205, 190, 'three') + waving(450, 540, 170, '#B97845', orange, red, '#2A2024') },
  { name: 'leadership', light: gold, people: () => hiker(600, 490, 190, '#B97845', '#F2C14E', green) + hiker(440, 502, 150, '#F4C29A', '#3F9BD0', orange) + hiker(310, 508, 135, '#8C5630', '#8FD9B6', blue) + hiker(195, 512, 125, '#F4C29A', '#F7A1A8', purple) + box(676, 296, 7, 200, brown, 3) + area('M683 300L760 322L683 346Z', yellow) },
  { name: 'scout-service', light: daylight, people: () => placed(285, 230, 3.3, symbols.bridge) + waving(180, 520, 165, '#E2A56F', red, yellow, '#5A3420') + waving(720, 520, 165, '#633B22', orange, blue, '#1B2230') },
  { name: 'leader-conference', light: gold, sunAt: [0.5, 0.52], people: () => sitting(290, 500, 190, '#E2A56F', blue) + sitting(610, 500, 190, '#B97845', green, true) + placed(320, 170, 1.1, symbols.speech) + placed(490, 130, 1.3, symbols.speech) + box(400, 440, 100, 12, brown, 5) + box(443, 450, 14, 50, brown) + placed(424, 404, 0.5, symbols.book) },
  { name: 'life-statement', light: night, stars: true, people: () => area('M240 600C300 470 380 400 450 390S620 470 680 600Z', '#1E3F6E') + hiker(440, 400, 150, '#F4C29A', orange, red) + placed(560, 90, 1.4, compassStar()) + area(starPath(230, 130, 14, 5), white) },
];

/**
 * Places are shares of the picture, but sizes are fixed, so a wider picture moves the trees
 * outwards without making them larger: the one at 0.97 stands at 873 on a phone and at 1358 on a
 * tablet.
 */
const trees = (width: number): { x: number; y: number; size: number }[] =>
  [[0.03, 0.92, 250], [0.97, 0.94, 270], [0.09, 0.8, 140], [0.91, 0.8, 150], [0.15, 0.76, 90], [0.85, 0.76, 95]].map(([x = 0, y = 0, size = 0]) => ({ x: x * width, y: y * 600, size }));

/**
 * The figures are enlarged by 1.15, and the offsets keep their middle in the middle: 450 lands at
 * 450.5 for a width of 900 and at 700.5 for 1400. Downwards the point that stays in place is about
 * 513, close to the feet of most figures, so they grow upwards from the ground.
 */
const scene = ({ light, stars, sunAt = [0.5, 0.34], people }: Step, width: number): string =>
  picture(width, 600, landscape({ width, height: 600, light, stars, horizon: 0.6, sunAt, trees: trees(width) }) + placed((width - 900) / 2 - 67, -77, 1.15, people()));

/**
 * Rank 7 must keep its entry in the table of looks, because rankBadge would otherwise return empty
 * text for three of these files.
 */
export const zenithPath = (): Picture[] => [
  { file: 'zenith-path/medal-completed', svg: medal('#E3A72C', '#B87A12', white) },
  { file: 'zenith-path/medal-pending', svg: medal('#C3C9D2', '#9CA5B2', white) },
  { file: 'zenith-path/rank', svg: rankBadge(7) },
  { file: 'zenith-path/ptz-pdf', svg: paper },
  { file: 'general/unit-zenith', svg: rankBadge(7) },
  { file: 'shared/assets/images/general/unit-zenith.png', svg: rankBadge(7) },
  ...steps.flatMap((step) => [
    { file: `zenith-path/phone/${step.name}`, svg: scene(step, 900), quality: 72 },
    { file: `zenith-path/tablet/${step.name}`, svg: scene(step, 1400), quality: 72 },
  ]),
];

/*
 * Draws the onboarding slides, their backgrounds, the picture of the application on a phone and
 * the portraits of the year summary with their patterns. Small helpers place people, rank badges,
 * panels and bars by coordinates, and the slides put them together as strings of SVG, where later
 * parts cover earlier ones. Rank badges are whole pictures of their own, so they are inlaid with
 * prefixed ids to keep their gradients and filters apart from those around them. The list at the
 * end gives each picture its size, file name and quality.
 */
import { edging } from '../badge';
import { thread } from '../colors';
import { campGlow, landscape, litTent, night } from '../landscape';
import { symbols, type SymbolName } from '../symbols';
import { area, box, dot, line, mirrored, picture, placed, starPath, strewn } from '../svg';
import { compassStar } from '../symbols/emblem';
import { person, skins, type Person } from '../symbols/faces';
import type { Picture } from './family';
import { rankBadge } from './ranks';

const { white, red, blue, green, orange, yellow, navy, silver, grey, sky, lime } = thread;

/**
 * These people appear both on the slides or the phone and in the year summary, so a change to one
 * shows in several pictures.
 */
const girl: Person = { skin: skins.brown, hair: 'ponytail', hairColor: '#2A2024', shirt: '#C2A878', scarf: red, ground: '#FBE08A' };
const boy: Person = { skin: skins.light, hair: 'parting', hairColor: '#5A3420', shirt: '#C2A878', scarf: red, ground: '#BFE6F2' };
const youngGirl: Person = { skin: skins.light, hair: 'buns', hairColor: '#5A3420', shirt: '#1D4E9E', scarf: yellow, ground: '#F7C7CC' };
const youngBoy: Person = { skin: skins.deep, hair: 'curly', hairColor: '#2A2024', shirt: '#1D4E9E', scarf: yellow, ground: '#CFE0A8' };
const mother: Person = { skin: skins.brown, hair: 'waves', hairColor: '#3A241C', shirt: '#148C8C', ground: '#FFD9B0', grown: true, extras: ['earrings'] };

/**
 * Shows a person in a circle centred on x and y. The name becomes the id of the clip path, so it
 * must be unique within a picture. With size 330 the scale is 1.375: the person is cut at radius
 * 159.5 and the frame reaches 177, which leaves a ring of 17.5.
 */
const round = (name: string, look: Person, x: number, y: number, size: number, frame: string = white): string =>
  `<clipPath id="${name}"><circle cx="120" cy="120" r="116"/></clipPath>` +
  dot(x, y, size / 2 + 12, frame) + placed(x - size / 2, y - size / 2, size / 240, `<g clip-path="url(#${name})">${person(look)}</g>`);

/** Places another picture inside this one. Its ids get their own prefix. */
const inlaid = (svg: string, key: string, x: number, y: number, scale: number): string =>
  placed(x, y, scale, svg.replace(/^<svg[^>]*>|<\/svg>$/g, '').replace(/(id="|url\(#)(\w+)/g, `$1${key}-$2`));

/**
 * Centres the badge on x and y. The prefix contains only the rank's id, so showing the same rank
 * twice in one picture would repeat its ids.
 */
const rank = (id: number, x: number, y: number, size: number): string => inlaid(rankBadge(id), `rank${id}`, x - size / 2, y - size / 2, size / 240);

/**
 * The share runs from 0 to 1. The coloured part lies over the grey one, and a share above 1 would
 * stick out.
 */
const bar = (x: number, y: number, width: number, share: number, color: string): string =>
  box(x, y, width, 18, '#DCE2EA', 9) + box(x, y, width * share, 18, color, 9);

/**
 * The shadow is drawn first, shifted right and down, so that the panel covers all but its edge.
 */
const panel = (x: number, y: number, width: number, height: number): string =>
  box(x + 4, y + 10, width, height, 'rgba(4,10,28,0.35)', 34) + box(x, y, width, height, '#F7F9FC', 34);

/**
 * A panel with a rank badge, a line in place of its name and a progress bar. For width 640 and
 * share 0.7, the bar is 640 - 240 = 400 wide and 280 of it is coloured. The end of the name line
 * is an absolute position, hence x is added to 66% of the width.
 */
const row = (id: number, y: number, share: number, color: string, x = 110, width = 680): string =>
  panel(x, y, width, 170) + rank(id, x + 92, y + 85, 140) + line(`M${x + 192} ${y + 54}H${x + width * 0.66}`, navy, 18) + bar(x + 184, y + 96, width - 240, share, color);

/**
 * Each key becomes a file name below onboarding/. The coordinates are meant for the field of 900
 * by 1200 that journeys() gives these drawings.
 */
const slides: Readonly<Record<string, () => string>> = {
  advancement: () => row(3, 150, 1, green) + row(4, 350, 0.7, orange, 150, 640) + row(5, 550, 0.35, blue) + dot(756, 184, 42, green) + line('M736 184L750 200L778 168', white, 11),
  'path-to-zenith': () =>
    area('M60 800L450 210L840 800Z', '#4C7FB8') + area('M450 210L840 800H520Z', '#2F5E96') + area('M450 210L537 342L500 330L470 372L430 334L363 342Z', white) +
    line('M330 780C620 740 660 690 480 640S330 560 470 500S520 420 452 330', yellow, 13).replace('/>', ' stroke-dasharray="4 26"/>') +
    [[330, 780], [580, 712], [480, 640], [398, 570], [470, 500], [508, 436], [462, 362]].map(([x = 0, y = 0], index) => dot(x, y, 33 - index * 1.5, index < 4 ? thread.gold : silver) + dot(x, y, 24 - index, white) + `<text x="${x}" y="${y + 12}" text-anchor="middle" font-family="DejaVu Sans, sans-serif" font-weight="bold" font-size="32" fill="${index < 4 ? '#A87208' : grey}">${index + 1}</text>`).join('') +
    placed(350, 20, 2, compassStar()),
  events: () =>
    panel(130, 170, 640, 600) + area('M130 300V204Q130 170 164 170H736Q770 170 770 204V300Z', '#CE1126') + mirrored(box(250, 130, 26, 90, silver, 13), 450) + line('M330 240H570', white, 22) +
    Array.from({ length: 20 }, (_, index) => {
      // Five columns and four rows of days: index 6 lies in column 1 and row 1, at 320 and 459.
      const [x, y] = [190 + (index % 5) * 130, 355 + Math.floor(index / 5) * 104];
      // The two round days carry the tent and the flag, which are placed below by fixed
      // coordinates. Choosing other days means moving those symbols too: the tent, 60 wide from
      // 290 and 429, is centred on day 6.
      return [6, 13].includes(index) ? dot(x, y, 40, index === 6 ? lime : sky) : box(x - 32, y - 32, 64, 64, '#E4E9F0', 14);
    }).join('') +
    placed(290, 429, 0.6, symbols.tent) + placed(549, 532, 0.62, symbols.flag) + placed(600, 620, 1.9, symbols.clock),
  'scout-connection': () =>
    round('parent', mother, 260, 330, 330) + round('child', girl, 640, 560, 300) + line('M400 420C470 440 480 470 500 490', yellow, 12).replace('/>', ' stroke-dasharray="4 24"/>') + placed(560, 190, 1.7, symbols.heart) + placed(180, 600, 1.7, symbols.safeShield),
  'switch-scouts': () =>
    round('first', youngGirl, 220, 350, 220, silver) + round('second', boy, 450, 480, 320, yellow) + round('third', youngBoy, 690, 350, 220, silver) + dot(566, 596, 44, green) + line('M546 596L561 612L589 580', white, 11) +
    line('M300 190C390 130 510 130 600 190', white, 14) + area('M286 216L290 158L336 194ZM614 216L610 158L564 194Z', white) + panel(220, 700, 460, 110) + line('M290 755H520', navy, 20) + area('M590 740H640L615 770Z', grey),
};

/**
 * A symbol at scale 0.9 is 90 wide, which leaves a margin of 18 on each side of the tile of 126.
 */
const small = (name: SymbolName, x: number, y: number, color: string): string => box(x, y, 126, 126, color, 26) + placed(x + 18, y + 18, 0.9, symbols[name]);

/** The application on a phone. The lower part fades out, because text covers it. */
const phone = (): string =>
  `<defs><linearGradient id="fade" x1="0" y1="0" x2="0" y2="1"><stop offset="0.45" stop-color="#FFFFFF"/><stop offset="0.8" stop-color="#FFFFFF" stop-opacity="0.12"/></linearGradient><mask id="foot"><rect width="538" height="1348" fill="url(#fade)"/></mask></defs><g mask="url(#foot)">` +
  box(8, 8, 640, 1332, '#05090F', 76) + box(28, 28, 600, 1292, '#12294D', 58) + area('M28 250V86Q28 28 86 28H628V250Z', '#CE1126') + line('M80 128H240', white, 18) + line('M80 170H180', '#F0A0A8', 12) +
  round('owner', girl, 440, 138, 120) + box(60, 300, 560, 250, '#F7F9FC', 30) + rank(5, 170, 425, 210) + line('M290 380H470', navy, 18) + bar(282, 420, 300, 0.6, orange) + line('M290 486H400', grey, 12) +
  small('canoe', 60, 590, '#9AD4F5') + small('firstAidKit', 206, 590, '#FBD3B0') + small('tent', 352, 590, '#BFE3A0') + small('palette', 60, 736, '#F7C4CF') + small('rocket', 206, 736, '#DDEBA2') + small('camera', 352, 736, '#D9CBF2') +
  box(60, 900, 560, 180, '#F7F9FC', 30) + box(60, 1110, 560, 180, '#F7F9FC', 30) + '</g>';

/**
 * Positions are shares of the field, but sizes are absolute and don't grow with it. The trees get
 * larger and lower towards both sides, which keeps the middle open.
 */
const forestEdge = (width: number, height: number): { x: number; y: number; size: number }[] =>
  [[0.02, 0.86, 420], [0.2, 0.83, 230], [0.34, 0.82, 150], [0.7, 0.82, 170], [0.84, 0.84, 260], [1, 0.87, 440]].map(([x = 0, y = 0, size = 0]) => ({ x: x * width, y: y * height, size }));

/**
 * Both night backgrounds share one landscape. With camp, a lit tent and a fire stand in it;
 * otherwise a translucent dark layer dims the whole picture.
 */
const nightLand = (camp: boolean): string =>
  picture(1080, 1920, landscape({ width: 1080, height: 1920, light: night, horizon: 0.74, sunAt: [0.78, 0.1], stars: true, starlight: 0.3, trees: forestEdge(1080, 1920) }) + (camp ? litTent(330, 1640, 210, orange) + campGlow(620, 1650, 120, symbols.campfire) : box(0, 0, 1080, 1920, 'rgba(8,20,48,0.45)')));

const confetti = (colors: readonly string[]): string =>
  strewn(44, 780, 560).map(([left, top], index) => {
    const [x, y] = [Math.round(left + 10), Math.round(top + 10)];
    const color = colors[index % colors.length] ?? white;
    // Every third piece is a star, the others are strips turned around their own place. Index 4 is
    // a square of 12, turned by 164 degrees. With four colours, the stars still go through all of
    // them, because 3 and 4 share no divisor.
    return index % 3 === 0 ? area(starPath(x, y, 15, 6), color) : `<rect x="${x}" y="${y}" width="${index % 2 ? 20 : 12}" height="12" rx="3" fill="${color}" transform="rotate(${index * 41} ${x} ${y})"/>`;
  }).join('');

/**
 * The confetti lies behind the person and the rank badge in front. At scale 2.78 the person is
 * about 667 high and, starting at 132, ends just at the lower edge of the 800. The filter keeps
 * its plain id "edge", while the inlaid badge has prefixed ones.
 */
const portrait = (look: Person, rankId: number, colors: readonly string[]): string =>
  picture(800, 800, `<defs>${edging(navy, 1.6)}</defs>` + confetti(colors) + placed(70, 132, 2.78, `<g filter="url(#edge)">${person({ ...look, ground: '' })}</g>`) + rank(rankId, 660, 640, 230));

/** Shown behind the slides at a tenth of its strength. */
const pattern = (names: readonly SymbolName[]): string =>
  picture(800, 1400, Array.from({ length: 28 }, (_, index) => `<g transform="rotate(${(index % 5) * 9 - 18} ${(index % 4) * 200 + 100} ${Math.floor(index / 4) * 200 + 100})">${placed((index % 4) * 200 + 40, Math.floor(index / 4) * 200 + 40, 1.2, symbols[names[index % names.length] ?? 'tent'])}</g>`).join(''));

/**
 * The pattern repeats these in order over its 28 places, so seven names appear four times each.
 * Since a row holds four, each row starts with a different one.
 */
const scoutThings: readonly SymbolName[] = ['tent', 'compass', 'canoe', 'campfire', 'backpack', 'mountains', 'boot'];
const youngThings: readonly SymbolName[] = ['wren', 'kite', 'leaf', 'finch', 'paw', 'sun', 'fox'];

/**
 * The lists of symbols are copied before reverse(), which changes an array in place and would
 * otherwise alter the shared lists. The reversed order gives the "f" backgrounds another
 * arrangement of the same symbols.
 */
export const journeys = (): Picture[] => [
  ...Object.entries(slides).map(([name, draw]) => ({ file: `onboarding/${name}`, svg: picture(900, 1200, draw()), quality: 78 })),
  { file: 'onboarding/background', svg: nightLand(true), quality: 70 },
  { file: 'onboarding/slide-background', svg: nightLand(false), quality: 65 },
  { file: 'onboarding/app', svg: picture(538, 1348, phone()), quality: 78 },
  { file: 'year-summary/scouts-trv-m', svg: portrait({ ...boy, extras: ['hat'], hatColor: '#8B6B3E' }, 7, [white, yellow, red, lime]) },
  { file: 'year-summary/scouts-trv-f', svg: portrait(girl, 7, [white, yellow, red, lime]) },
  { file: 'year-summary/sprig-scouts-m', svg: portrait({ ...youngBoy, extras: ['cap'], hatColor: '#1D4E9E' }, 11, [white, red, blue, green]) },
  { file: 'year-summary/sprig-scouts-f', svg: portrait(youngGirl, 11, [white, red, blue, green]) },
  ...['m', 'f'].flatMap((who) => [
    { file: `year-summary/scouts-trv-${who}-background`, svg: pattern(who === 'm' ? scoutThings : [...scoutThings].reverse()), quality: 35 },
    { file: `year-summary/sprig-scouts-${who}-background`, svg: pattern(who === 'm' ? youngThings : [...youngThings].reverse()), quality: 35 },
  ]),
];


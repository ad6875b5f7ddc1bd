/*
 * Draws people, buildings, care, learning and service emblems as SVG strings, assembled once on
 * import. Motifs needed more than once, or with changing colours, are first defined as a path, a
 * finished string or a small function, and the exported object then combines them with the shape
 * helpers. Those constants have to stand above the object, because its values are computed
 * immediately rather than on request. Within a drawing the order of the terms is the stacking
 * order: clothing details follow the figure they are worn on, and windows follow their wall.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, line, mirrored, oval, placed, ring, starPath, turned } from '../svg';
import { laurel } from './emblem';

/**
 * Skin tones are not part of this palette. They appear as hex literals in family, friends, scout,
 * leader and the hand drawings, so adjusting a tone means changing each place that uses it. Eyes
 * and mouth take black and darkBrown from here whatever the skin colour, which keeps faces
 * consistent between figures.
 */
const { white, cream, sand, tan, yellow, gold, orange, red, darkRed, navy, blue, sky, ice, green, darkGreen, lime, brown, darkBrown, silver, grey, steel, teal, mint, pink, purple, violet, black } = thread;

/**
 * Bare path data rather than markup, so that each user picks its own fill and size. The outline is
 * symmetric about x 50, with the notch at y 26 and the point at y 90. Users rely on that to centre
 * it: helpingHands scales by 0.52 and shifts by 24, giving 24 + 0.52 × 50 = 50, and bridgeOfHands
 * gets the same middle from 34 + 0.32 × 50. Moving the axis would push those small hearts off
 * centre.
 */
const heartPath = 'M50 90C20 66 4 50 6 30C8 8 38 4 50 26C62 4 92 8 94 30C96 50 80 66 50 90Z';
/**
 * Head and shoulders, painted from back to front: shirt, face, hair, eyes, mouth. The hair fits
 * the head circle, which has its centre at 50,36 and radius 24: it starts and ends at x 26 and 74,
 * the circle's full width, and its curve peaks at y 12, exactly the top of the head. Changing the
 * radius therefore means redrawing the hair. One eye at x 42 is given and mirrored to 58. Scout
 * and leader add scarf, hat or stars afterwards, so these land on top of the shirt.
 */
const bust = (skin: string, hair: string, shirt: string): string => area('M8 98C8 70 26 62 50 62S92 70 92 98Z', shirt) + dot(50, 36, 24, skin) + area('M26 36C22 4 78 4 74 36C64 24 36 24 26 36Z', hair) + mirrored(dot(42, 38, 3, black)) + line('M42 46Q50 53 58 46', darkBrown, 3.4);
/**
 * Two larger figures stand side by side and a smaller one is painted last, so it stands in front
 * of both. The scaled shoulders of the pair span about 4 to 52 and 48 to 96, overlapping slightly
 * in the middle. The third is centred by 27 + 0.46 × 50 = 50 and reaches down to about y 91, where
 * the others end near 71, which makes it look closer.
 */
const family = placed(0, 16, 0.56, bust('#F4C29A', darkBrown, blue)) + placed(44, 16, 0.56, bust('#B97845', black, red)) + placed(27, 46, 0.46, bust('#E2A56F', brown, yellow));
/**
 * The discs are stacked so that the radius 24 one, in a darker shade of the star's own colour,
 * shows as a rim 4 wide around the radius 20 middle. Anything laid on the badge should stay within
 * that radius of 20, as the white star of radius 13 in policeStar does. The 7 is an extra argument
 * that the other starPath calls here leave to its default.
 */
const badgeStar = (color: string, middle: string): string => area(starPath(50, 50, 47, 28, 7), color) + dot(50, 50, 24, darker(color, 0.3)) + dot(50, 50, 20, middle);
/**
 * A dome with a flat lower edge at y 48, rising to y 18 at its highest, since the control points
 * at y 8 only pull the curve towards them. In chef the band starts at y 46, overlapping the dome
 * by 2 so that no gap opens between them, and the round puffs share its white so their joins
 * disappear.
 */
const cap = (color: string): string => area('M12 48C12 8 88 8 88 48Z', color);

/**
 * Repeated parts come from coordinate tables. The = 0 defaults satisfy strict index checking;
 * every pair listed has both numbers, so they do not take effect. In coins each stack is listed
 * from the bottom up: coins are 12 high but 10 apart, so each covers the top 2 of the one below.
 * The pair 24,80 gives a box from x 4 to 46 and a highlight from 12 to 38. The gold facets of
 * starAward use fixed corners worked out for a star centred at 50,53 with radius 50, such as the
 * tip at 50,3, so both must change together.
 */
export const people = {
  heart: area(heartPath, red) + line('M20 36C20 26 26 20 34 20', pink, 6),
  helpingHands: placed(24, 0, 0.52, area(heartPath, red)) + area('M4 56L20 50C32 50 40 60 54 60C64 60 62 70 54 72H40C54 74 70 62 82 54C94 50 98 58 92 64C76 80 64 90 46 90C30 90 22 84 4 84Z', '#E2A56F') + box(0, 52, 13, 36, blue, 3),
  handshake: area('M0 30L20 24L44 34L34 58L12 66L0 62Z', '#F4C29A') + area('M100 30L80 24L52 32L32 46C36 56 48 52 56 46L78 68C86 70 88 62 84 58L100 62Z', '#A9683A') + area('M34 58L60 80C66 84 72 78 68 72L78 70L56 46L40 52Z', '#F4C29A') + line('M52 62L64 74M60 56L74 68', darker('#F4C29A', 0.3), 3) + box(-2, 26, 11, 42, blue, 2) + box(91, 26, 11, 42, red, 2),
  family,
  friends: placed(-4, 24, 0.62, bust('#E2A56F', black, green)) + placed(42, 24, 0.62, bust('#F4C29A', orange, purple)) + placed(36, 0, 0.28, area(heartPath, red)),
  scout: bust('#E2A56F', darkBrown, tan) + area('M30 66L50 82L70 66L66 60H34Z', red) + area('M46 80L38 98H62L54 80Z', red) + dot(50, 80, 4.5, gold) + oval(50, 22, 38, 7, brown) + area('M28 20C28 2 42 4 50 8C58 4 72 2 72 20Z', darker(tan, 0.1)),
  leader: bust('#B97845', darkBrown, tan) + area('M30 66L50 82L70 66L66 60H34Z', darkGreen) + area(starPath(78, 78, 14, 6), yellow) + area(starPath(24, 82, 8, 3.6), yellow),
  speech: area('M8 12H92Q98 12 98 20V62Q98 70 90 70H48L28 90V70H10Q2 70 2 62V20Q2 12 8 12Z', white) + dot(28, 41, 6.5, blue) + dot(50, 41, 6.5, red) + dot(72, 41, 6.5, gold),
  megaphone: turned(-14, area('M14 36L78 10V82L14 58Z', red) + box(4, 35, 18, 24, white, 5) + area('M24 60H42L48 90H32Z', darkRed) + oval(78, 46, 9, 36, white) + oval(78, 46, 4, 18, darkRed)) + line('M90 18L98 8M94 38H100', yellow, 5),
  microphone: box(33, 4, 34, 56, silver, 17) + line('M36 20H64M36 32H64M36 44H64', steel, 3.4) + line('M20 42C20 82 80 82 80 42', red, 7) + line('M50 72V90M30 92H70', red, 7),
  flag: box(10, 4, 7, 92, brown, 3) + dot(13.5, 5, 6, gold) + area('M17 12C38 2 58 24 92 12V56C58 68 38 46 17 56Z', red) + area('M17 26C38 16 58 38 92 26V41C58 53 38 31 17 41Z', white) + area(starPath(34, 32, 11, 4.7), gold),
  townhouse: area('M4 44L28 20L52 44Z', red) + box(8, 44, 40, 48, cream) + box(52, 16, 40, 76, sky) + box(48, 10, 48, 9, navy, 3) + [[60, 28], [76, 28], [60, 46], [76, 46]].map(([x = 0, y = 0]) => box(x, y, 9, 11, yellow, 1)).join('') + box(22, 66, 13, 26, brown, 2) + box(14, 50, 9, 10, blue, 1) + box(33, 50, 9, 10, blue, 1) + box(66, 70, 13, 22, navy, 2),
  capitol: line('M50 4V14', brown, 4) + area('M51 3L66 8L51 13Z', red) + area('M30 36C30 8 70 8 70 36Z', mint) + box(22, 34, 56, 8, white, 2) + [14, 30, 46, 62, 78].map((x) => box(x, 50, 8, 30, white)).join('') + box(6, 42, 88, 9, cream, 2) + box(4, 79, 92, 11, silver, 2),
  house: box(66, 12, 11, 24, darkRed) + area('M2 50L50 8L98 50Z', red) + box(14, 48, 72, 44, cream) + box(42, 60, 18, 32, brown, 2) + box(21, 58, 15, 15, sky, 2) + box(66, 58, 14, 15, sky, 2) + dot(55, 77, 2, gold),
  scales: box(46, 8, 8, 76, gold, 3) + box(28, 82, 44, 9, gold, 4) + line('M12 26Q50 14 88 26', gold, 6) + mirrored(line('M16 27L4 58M16 27L28 58', tan, 3) + area('M0 58H32C30 74 2 74 0 58Z', yellow)) + dot(50, 10, 7, yellow),
  gavel: turned(-38, box(28, 20, 44, 28, brown, 4) + box(22, 16, 11, 36, darkBrown, 4) + box(67, 16, 11, 36, darkBrown, 4) + box(46, 46, 9, 52, tan, 4)) + box(6, 84, 54, 10, darkBrown, 4),
  safeShield: area('M50 4C66 14 80 16 92 16C94 54 82 82 50 96C18 82 6 54 8 16C20 16 34 14 50 4Z', blue) + area('M50 4C66 14 80 16 92 16C94 54 82 82 50 96Z', navy) + line('M28 50L44 66L74 32', white, 11),
  locked: line('M28 46V32C28 2 72 2 72 32V46', silver, 10) + box(14, 42, 72, 50, gold, 9) + dot(50, 62, 8, navy) + area('M46 64H54L58 82H42Z', navy),
  medicalCross: box(4, 4, 92, 92, green, 20) + area('M38 18H62V38H82V62H62V82H38V62H18V38H38Z', white),
  firstAidKit: line('M36 24V12H64V24', steel, 7) + box(4, 22, 92, 66, orange, 10) + box(4, 22, 92, 14, red, 8) + dot(50, 58, 22, green) + area('M45 43H55V53H65V63H55V73H45V63H35V53H45Z', white),
  bandage: turned(-40, box(2, 32, 96, 36, sand, 18) + box(32, 32, 36, 36, cream) + [[42, 42], [58, 42], [42, 58], [58, 58], [50, 50]].map(([x = 0, y = 0]) => dot(x, y, 2.8, brown)).join('')),
  stethoscope: line('M20 8V34C20 62 62 62 62 34V8M41 56C41 100 84 96 84 62', navy, 7) + dot(84, 50, 13, silver) + dot(84, 50, 6, steel) + dot(20, 8, 5, silver) + dot(62, 8, 5, silver),
  inclusion: ring(50, 50, 44, blue, 7) + dot(50, 24, 8, white) + line('M22 38L50 42L78 38M50 42V60M50 60L36 80M50 60L64 80', white, 8),
  dove: area('M2 36C12 34 14 24 26 24C40 24 42 40 52 46C58 30 74 8 96 6C98 34 88 54 72 62C90 66 96 74 98 82C74 90 46 86 30 70C14 62 18 44 2 36Z', white) + area('M52 46C58 30 74 8 96 6C84 22 74 40 66 58Z', ice) + dot(24, 33, 3, black) + line('M4 40C0 52 4 62 12 70', green, 4) + oval(1, 52, 7, 4, lime) + oval(13, 60, 7, 4, lime),
  candle: box(32, 42, 36, 50, cream, 4) + area('M32 42H68V56C62 66 60 52 54 58C48 68 44 50 32 60Z', white) + line('M50 42V32', darkBrown, 4) + area('M50 2C56 14 64 18 62 28A12 10 0 0 1 38 28C36 18 46 14 50 2Z', orange) + area('M50 14C54 22 56 24 55 29A6 5 0 0 1 45 29C44 24 48 20 50 14Z', yellow) + box(16, 88, 68, 9, gold, 4),
  book: mirrored(area('M50 24C38 12 18 12 4 18V82C18 76 38 76 50 88Z', white) + line('M14 34C22 31 32 32 40 36M14 48C22 45 32 46 40 50M14 62C22 59 32 60 40 64', grey, 3.6)) + line('M2 88C18 80 38 82 50 94C62 82 82 80 98 88', red, 6) + area('M66 18L76 15V44L71 38L66 46Z', red),
  books: box(8, 70, 80, 20, red, 4) + box(16, 72, 70, 15, cream, 2) + box(14, 48, 80, 20, blue, 4) + box(16, 51, 70, 14, cream, 2) + box(6, 26, 78, 20, green, 4) + box(14, 29, 68, 14, cream, 2) + area('M36 22C32 6 50 8 50 14C50 8 68 6 64 22C60 30 40 30 36 22Z', red) + line('M50 12V4', brown, 3),
  scroll: box(16, 14, 66, 70, cream, 2) + oval(16, 18, 9, 8, sand) + box(14, 8, 70, 15, sand, 7) + box(14, 78, 70, 15, sand, 7) + line('M28 36H70M28 48H70M28 60H54', brown, 4) + dot(68, 66, 9, red),
  letter: box(4, 18, 92, 64, white, 7) + area('M6 22L50 58L94 22', sky) + line('M8 24L50 58L92 24', navy, 4) + line('M8 78L36 50M92 78L64 50', grey, 3) + dot(50, 58, 10, red),
  clipboard: box(14, 12, 72, 82, brown, 7) + box(22, 24, 56, 62, white, 2) + box(34, 4, 32, 17, silver, 5) + [36, 52, 68].map((y) => line(`M29 ${y}L33 ${y + 4}L40 ${y - 4}`, green, 4) + line(`M48 ${y}H70`, grey, 4)).join(''),
  pen: turned(42, box(38, 2, 24, 62, blue, 4) + box(38, 14, 24, 7, gold) + area('M38 64H62L52 94H48Z', silver) + line('M50 72V88', navy, 3)) + line('M52 92H94', red, 5),
  coins: [[24, 80], [24, 70], [24, 60], [62, 80], [62, 70], [62, 60], [62, 50], [62, 40]].map(([x = 0, y = 0]) => box(x - 20, y, 42, 12, gold, 5) + line(`M${x - 12} ${y + 6}H${x + 14}`, yellow, 3)).join('') + dot(30, 32, 22, yellow) + ring(30, 32, 16, gold, 4) + area(starPath(30, 32, 10, 4.4), gold),
  coinStar: dot(50, 50, 45, gold) + ring(50, 50, 37, yellow, 5) + area(starPath(50, 52, 26, 11), yellow) + line('M22 34C28 22 36 18 44 16', white, 5),
  chart: box(6, 84, 90, 8, navy, 3) + box(12, 58, 17, 26, sky, 2) + box(35, 42, 17, 42, lime, 2) + box(58, 26, 17, 58, orange, 2) + line('M10 44L34 26L54 30L84 8', red, 6) + area('M92 2L72 6L86 20Z', red),
  briefcase: line('M34 26V12H66V26', darkBrown, 8) + box(4, 24, 92, 62, brown, 9) + box(4, 24, 92, 30, tan, 9) + box(42, 46, 16, 16, gold, 4),
  familyTree: line('M50 90V54M50 66L20 46M50 66L80 46M20 46V26M80 46V26M50 54V20', brown, 7) + dot(50, 18, 14, red) + dot(20, 28, 13, blue) + dot(80, 28, 13, gold) + dot(26, 58, 10, lime) + dot(74, 58, 10, teal) + box(30, 86, 40, 8, green, 4),
  trophy: mirrored(line('M26 18H8C6 40 16 48 30 50', gold, 7)) + area('M22 8H78C78 44 68 60 50 60S22 44 22 8Z', yellow) + area('M56 8H78C78 44 68 60 50 60C58 46 60 30 56 8Z', gold) + box(44, 58, 12, 20, gold) + box(26, 76, 48, 16, brown, 4) + area(starPath(46, 30, 13, 5.6), white),
  starAward: area(starPath(50, 53, 50, 21), yellow) + area(`M50 3L61.8 36L50 53ZM97.5 37.6L70 59.5L50 53ZM79.4 93.4L50 74L50 53ZM20.6 93.4L30 59.5L50 53ZM2.5 37.6L38 36L50 53Z`, gold),
  honour: placed(8, 10, 0.84, laurel(green)) + area(starPath(50, 50, 25, 10.6), gold),
  graduate: area('M50 12L98 36L50 60L2 36Z', navy) + area('M22 48V72C34 84 66 84 78 72V48L50 62Z', blue) + line('M50 36L88 42V70', gold, 4) + area('M83 68H93L96 86H80Z', gold),
  clock: dot(50, 50, 45, red) + dot(50, 50, 35, white) + around(4, box(48, 19, 4, 8, navy)) + line('M50 50V28M50 50L66 58', navy, 6) + dot(50, 50, 5, red),
  key: turned(-42, ring(22, 50, 16, gold, 10) + box(36, 45, 60, 10, gold, 3) + box(74, 52, 8, 16, gold, 2) + box(87, 52, 8, 12, gold, 2)),
  whistle: line('M12 20C22 2 40 14 38 32', red, 5) + area('M34 32H92V50H74A27 27 0 1 1 34 32Z', silver) + dot(48, 58, 14, steel) + dot(48, 58, 7, orange) + line('M78 18L84 8M90 22L98 14', yellow, 5),
  policeStar: badgeStar(gold, blue) + area(starPath(50, 50, 13, 5.6), white),
  fireHelmet: area('M50 6C78 6 84 36 84 58H16C16 36 22 6 50 6Z', red) + area('M4 74C8 54 30 52 50 52S92 54 96 74C80 66 66 68 50 68S20 66 4 74Z', darkRed) + area('M34 22H66C68 40 62 52 50 58C38 52 32 40 34 22Z', gold) + placed(38, 26, 0.24, area('M50 4C54 22 80 36 80 64C80 84 66 96 50 96S20 84 20 64C20 44 46 30 50 4Z', red)),
  trafficLight: box(28, 2, 44, 84, navy, 11) + dot(50, 20, 11, red) + dot(50, 44, 11, yellow) + dot(50, 68, 11, lime) + box(45, 86, 10, 12, steel),
  magnifier: line('M66 66L92 92', brown, 13) + ring(42, 42, 32, gold, 9) + dot(42, 42, 28, ice) + line('M24 38C26 28 32 24 40 22', white, 6) + area('M34 56C34 40 50 40 50 56', blue),
  eye: area('M2 50C22 18 78 18 98 50C78 82 22 82 2 50Z', white) + dot(50, 50, 22, teal) + dot(50, 50, 11, black) + dot(57, 43, 5, white) + line('M18 20L24 28M50 6V16M82 20L76 28', yellow, 5),
  brain: mirrored(area('M48 12C32 4 22 14 22 24C8 26 6 42 12 50C4 60 10 76 24 76C28 90 42 92 48 86Z', pink) + line('M36 28C30 30 28 36 32 42M20 50C28 48 36 52 36 60M34 74C38 70 42 70 46 72', darker(pink, 0.25), 4)) + line('M50 12V88', darker(pink, 0.3), 3),
  bridgeOfHands: mirrored(area('M0 70C10 40 26 32 48 30V46C34 48 24 58 20 84H0Z', '#B97845')) + placed(34, 0, 0.32, area(heartPath, red)) + mirrored(box(-2, 66, 25, 22, green, 3)),
  chef: cap(white) + dot(20, 32, 18, white) + dot(80, 32, 18, white) + dot(50, 22, 22, white) + box(22, 46, 56, 38, white, 4) + box(22, 70, 56, 15, red, 3) + line('M38 48V64M50 48V64M62 48V64', silver, 4),
  puzzle: area('M8 30H32C26 10 54 10 48 30H72V50C92 44 92 74 72 68V92H8V68C26 74 26 46 8 52Z', violet) + area('M40 30H48C54 10 26 10 32 30H8V40H72V30Z', purple),
  balloon: area('M50 4C76 4 88 24 84 42C80 58 64 66 60 72H40C36 66 20 58 16 42C12 24 24 4 50 4Z', red) + area('M50 4C64 14 64 56 56 72H44C36 56 36 14 50 4Z', yellow) + line('M41 72L43 82M59 72L57 82', brown, 3) + box(38, 80, 24, 16, brown, 4),
  vest: area('M22 8H38L50 34L62 8H78L90 40L80 46V92H20V46L10 40Z', orange) + box(20, 56, 60, 8, yellow) + box(20, 74, 60, 8, yellow) + line('M50 34V92', darker(orange, 0.3), 4),
};

/*
 * Holds the boating and water sports pictures as a table of finished SVG strings. Unlike the
 * drawing functions in ranks.ts, the entries are built once, when the module loads, and reading
 * one does no further work. Three entries come from calls to ranks.ts, which therefore has to be
 * loaded before this table is built and must not import it in turn. Within an entry the order of
 * the terms is the painting order, which is why the waves mostly come last and cover the hull.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, line, mirrored, oval, placed, ring, turned } from '../svg';
import { anchor, ropeKnot, shipWheel } from './ranks';

/**
 * These colours are read once at load and end up inside the strings, so a later change to thread
 * would not reach the pictures. The skin tone #E2A56F is not among them: swimmer and oilskin write
 * it out themselves, and both need the edit if it changes.
 */
const { white, cream, tan, yellow, gold, orange, red, navy, blue, sky, ice, green, brown, darkBrown, silver, grey, steel, black } = thread;

/**
 * Draws a wave line around the height y. For waves(92) the path starts at 2, 92 with control
 * points at y 84; each S then mirrors the previous control point, which turns the crest into a
 * trough with control points at y 100. The curve stays inside its control points, so the first
 * crest rises 6 units rather than 8. A smaller y covers more of the picture.
 */
const waves = (y: number): string => line(`M2 ${y}C12 ${y - 8} 20 ${y - 8} 28 ${y}S44 ${y + 8} 52 ${y}S68 ${y - 8} 76 ${y}S92 ${y + 6} 98 ${y}`, sky, 6);

/**
 * Lists of repeated parts end in join(''), because adding an array to a string would put commas
 * between the shapes. In raft, the logs are 15 wide and 16 apart, which leaves a gap of 1, and x +
 * 7.5 is the middle of a log: the first knot sits at 17.5. In lifebuoy, the white ring of radius
 * 32 and width 22 reaches from 21 to 43, so the red bands and the two thin rims use these same
 * radii; a new width must change them all.
 */
export const water = {
  sailboat: area('M46 6V66H10Z', white) + area('M54 16V66H86Z', red) + box(47, 4, 6, 70, brown, 3) + area('M6 70H94L80 88H20Z', navy) + waves(92),
  canoe: area('M0 40C10 64 90 64 100 40C102 72 84 82 50 82S-2 72 0 40Z', red) + area('M8 58C30 68 70 68 92 58L90 64C70 74 30 74 10 64Z', yellow) + turned(52, box(46.5, 2, 7, 74, brown, 3) + oval(50, 80, 10, 17, tan) + box(41, -2, 18, 7, tan, 3)) + waves(88),
  kayak: turned(-28, area('M50 -4C68 20 68 80 50 104C32 80 32 20 50 -4Z', orange) + area('M50 -4C60 20 60 80 50 104C68 80 68 20 50 -4Z', yellow) + oval(50, 50, 8, 14, navy)) + turned(30, box(4, 47, 92, 6, silver, 3) + oval(8, 50, 12, 8, blue) + oval(92, 50, 12, 8, blue)),
  raft: [10, 26, 42, 58, 74].map((x) => box(x, 44, 15, 38, brown, 6) + dot(x + 7.5, 48, 4, tan)).join('') + box(6, 54, 88, 5, cream) + box(6, 70, 88, 5, cream) + box(47, 2, 6, 46, darkBrown, 3) + area('M53 6H86L76 18L86 30H53Z', yellow) + waves(90),
  lifebuoy: ring(50, 50, 32, white, 22) + around(4, `<path d="M39 8A43 43 0 0 1 61 8L58 30A21 21 0 0 0 42 30Z" fill="${red}"/>`) + ring(50, 50, 43, darker(white, 0.18), 2) + ring(50, 50, 21, darker(white, 0.18), 2),
  swimmer: dot(70, 34, 12, '#E2A56F') + area('M58 32C58 16 82 16 82 32Z', red) + line('M60 56L40 32L18 42', '#E2A56F', 11) + line('M40 34L64 58', '#E2A56F', 12) + waves(64) + waves(78) + line('M10 92C20 84 28 84 36 92S52 100 60 92S76 84 90 90', white, 5),
  snorkel: area('M8 28H80V54C80 66 58 70 52 58H36C30 70 8 66 8 54Z', yellow) + area('M14 34H74V52C72 62 58 60 54 50H34C30 60 16 62 14 52Z', ice) + line('M84 10V66C84 84 62 86 56 76', orange, 9) + box(78, 2, 12, 14, red, 4) + line('M24 38L18 48', white, 5) + dot(22, 84, 5, sky) + dot(36, 90, 3.5, ice),
  anchor: anchor(),
  shipWheel: shipWheel(),
  ropework: ropeKnot(tan),
  bell: box(44, 2, 12, 14, brown, 4) + area('M50 10C74 10 74 34 76 52C78 66 86 70 90 78H10C14 70 22 66 24 52C26 34 26 10 50 10Z', gold) + area('M60 12C74 16 74 36 76 52C78 66 86 70 90 78H66C70 56 70 26 60 12Z', darker(gold, 0.2)) + dot(50, 84, 10, brown) + line('M34 30C32 40 32 48 30 56', white, 4),
  wave: area('M2 84C2 40 28 10 62 12C86 14 96 32 88 46C84 34 70 32 64 42C56 56 72 70 98 72V90H2Z', blue) + area('M2 84C2 40 28 10 62 12C40 18 26 40 28 68C44 84 70 84 98 80V90H2Z', sky) + line('M60 13C84 14 94 30 88 44', white, 7) + dot(76, 54, 4, white) + dot(90, 58, 3, white),
  propeller: around(3, area('M50 46C34 34 32 8 50 2C66 8 64 34 54 46Z', gold) + area('M50 46C52 34 60 16 50 2C66 8 64 34 54 46Z', darker(gold, 0.22))) + dot(50, 50, 12, steel) + dot(50, 50, 5, silver),
  ship: box(40, 22, 12, 22, red, 2) + box(58, 28, 10, 16, red, 2) + box(26, 42, 52, 20, white, 3) + [34, 48, 62].map((x) => box(x, 48, 8, 8, sky, 2)).join('') + area('M4 60H96L82 86H18Z', navy) + box(8, 66, 84, 5, red) + dot(48, 14, 6, silver) + dot(58, 7, 5, ice) + waves(90),
  buoy: line('M50 4V20', steel, 5) + dot(50, 8, 7, yellow) + area('M38 20H62L74 70H26Z', red) + area('M34.6 36H65.4L69 52H31Z', white) + box(16, 68, 68, 14, orange, 7) + waves(90),
  pennants: line('M8 6V94', brown, 6) + area('M12 8L62 20L12 32Z', red) + area('M12 36H66V58H12Z', blue) + area('M12 36H39V58H12Z', yellow) + area('M12 64L84 76L12 88Z', green),
  regatta: area('M34 8V66H2Z', yellow) + area('M38 18V66H56Z', orange) + area('M2 70H58L50 82H12Z', red) + placed(46, 24, 0.56, area('M46 6V66H10Z', white) + area('M54 16V66H86Z', sky) + area('M6 72H94L80 92H20Z', navy)) + waves(88),
  oilskin: area('M50 6C66 6 72 20 70 32H30C28 20 34 6 50 6Z', yellow) + area('M18 32Q50 20 82 32L78 40Q50 30 22 40Z', gold) + dot(50, 46, 17, '#E2A56F') + mirrored(dot(44, 45, 2.4, black)) + line('M44 52Q50 57 56 52', darkBrown, 3) + area('M26 64Q50 54 74 64L80 96H20Z', yellow) + line('M50 62V94', gold, 4) + dot(56, 74, 3, brown) + dot(56, 86, 3, brown),
  submarine: oval(48, 58, 44, 22, yellow) + box(36, 26, 26, 22, gold, 5) + line('M48 28V12H60', steel, 6) + [28, 48, 68].map((x) => dot(x, 58, 7.5, blue) + dot(x - 2, 56, 2.6, ice)).join('') + area('M88 42L100 34V82L88 74Z', orange) + dot(12, 24, 4, ice) + dot(20, 14, 3, ice) + line('M10 70C30 80 66 80 84 70', darker(yellow, 0.25), 3),
  oars: [38, -38].map((angle) => turned(angle, box(46, -6, 8, 74, brown, 4) + area('M40 62H60L63 96Q50 104 37 96Z', red) + area('M39 78H61L62 87H38Z', white), 50, 44)).join('') + waves(94),
  fishingFly: line('M78 14H46V56A20 20 0 1 1 8 56V50', steel, 7) + area('M2 56L10 36L20 54Z', steel) + dot(82, 14, 9, silver) + dot(82, 14, 4, navy) + box(38, 18, 16, 34, gold, 7) + line('M38 28H54M38 38H54', darkBrown, 4) + area('M54 20C70 26 90 44 92 66C74 62 56 50 50 32Z', red) + area('M50 32C66 46 72 62 68 82C54 70 46 54 46 38Z', orange),
  dinghy: area('M10 50C10 40 26 40 30 48H90C98 54 94 74 84 78H20C8 74 8 60 10 50Z', grey) + area('M12 60H92C92 70 90 76 84 78H20C12 74 11 66 12 60Z', red) + box(2, 34, 12, 20, navy, 4) + line('M8 54V86', steel, 6) + waves(88),
};

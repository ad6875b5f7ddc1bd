/*
 * Assembles the sport, game, music and art drawings as SVG strings when the module loads, mostly
 * by adding up shapes from back to front. Repeated details come from small lists mapped to markup,
 * such as ruler marks, trumpet valves and film stripes. In quilt the rows mix numbers with a
 * colour, so TypeScript sees each entry as either type, and Number and String settle it for box
 * without altering the value. Its patches are 29 wide on a step of 30, leaving a seam of 1. In
 * masks the blue face is placed first so that the yellow one overlaps it.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, line, mirrored, oval, placed, ring, starPath, turned } from '../svg';

/**
 * Colours normally reach the markup through the shape helpers, but drum also writes gold directly
 * into a hand-written ellipse, so the value has to be valid as an SVG stroke. That ellipse draws
 * an unfilled rim and repeats the centre 50,36 and radii 40 and 14 of the cream drumhead beneath
 * it; resize one and the other must follow. The skin colour in jumping and juggling is a hex
 * literal outside this palette, so a palette change leaves it as it is.
 */
const { white, cream, tan, yellow, gold, orange, red, darkRed, navy, blue, sky, green, lime, brown, darkBrown, silver, grey, steel, teal, pink, purple, violet, black } = thread;

/**
 * Drawn upright with the point at the top, so every user turns it from there, and SVG counts
 * positive angles clockwise. Bow uses 90 to aim it right, shootingEmblem crosses two at 45 and
 * -45, and target uses -135 to aim it down and to the left. There it is also halved and moved to
 * the upper right, which brings the point to about 53,41, inside the yellow centre of radius 10.
 * Only the left feather is written out and then mirrored. The point begins at y -2, slightly
 * outside the field, so an unturned, full-size arrow would lose its tip if clipped to it.
 */
const arrow = (feathers: string): string => box(47, 12, 6, 80, brown, 2) + area('M50 -2L62 18H38Z', silver) + mirrored(area('M48 70L34 80V98L48 88Z', feathers));

/** Sport, games, music and the arts. */
export const play = {
  target: dot(50, 50, 46, white) + ring(50, 50, 37, blue, 10) + ring(50, 50, 19, red, 10) + dot(50, 50, 10, yellow) + placed(46, -2, 0.5, turned(-135, arrow(lime))),
  bow: line('M30 6C96 30 96 70 30 94', brown, 8) + line('M30 6V94', cream, 2.6) + turned(90, placed(0, 0, 1, arrow(red)), 50, 50),
  slingshot: line('M26 12C26 44 50 40 50 58V94M74 12C74 44 50 40 50 58', brown, 12) + line('M24 16C36 34 64 34 76 16', red, 5) + oval(50, 30, 9, 6, darkBrown) + dot(50, 24, 6, grey),
  crosshair: ring(50, 50, 34, white, 8) + around(4, line('M50 4V30', red, 7)) + dot(50, 50, 7, red) + ring(50, 50, 18, yellow, 4),
  shootingEmblem: turned(45, arrow(yellow)) + turned(-45, arrow(red)) + dot(50, 50, 17, white) + dot(50, 50, 11, red) + dot(50, 50, 5, yellow),
  bicycle: mirrored(ring(20, 66, 17, navy, 6)) + mirrored(dot(20, 66, 3.5, silver)) + line('M20 66L38 34H70L48 66H20M38 34L48 66M80 66L68 28H78', red, 6) + line('M30 30H46', darkBrown, 6) + dot(48, 66, 6, gold),
  ball: dot(50, 50, 45, white) + area('M50 32L67 44L60.5 64H39.5L33 44Z', black) + around(5, area('M50 5L64 8L60 20H40L36 8Z', black) + line('M50 20V32', black, 4)),
  basketball: dot(50, 50, 45, orange) + line('M50 5V95M5 50H95M18 18C40 36 40 64 18 82M82 18C60 36 60 64 82 82', darkBrown, 4.5),
  baseball: dot(50, 50, 45, white) + line('M22 16C40 36 40 64 22 84M78 16C60 36 60 64 78 84', red, 4) + mirrored(line('M26 30L38 26M31 44H43M31 58H43M26 70L38 74', red, 3.4)),
  dumbbell: turned(-30, box(14, 44, 72, 12, steel, 4) + mirrored(box(12, 24, 14, 52, red, 5) + box(0, 33, 12, 34, navy, 5))),
  runningShoe: area('M6 40C20 50 30 40 36 28L54 40C62 56 94 56 96 72V78H6Z', teal) + area('M4 76H98Q98 90 88 90H14Q4 90 4 76Z', white) + line('M44 36L52 30M52 44L60 37M60 52L68 45', white, 4.5) + area('M10 66C30 70 44 64 54 54C50 70 34 76 10 74Z', yellow) + line('M0 20H22M4 10H18', white, 4),
  jumping: dot(56, 14, 11, '#E2A56F') + line('M50 34L22 20M50 34L82 26', '#E2A56F', 9) + area('M42 28L60 28L58 58H38Z', red) + line('M42 58L18 66L14 84M56 58L74 70L70 90', blue, 10) + line('M26 96H74', lime, 5),
  kite: area('M54 2L92 38L44 74L18 26Z', red) + area('M54 2L92 38L49 32Z', yellow) + area('M18 26L49 32L44 74Z', sky) + line('M44 74C30 78 50 86 34 90S14 88 8 98', brown, 3) + area('M36 78L26 74L28 86ZM36 78L46 74L45 86Z', orange),
  skateboard: turned(-16, area('M2 40C8 48 14 50 22 50H78C86 50 92 48 98 40C98 58 88 62 78 62H22C12 62 2 58 2 40Z', purple) + mirrored(dot(28, 70, 10, yellow) + dot(28, 70, 4, black))),
  snowboard: turned(24, area('M50 0C68 0 68 16 66 30V70C68 84 68 100 50 100S32 84 34 70V30C32 16 32 0 50 0Z', blue) + box(36, 30, 28, 8, orange, 3) + box(36, 62, 28, 8, orange, 3) + area(starPath(50, 50, 11, 4.6), white)),
  ski: turned(26, box(44, 4, 10, 92, red, 5)) + turned(-26, box(44, 4, 10, 92, blue, 5)) + turned(12, line('M78 10V94', silver, 4)) + turned(-12, line('M22 10V94', silver, 4)),
  golf: line('M40 88V8', silver, 5) + area('M42 8L82 22L42 36Z', red) + oval(46, 88, 40, 9, green) + dot(68, 76, 10, white),
  chess: area('M28 92H76V82L68 76C82 46 70 16 42 10L40 2L32 12C22 22 16 38 10 48L18 58L36 50C44 50 40 62 34 76L28 82Z', white) + area('M50 14C76 24 78 50 68 76H56C66 50 64 28 50 14Z', silver) + dot(34, 28, 4, navy) + box(20, 84, 62, 12, gold, 4),
  dice: turned(-12, box(6, 34, 50, 50, white, 10) + dot(18, 46, 5, red) + dot(44, 46, 5, red) + dot(31, 59, 5, red) + dot(18, 72, 5, red) + dot(44, 72, 5, red)) + turned(14, box(48, 10, 42, 42, yellow, 9) + dot(58, 20, 4.5, navy) + dot(80, 42, 4.5, navy) + dot(69, 31, 4.5, navy)),
  gamepad: area('M24 26H76C92 26 98 48 98 70C98 84 82 86 74 70H26C18 86 2 84 2 70C2 48 8 26 24 26Z', violet) + area('M24 36H33V45H42V54H33V63H24V54H15V45H24Z', navy) + dot(70, 40, 5.5, red) + dot(82, 50, 5.5, yellow) + dot(70, 60, 5.5, lime) + dot(58, 50, 5.5, sky),
  marbleRun: line('M8 18H70C92 18 92 42 72 42H30C10 42 10 66 30 66H92', orange, 9) + dot(18, 10, 8, red) + dot(54, 34, 8, blue) + dot(70, 58, 8, lime) + line('M22 72V94M84 72V94', brown, 6),
  spinningTop: box(46, 2, 8, 24, brown, 3) + area('M8 34Q50 14 92 34C88 56 62 70 50 96C38 70 12 56 8 34Z', red) + area('M12 44Q50 58 88 44L80 55Q50 68 20 55Z', yellow) + oval(50, 32, 42, 10, pink),
  musicNote: oval(24, 78, 17, 13, navy) + oval(74, 68, 17, 13, navy) + line('M38 78V20L88 10V66', navy, 8) + area('M34 16L92 4V26L34 38Z', red),
  guitar: turned(38, box(44, -6, 12, 58, darkBrown, 2) + box(39, -12, 22, 15, brown, 4) + area('M50 40C70 38 70 54 66 60C82 68 76 100 50 100S18 68 34 60C30 54 30 38 50 40Z', orange) + dot(50, 66, 9, darkBrown) + box(40, 82, 20, 5, brown, 2) + line('M47 -4V84M53 -4V84', cream, 1.6)),
  drum: box(10, 36, 80, 46, red) + oval(50, 82, 40, 13, red) + line('M12 40L26 88L42 46L58 94L74 46L88 88', white, 4) + oval(50, 36, 40, 14, cream) + `<ellipse cx="50" cy="36" rx="40" ry="14" fill="none" stroke="${gold}" stroke-width="5"/>` + line('M46 32L14 6M54 32L88 4', brown, 6) + dot(46, 32, 5, tan) + dot(54, 32, 5, tan),
  trumpet: turned(-18, line('M4 40H70M26 40V58Q26 66 36 66H54Q64 66 64 58V40', gold, 9) + area('M64 34C82 32 92 24 98 14V66C92 56 82 48 64 46Z', gold) + [36, 45, 54].map((x) => box(x, 22, 6, 24, yellow, 2)).join('')),
  rattle: turned(30, box(45, 48, 10, 50, brown, 5) + dot(50, 30, 27, orange) + line('M24 26Q50 40 76 26M26 40Q50 52 74 40', yellow, 5) + dot(50, 16, 4, white)) + line('M6 22L2 30M92 70L98 62', white, 4.5),
  palette: area('M50 8C82 8 98 32 94 52C90 68 74 60 66 66C58 74 68 92 48 92C18 92 4 70 6 48C8 24 28 8 50 8Z', tan) + dot(28, 34, 8, red) + dot(50, 24, 8, yellow) + dot(72, 34, 8, blue) + dot(22, 58, 8, green) + dot(34, 76, 7, violet) + dot(56, 54, 6, darkBrown),
  brush: turned(40, box(44, 2, 12, 54, orange, 5) + box(41, 54, 18, 14, silver, 2) + area('M41 68H59C62 82 56 92 50 100C44 92 38 82 41 68Z', blue)) + line('M50 92C66 82 74 98 94 86', blue, 6),
  pencilRuler: turned(40, box(34, 0, 24, 96, yellow, 2) + [12, 24, 36, 48, 60, 72, 84].map((y) => line(`M34 ${y}H44`, brown, 3)).join('')) + turned(-40, box(42, 14, 16, 62, red) + area('M42 76H58L50 98Z', cream) + area('M47 90H53L50 98Z', black) + box(42, 4, 16, 12, pink, 4)),
  camera: area('M32 22L38 10H62L68 22Z', steel) + box(4, 20, 92, 66, navy, 11) + box(4, 34, 92, 10, steel) + dot(50, 54, 25, silver) + dot(50, 54, 19, blue) + dot(50, 54, 9, black) + dot(43, 46, 5, white) + dot(83, 30, 4.5, red),
  film: box(8, 36, 84, 54, navy, 6) + turned(-10, box(8, 14, 84, 17, white, 3) + [14, 36, 58, 80].map((x) => area(`M${x} 14H${x + 11}L${x + 3} 31H${x - 8}Z`, navy)).join(''), 10, 36) + area('M40 48L66 63L40 78Z', yellow),
  masks: placed(36, 14, 0.62, area('M6 10Q50 26 94 10C98 60 82 94 50 98C18 94 2 60 6 10Z', sky) + mirrored(oval(30, 44, 10, 7, navy)) + line('M30 78Q50 60 70 78', navy, 7)) + placed(2, 0, 0.64, area('M6 10Q50 26 94 10C98 60 82 94 50 98C18 94 2 60 6 10Z', yellow) + mirrored(oval(30, 44, 10, 7, navy)) + area('M26 62Q50 72 74 62Q68 86 50 86T26 62Z', navy)),
  scissors: turned(24, line('M50 50L50 4', silver, 10)) + turned(-24, line('M50 50L50 4', silver, 10)) + line('M50 50L34 70M50 50L66 70', steel, 8) + ring(28, 80, 12, red, 8) + ring(72, 80, 12, red, 8) + dot(50, 50, 4, navy),
  paperPlane: area('M2 46L98 6L70 90L46 62Z', white) + area('M98 6L34 56L38 88L46 62Z', silver) + line('M4 86C14 78 20 88 30 80', sky, 4.5),
  pottery: area('M32 6H68L62 24C90 38 92 74 66 92H34C8 74 10 38 38 24Z', orange) + area('M15 48H85V62H15Z', cream) + line('M16 55L24 50L32 60L40 50L48 60L56 50L64 60L72 50L84 57', darkRed, 4) + box(28, 2, 44, 9, darker(orange, 0.2), 4),
  bust: area('M34 30C30 6 72 4 72 30C74 42 70 54 62 58V68C76 70 84 76 86 86H14C16 76 26 70 40 68V58C34 54 34 46 34 42L27 42Q28 36 34 30Z', white) + area('M38 24C34 2 80 2 74 34C72 44 68 48 64 50C64 40 62 32 58 26Q48 28 38 24Z', silver) + dot(43, 36, 2.6, grey) + line('M36 49H43', grey, 3) + box(22, 84, 56, 14, steel, 3),
  carving: area('M30 94C14 74 20 40 34 30C30 14 60 0 68 22C80 30 62 38 62 46C82 56 80 82 68 94Z', tan) + dot(52, 20, 3.4, black) + line('M36 54C48 54 56 62 56 76M34 68C42 68 46 74 46 82', brown, 4) + turned(36, box(80, 20, 8, 44, silver) + box(78, 60, 12, 34, red, 5), 84, 50),
  model: box(20, 70, 60, 8, brown, 3) + line('M50 70V50', steel, 5) + turned(-10, area('M4 34H96L90 46H10Z', red) + oval(50, 40, 32, 9, yellow) + box(80, 22, 8, 18, red, 2)) + box(10, 78, 80, 12, darkBrown, 4),
  stamp: around(8, dot(50, 8, 7, white)) + box(10, 10, 80, 80, white) + box(18, 18, 64, 64, sky) + area('M18 82V66L38 42L54 60L64 50L82 70V82Z', green) + dot(66, 32, 8, yellow),
  quilt: [[6, 6, red], [36, 6, yellow], [66, 6, blue], [6, 36, lime], [36, 36, white], [66, 36, orange], [6, 66, violet], [36, 66, teal], [66, 66, pink]].map(([x, y, color]) => box(Number(x), Number(y), 29, 29, String(color), 2)).join('') + area(starPath(50, 50, 12, 5), red),
  juggling: dot(22, 30, 12, red) + dot(50, 12, 12, yellow) + dot(78, 30, 12, blue) + line('M30 18Q34 12 38 12M62 12Q68 12 71 18', white, 4) + mirrored(area('M10 62C20 74 36 74 42 62L46 70C40 90 14 90 6 72Z', '#E2A56F')),
  treasure: area('M10 46C10 20 90 20 90 46Z', brown) + box(10, 44, 80, 44, darkBrown, 4) + dot(30, 46, 7, yellow) + dot(44, 43, 8, gold) + dot(60, 46, 7, yellow) + dot(73, 45, 6, red) + box(10, 50, 80, 7, gold) + box(42, 48, 16, 20, yellow, 4) + dot(50, 57, 3.4, black),
};

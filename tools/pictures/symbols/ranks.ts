/*
 * Draws landscapes, animals and ship's gear as SVG text, painted from back to front so that a
 * later shape covers an earlier one. Some drawings are parts of others: ember and lantern reuse
 * flame, the three songbirds share one shape in different colours, and the anchor, wheel and knot
 * also go into the table in water.ts. A change to such a shared drawing shows in each of these
 * places. Shapes passed to mirrored are drawn left of x 50, so a symmetrical part has one half to
 * maintain.
 */
import { darker, lighter, thread } from '../colors';
import { area, around, box, dot, line, mirrored, oval, placed, ring, starPath, turned } from '../svg';
import { pine } from './emblem';

const { white, cream, sand, tan, yellow, gold, orange, red, darkRed, navy, blue, sky, ice, green, darkGreen, lime, brown, darkBrown, silver, steel, black } = thread;

/**
 * The layers shrink from red to orange to yellow, so red has to be painted first. They must stay
 * separate elements, because lantern cuts one element out of this text.
 */
export const flame = (): string =>
  area('M50 4C54 22 80 36 80 64C80 84 66 96 50 96S20 84 20 64C20 50 30 44 32 30C40 34 42 40 42 46C50 36 52 20 50 4Z', red) +
  area('M52 30C54 44 71 52 71 70C71 84 62 92 50 92S29 84 29 70C29 60 37 56 39 48C45 51 46 55 47 58C52 50 53 40 52 30Z', orange) +
  area('M51 54C54 64 62 66 62 77C62 86 57 91 50 91S38 86 38 77C38 70 47 68 51 54Z', yellow);

/**
 * The shift of 20 centres the smaller flame: 20 + 0.6 * 50 = 50. Its foot ends at 0.6 * 96 = 57.6,
 * above the point 50, 73 around which both logs are turned.
 */
export const ember = (): string =>
  placed(20, 0, 0.6, flame()) +
  turned(-14, box(12, 66, 76, 15, brown, 7) + dot(82, 73.5, 5, tan), 50, 73) +
  turned(14, box(12, 66, 76, 15, darkBrown, 7) + dot(18, 73.5, 5, tan), 50, 73) +
  dot(50, 78, 5, yellow) + dot(38, 88, 3.5, orange) + dot(62, 88, 3.5, orange);

export const trail = (): string =>
  area('M-40 66C10 36 34 42 52 52S82 50 140 36V150H-40Z', lime) +
  area('M-40 82C16 58 46 66 62 68S88 66 140 54V150H-40Z', green) +
  area('M14 150C18 78 62 76 58 66C55 59 44 58 52 48L57 50C54 57 70 60 72 68C75 84 52 90 62 150Z', cream) +
  placed(6, 18, 0.46, pine()) + placed(66, 12, 0.36, pine()) + dot(54, 24, 10, yellow);

export const compass = (): string =>
  dot(50, 50, 44, gold) + dot(50, 50, 36, cream) + around(4, box(48, 17, 4, 8, brown, 1)) +
  turned(32, area('M50 20L60 50H40Z', red) + area('M50 80L60 50H40Z', navy)) + dot(50, 50, 5, gold);

export const ridge = (): string =>
  dot(74, 24, 12, yellow) +
  area('M-16 118L34 18L56 56L68 40L118 118Z', steel) + area('M34 18L56 56L68 40L118 118H44Z', darker(steel, 0.3)) +
  area('M34 18L48 42L40 38L34 46L28 38L21 43Z', white) + area('M68 40L78 54L70 52L66 57L61 50Z', white) +
  area('M-40 92C18 68 66 76 140 84V150H-40Z', green) + area('M-40 104C18 84 70 92 140 96V150H-40Z', darkGreen) + placed(0, 60, 0.34, pine()) + placed(70, 64, 0.28, pine());

/**
 * The beams are partly transparent, so the background shows through, and the lamp and tower are
 * painted over their meeting point. The red bands follow the slanted tower wall: it moves 7 units
 * outwards over 58 units of height, so at y 48 the left edge is near 39 - 14 * 7 / 58 = 37.3, and
 * the band starts at 37.4.
 */
export const beacon = (): string =>
  area('M50 22L2 8V34Z', 'rgba(255,226,120,0.85)') + area('M50 22L98 8V34Z', 'rgba(255,226,120,0.85)') +
  area('M39 34H61L68 92H32Z', white) + area('M37.4 48H62.6L64.2 61H35.8Z', red) + area('M34.5 74H65.5L67 86H33Z', red) +
  box(34, 30, 32, 6, navy, 2) + box(40, 15, 20, 16, yellow, 2) + area('M50 2L64 16H36Z', red) + box(22, 90, 56, 7, steel, 3);

/**
 * Angle 0 is missing from the list because the larger red stone fills that place. The stones at 48
 * and -48 are sand and their neighbours tan, so that adjoining stones differ. The drawing starts
 * at -4 on the left and -2 at the top; scaling by 0.92 and shifting by 4 and 2 brings these to
 * 0.32 and 0.16, just inside the square.
 */
export const keystone = (): string =>
  placed(4, 2, 0.92, [-72, -48, -24, 24, 48, 72].map((angle) => turned(angle, area('M40 8H60L56.5 34H43.5Z', Math.abs(angle) === 48 ? sand : tan), 50, 62)).join('') +
  mirrored(box(-4, 65, 26, 15, sand, 2) + box(-4, 82, 26, 15, tan, 2)) +
  area('M34 -2H66L58 40H42Z', red) + area(starPath(50, 17, 10, 4.4), yellow));

/**
 * The rays turn around 50, 46, which must stay the centre of the disc too. The disc's top is at 46
 * - 33 = 13 and a ray ends at 14, so the disc hides the joint.
 */
export const zenith = (): string =>
  around(12, area('M50 0L54 14H46Z', yellow), 50, 46) + dot(50, 46, 33, gold) +
  area('M-34 150L50 40L134 150Z', navy) + area('M50 40L134 150H56Z', darker(navy, 0.4)) + area('M50 40L64 58L55 56L50 64L44 56L36 58Z', white) +
  area(starPath(50, 24, 20, 8.5), white);

/**
 * Without a cap the head takes the body colour, as for the wren; finch and siskin set their own.
 * The stripe on the wing is derived from the wing colour and therefore has no field here.
 */
interface Feathers { body: string; belly: string; wing: string; cap?: string }

/** A small round songbird on a twig. The colours show its species. */
const songbird = ({ body, belly, wing, cap = body }: Feathers): string =>
  line('M8 86C34 80 62 88 94 80', brown, 6) + line('M44 74V84M54 74V84', darkBrown, 3) +
  area('M24 56L2 34L8 28L34 42Z', wing) +
  oval(49, 54, 29, 25, body) + area('M34 74C50 82 76 74 77 54C78 46 74 40 68 40C66 60 50 68 30 66Z', belly) +
  dot(66, 33, 19, cap) + area('M50 40C54 52 70 54 84 40C80 54 60 58 50 50Z', belly) + area('M82 27L98 34L83 40Z', gold) +
  dot(71, 30, 4.4, black) + dot(72.5, 28.6, 1.5, white) +
  area('M22 46C36 38 54 42 58 56C48 68 30 66 22 46Z', wing) + line('M32 52C40 50 46 53 50 58', lighter(wing, 0.35), 2.5);

export const wren = (): string => songbird({ body: '#B5793F', belly: cream, wing: darkBrown });
export const finch = (): string => songbird({ body: orange, belly: '#FFD9A6', wing: black, cap: red });
export const siskin = (): string => songbird({ body: yellow, belly: '#FFF2A8', wing: darkGreen, cap: black });

/**
 * The legs are painted first so that the body hides their upper ends, and the wing comes after the
 * body on which it lies.
 */
export const heron = (): string =>
  line('M44 68V92M56 68V92', gold, 3.5) + line('M38 93H50M52 93H64', gold, 3.5) +
  area('M10 68C20 38 50 34 66 46C76 56 70 74 50 76C36 78 26 70 10 68Z', '#8FB2D6') +
  line('M62 54C82 46 50 32 60 18', '#C9DCF0', 9) + dot(61, 15, 9, white) + area('M52 12C44 8 38 10 32 6C42 2 58 2 66 8Z', navy) +
  area('M68 11L97 18L68 21Z', gold) + dot(64, 13, 2.4, black) +
  area('M8 70C24 46 44 44 56 54C46 70 28 72 8 70Z', blue) + line('M22 64C32 56 40 55 48 57', sky, 2.5) + line('M4 94C20 90 28 98 40 96M62 98C74 92 86 97 96 93', ice, 3);

export const osprey = (): string =>
  mirrored(
    area('M48 44C36 18 18 10 0 12C2 20 4 24 8 28L4 32L12 38L9 43L20 48L18 53C30 58 42 56 50 60Z', darkBrown) +
      area('M48 46C38 30 26 24 14 24C22 34 36 44 48 54Z', tan),
  ) +
  area('M38 70L30 94L50 86L70 94L62 70Z', darkBrown) + oval(50, 60, 14, 23, white) + dot(50, 34, 14, white) +
  mirrored(area('M37 32C40 28 44 30 48 34C44 38 38 38 37 32Z', darkBrown) + dot(44, 33.5, 2.6, yellow)) +
  area('M45 36H55L50 49Z', black) + line('M44 60V64M50 64V69M56 60V64', tan, 2.5) + mirrored(line('M44 80L41 88M47 81V89', gold, 3));

/** The fennick has ears larger than its face. */
export const fennick = (): string =>
  mirrored(area('M46 46C34 40 10 30 6 2C26 6 44 20 50 40Z', '#E8A85C') + area('M40 38C28 32 16 22 13 10C26 15 36 24 43 36Z', '#FBD9C4')) +
  area('M50 30C70 30 84 46 86 62C74 68 66 90 50 94C34 90 26 68 14 62C16 46 30 30 50 30Z', '#E8A85C') +
  mirrored(area('M14 62C24 58 38 60 47 76L50 94C34 90 26 68 14 62Z', cream)) +
  mirrored(oval(36, 58, 4.6, 5.6, black) + dot(37.4, 56, 1.6, white)) + oval(50, 84, 6, 4.6, black);

/**
 * The replace removes the first path with the fill #D8202F from the small flame. It relies on the
 * exact text that area produces, with the fill as the last attribute, and on that colour value. If
 * either changes, nothing matches and replace returns the whole flame without an error.
 */
export const lantern = (): string =>
  ring(50, 14, 9, gold, 4) + area('M32 30Q50 12 68 30Z', red) + box(28, 29, 44, 7, darkRed, 3) +
  box(32, 36, 36, 42, '#FFF0A8', 3) + placed(37, 42, 0.26, flame().replace(/<path[^>]*fill="#D8202F"\/>/, '')) +
  mirrored(box(32, 36, 4, 42, gold)) + box(48.5, 36, 3, 6, gold) + box(28, 77, 44, 8, darkRed, 3) + box(24, 85, 52, 9, red, 4) +
  mirrored([20, 40, 60].map((y) => line(`M18 ${y + 10}L8 ${y + 6}`, yellow, 4)).join(''));

export const anchor = (): string =>
  ring(50, 16, 9, silver, 6) + box(45.5, 24, 9, 62, silver) + box(28, 32, 44, 8, silver, 4) +
  line('M16 62C18 82 34 90 50 92C66 90 82 82 84 62', silver, 9) + mirrored(area('M6 70L16 48L30 66Z', silver));

export const shipWheel = (): string =>
  around(8, box(46.5, 1, 7, 34, brown, 3.5) + dot(50, 6, 5, tan)) + ring(50, 50, 27, tan, 9) + ring(50, 50, 27, gold, 2.5) + dot(50, 50, 11, gold) + dot(50, 50, 5, brown);

/**
 * The colour sets both the cord and its darker stitching, so a caller passes one value; water.ts
 * asks for tan.
 */
export const ropeKnot = (color: string = cream): string => {
  // The replace binds to the second line call alone, so the wide cord stays solid and the thin
  // line on it becomes dashed. A string pattern replaces just the first match, which suffices as
  // long as line returns a single self-closing element.
  const strand = (path: string): string => line(path, color, 10) + line(path, darker(color, 0.35), 1.6).replace('/>', ' stroke-dasharray="2.5 4.5"/>');
  // The second strand is painted wholly after the first, so it lies on top wherever the two cross.
  return strand('M4 40H40C64 40 64 72 44 72C24 72 26 26 52 26') + strand('M96 60H60C36 60 36 28 56 28C76 28 74 74 48 74');
};

/**
 * The tube is drawn level and then tilted. Its sections share the axis y 50, for example 40 + 20 /
 * 2 and 30 + 40 / 2, so a section with a new height also needs a new y. The narrow gold ring comes
 * last to cover a joint.
 */
export const spyglass = (): string =>
  turned(-32, box(4, 40, 24, 20, gold, 3) + box(26, 37, 30, 26, brown, 2) + box(54, 34, 34, 32, darkBrown, 2) + box(84, 30, 12, 40, gold, 4) + box(52, 34, 5, 32, gold)) +
  area(starPath(24, 20, 12, 5), white) + area(starPath(80, 80, 9, 4), white) + area(starPath(46, 12, 6, 2.6), white);

export const foothill = (): string =>
  dot(50, 34, 17, yellow) + area('M-40 88C10 44 38 44 60 70L90 150H-40Z', lime) + area('M20 96C48 48 76 42 140 84V150H10Z', green) + area('M-40 92C20 78 70 84 140 92V150H-40Z', darkGreen) + placed(12, 52, 0.28, pine());

/**
 * Both rock shapes repeat the same curve between the peaks, so their upper edges coincide; change
 * them together. The control point at y 86 is not reached: halfway, the curve is at 0.25 * 26 +
 * 0.5 * 86 + 0.25 * 20 = 54.5, which is about the depth of the saddle.
 */
export const saddleback = (): string =>
  dot(50, 30, 14, yellow) + area('M-20 130L22 26Q50 86 78 20L120 130Z', '#B0703C') + area('M22 26Q50 86 78 20L120 130H70L50 66L36 130Z', brown) +
  area('M22 26L31 43L23 40L15 46Z', white) + area('M78 20L89 52L79 42L67 47Z', white) + area('M-40 90C20 78 70 80 140 88V150H-40Z', green);

export const skyline = (): string =>
  dot(66, 32, 15, orange) + area('M-30 74L-8 54L4 64L16 48L26 58L42 32L56 56L66 44L82 62L90 54L104 70L130 56V150H-30Z', blue) +
  area('M-30 86L-6 70L6 78L20 66L34 76L50 62L68 78L86 66L104 80L130 68V150H-30Z', navy) + line('M8 20C14 14 18 16 20 21C23 15 28 14 32 19', white, 4);

/**
 * The pole and flag rise to y -11, so a frame that cuts off at 0 would lose them.
 */
export const pinnacle = (): string =>
  area('M4 120L42 34L50 8L58 34L96 120Z', silver) + area('M50 8L58 34L96 120H54L46 60Z', steel) + area('M50 8L58 34L62 44L54 38L48 48L43 38L39 42Z', white) +
  line('M50 10V-10', darkBrown, 3) + area('M51 -11L76 -4L51 4Z', red) + line('M30 90L42 70L36 62L47 46', yellow, 3) + area('M-40 92C20 80 70 82 140 90V150H-40Z', lime);

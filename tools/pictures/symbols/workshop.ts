/*
 * Holds pictures of tools, machines, vehicles and crafts as a table of finished SVG strings, built
 * once when the module loads. Two local functions supply shapes that take their colours as
 * arguments; the rest is written out in the table. A tilted object is drawn upright or level first
 * and then passed to turned, so its numbers stay simple and the tilt can change by itself. Terms
 * added after that call keep their own position, such as the star beside the satellite. Later
 * terms cover earlier ones, so their order matters.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, line, mirrored, oval, ring, starPath, turned } from '../svg';

/**
 * The name sand is not taken out here, so leather reads it as thread.sand. Some entries pick from
 * these colours by position, and the lengths of the lists must then agree. In atom, three angles
 * match sky, gold and lime; a fourth angle without a fourth colour would write the word undefined
 * into the stroke. In cups, six positions match six colours, and an extra cup would become red
 * through its fallback. In phone, position and colour share one list, so Number and String narrow
 * the mixed type without changing a value.
 */
const { white, cream, tan, yellow, gold, orange, red, darkRed, navy, blue, sky, ice, green, darkGreen, lime, brown, darkBrown, silver, grey, steel, teal, purple, violet, black } = thread;

/**
 * Eight copies of one tooth, 45 degrees apart, go under a disc that ties them together. The tooth
 * spans x 41 to 59, so it is centred on 50, and y 2 to 26. The disc's top is at 50 - 35 = 15,
 * which hides the tooth's lower 11 units and leaves 13 sticking out; with a smaller disc, below a
 * radius of 24, the teeth would come loose. The middle is a painted dot and not a hole, so the
 * caller should pass the colour that is meant to show there. The gear entry uses the result as it
 * is, while atomCog paints more shapes on top.
 */
const cog = (color: string, middle: string): string => around(8, box(41, 2, 18, 24, color, 4)) + dot(50, 50, 35, color) + dot(50, 50, 14, middle);
/**
 * A single closed outline, so one colour fills it. H46 stays at y 56 and H54 stays at y 40, which
 * gives the zigzag two flat steps, 16 units apart in height and equally far from x 50. Moving one
 * of them alone would make the shape lopsided. The entry of the same name in the table does not
 * hide this function: a property key creates no variable, so the call inside the object still
 * finds the constant.
 */
const bolt = (color: string): string => area('M60 2L18 56H46L36 98L82 40H54Z', color);

/**
 * In dna, a rung's half width is cos(index * 1.1) * 24: index 0 runs from 26 to 74 at y 15, index
 * 1 from about 39.1 to 60.9 at y 29. A negative cosine swaps the ends, which draws the same line.
 * The strands follow and cover the rung ends. In atom, the white dots sit at the ends of the long
 * axes: 50 + 45 = 95 on the level ellipse, and about 27, 11 after a turn of 60 degrees. In
 * leather, the replace applies to the seam alone, so the other shapes stay undashed.
 */
export const workshop = {
  hammer: turned(40, box(44, 26, 12, 72, brown, 5) + box(24, 8, 46, 24, steel, 4) + area('M70 10L92 18Q94 24 90 28L70 26Z', steel) + box(18, 6, 12, 28, silver, 4)),
  wrench: turned(40, area('M42 98V42C26 34 26 10 42 4V22L50 27L58 22V4C74 10 74 34 58 42V98Q50 104 42 98Z', silver) + line('M50 50V88', grey, 5)),
  toolsCrossed: turned(42, box(44, 30, 12, 66, red, 5) + box(47, 4, 6, 30, silver)) + turned(-42, box(44, 26, 12, 72, brown, 5) + box(26, 8, 48, 22, steel, 4)),
  saw: turned(-24, area('M4 44L72 36V66L10 60Z', silver) + line('M10 60L16 66L22 61L28 67L34 62L40 68L46 63L52 69L58 64L64 70L70 66', steel, 3.5) + area('M68 30H88C100 36 100 66 88 74H68Z', orange) + box(76, 44, 12, 16, navy, 5)),
  gear: cog(gold, navy),
  engine: box(18, 34, 56, 44, red, 5) + box(26, 20, 14, 16, steel, 2) + box(50, 20, 14, 16, steel, 2) + box(22, 12, 46, 10, silver, 3) + box(4, 46, 16, 20, steel, 3) + dot(80, 56, 16, navy) + dot(80, 56, 7, silver) + line('M28 48H62M28 58H62M28 68H62', darkRed, 4),
  lightbulb: area('M50 4C84 4 90 42 70 60C66 64 66 70 66 74H34C34 70 34 64 30 60C10 42 16 4 50 4Z', yellow) + line('M40 72L36 46L50 54L64 46L60 72', orange, 4) + box(34, 74, 32, 8, silver, 3) + box(36, 84, 28, 8, steel, 3) + line('M30 34C32 24 38 18 46 16', white, 5),
  bolt: bolt(yellow),
  chip: around(4, [34, 50, 66].map((x) => box(x - 3, 2, 6, 20, gold)).join('')) + box(18, 18, 64, 64, darkGreen, 7) + box(32, 32, 36, 36, black, 4) + dot(40, 40, 3, lime) + line('M44 58H60', lime, 4),
  robot: line('M50 18V6', steel, 5) + dot(50, 6, 6, red) + box(16, 18, 68, 46, silver, 12) + box(24, 27, 52, 28, navy, 8) + mirrored(dot(39, 40, 6.5, lime)) + line('M42 50H58', sky, 4) + box(26, 68, 48, 26, blue, 7) + mirrored(box(8, 68, 13, 24, steel, 6)) + dot(50, 80, 6, yellow),
  laptop: box(14, 14, 72, 52, steel, 6) + box(20, 20, 60, 40, navy, 2) + line('M38 30L28 40L38 50M62 30L72 40L62 50', lime, 5.5) + line('M54 28L46 52', white, 4.5) + area('M2 70H98L92 84H8Z', silver),
  phone: box(24, 2, 52, 96, navy, 10) + box(29, 13, 42, 70, sky, 3) + dot(50, 90, 4, silver) + [[34, 20, red], [47, 20, yellow], [60, 20, lime], [34, 33, violet], [47, 33, white], [60, 33, orange]].map(([x, y, color]) => box(Number(x), Number(y), 8, 8, String(color), 2)).join('') + area('M34 62L50 48L66 62V76H34Z', blue),
  plug: line('M50 66C50 90 84 78 94 94', navy, 7) + area('M22 32H78V46C78 66 66 72 50 72S22 66 22 46Z', red) + mirrored(box(32, 6, 9, 28, silver, 3)) + area('M54 38L40 52H49L45 64L60 48H51Z', yellow),
  car: area('M18 44L28 22Q31 16 38 16H64Q70 16 74 22L84 44Z', sky) + line('M18 44L28 22Q31 16 38 16H64Q70 16 74 22L84 44M50 17V42', red, 6) + box(4, 42, 92, 32, red, 11) + mirrored(dot(25, 74, 13, black) + dot(25, 74, 6, silver) + dot(12, 54, 5, yellow)) + box(40, 54, 20, 6, white, 2),
  plane: turned(40, area('M50 0C58 6 58 24 58 36L98 60V70L58 60L56 82L70 92V98L50 93L30 98V92L44 82L42 60L2 70V60L42 36C42 24 42 6 50 0Z', white) + area('M58 36L98 60V70L58 60ZM42 36L2 60V70L42 60Z', red) + area('M45 16Q50 10 55 16V22H45Z', sky)),
  rocket: turned(32, mirrored(area('M32 58L14 76V92L34 82Z', red)) + area('M40 84H60L50 108Z', orange) + area('M44 84H56L50 98Z', yellow) + area('M50 -4C72 18 74 56 64 84H36C26 56 28 18 50 -4Z', white) + area('M50 -4C60 6 65 16 67 26H33C35 16 40 6 50 -4Z', red) + dot(50, 42, 11, navy) + dot(50, 42, 7, sky)),
  satellite: turned(-36, box(0, 36, 28, 28, blue, 2) + box(72, 36, 28, 28, blue, 2) + line('M14 36V64M86 36V64M0 50H28M72 50H100', sky, 3) + box(36, 28, 28, 44, silver, 5) + area('M34 78A16 16 0 0 1 66 78Z', gold) + line('M50 78V90', steel, 4)) + area(starPath(16, 18, 8, 3.4), white),
  flask: area('M38 6H62V38L88 82Q92 94 80 94H20Q8 94 12 82L38 38Z', ice) + area('M27 58H73L88 82Q92 94 80 94H20Q8 94 12 82Z', lime) + box(32, 2, 36, 10, steel, 4) + dot(40, 74, 6, white) + dot(58, 82, 4.5, white) + dot(56, 66, 4, white),
  atom: [0, 60, 120].map((angle, index) => turned(angle, `<ellipse cx="50" cy="50" rx="45" ry="17" fill="none" stroke="${[sky, gold, lime][index]}" stroke-width="5.5"/>`)).join('') + dot(50, 50, 9, red) + dot(95, 50, 5, white) + dot(27, 11, 5, white) + dot(27, 89, 5, white),
  microscope: box(16, 84, 68, 10, navy, 4) + line('M58 28C90 36 88 74 62 86', steel, 10) + turned(24, box(40, 4, 20, 46, blue, 5) + box(44, 48, 12, 14, silver, 2) + box(36, -2, 28, 10, navy, 4), 50, 34) + box(18, 66, 40, 7, silver, 3),
  magnet: line('M22 58V44C22 6 78 6 78 44V58', red, 21) + box(11, 58, 22, 20, silver, 2) + box(67, 58, 22, 20, silver, 2) + line('M22 84V94M10 84L6 92M78 84V94M90 84L94 92', yellow, 4.5),
  crane: line('M26 94V12H94M26 30L44 12M10 94H44', gold, 8) + line('M78 12V44', steel, 4) + box(64, 42, 28, 20, red, 3) + box(52, 74, 40, 18, brown, 3) + line('M72 74V92M52 83H92', tan, 3) + box(14, 6, 18, 12, orange, 3),
  bricks: box(6, 68, 42, 22, red, 3) + box(52, 68, 42, 22, orange, 3) + box(28, 44, 44, 22, yellow, 3) + box(40, 20, 42, 22, blue, 3) + [14, 30, 60, 76].map((x) => box(x, 62, 10, 7, darkRed)).join('') + [46, 62].map((x) => box(x, 14, 10, 7, navy)).join(''),
  cups: [[8, 66], [37, 66], [66, 66], [22, 38], [51, 38], [37, 10]].map(([x = 0, y = 0], index) => area(`M${x + 4} ${y}H${x + 22}L${x + 27} ${y + 26}H${x - 1}Z`, [red, yellow, sky, lime, orange, violet][index] ?? red)).join(''),
  needle: turned(38, box(30, 20, 40, 56, red, 2) + line('M30 30H70M30 40H70M30 50H70M30 60H70', darkRed, 3) + box(24, 12, 52, 12, tan, 4) + box(24, 74, 52, 12, tan, 4)) + line('M64 70C80 74 70 92 88 96', red, 4) + line('M6 94L52 38', silver, 6),
  basket: line('M18 46C18 -2 82 -2 82 46', brown, 8) + area('M8 42H92L82 90H18Z', tan) + line('M14 56H86M17 70H83M19 82H81', brown, 4) + line('M28 44L32 88M42 44L43 88M58 44L57 88M72 44L68 88', darkBrown, 4) + box(4, 38, 92, 11, brown, 5),
  leather: area('M10 18H66C86 18 92 34 92 50S86 82 66 82H10Z', brown) + line('M18 26H64C78 26 84 38 84 50S78 74 64 74H18Z', thread.sand, 3).replace('/>', ' stroke-dasharray="6 5"/>') + dot(66, 50, 9, gold) + dot(66, 50, 3.5, darkBrown) + area(starPath(36, 50, 15, 6.4), tan),
  pot: line('M36 6C30 14 42 16 36 24M52 2C46 12 58 14 52 24M68 6C62 14 74 16 68 24', white, 4) + box(42, 26, 16, 8, darkBrown, 3) + box(14, 32, 72, 10, steel, 5) + area('M18 42H82V74Q82 90 66 90H34Q18 90 18 74Z', navy) + mirrored(box(2, 48, 18, 9, steel, 4)) + line('M28 54V72', sky, 5),
  pan: turned(-38, box(62, 44, 44, 11, brown, 5)) + dot(40, 58, 36, black) + dot(40, 58, 29, steel) + area('M24 54C22 40 42 36 50 44C64 46 62 66 50 70C38 82 20 72 24 54Z', white) + dot(41, 57, 9, gold),
  paintRoller: box(14, 10, 62, 24, orange, 6) + line('M76 22H90V46H52V58', steel, 6) + box(44, 56, 16, 40, navy, 6) + area('M14 34H34V52Q28 60 24 50V40Z', orange),
  plumbing: box(2, 24, 54, 22, silver, 3) + area('M54 24H68Q86 24 86 42V64H64V48Q64 46 60 46H54Z', silver) + box(46, 18, 11, 34, steel, 3) + box(59, 60, 32, 11, steel, 3) + line('M28 24V10M14 8H42', red, 8) + area('M75 76C80 84 86 88 82 94A9 8 0 0 1 68 94C64 88 70 84 75 76Z', sky),
  potterWheel: area('M24 20H76C84 40 72 56 62 60H38C28 56 16 40 24 20Z', orange) + line('M24 34H76M28 46H72', brown, 4) + box(20, 14, 60, 9, tan, 4) + box(10, 60, 80, 11, silver, 4) + box(42, 71, 16, 17, steel) + box(24, 86, 52, 10, brown, 4),
  weldingMask: area('M18 14Q50 -4 82 14L86 56Q80 88 50 98Q20 88 14 56Z', steel) + box(22, 28, 56, 26, black, 5) + line('M30 46L42 34M42 48L54 34', lime, 4.5) + mirrored(dot(14, 36, 8, orange)) + line('M36 74H64M40 84H60', silver, 4),
  radio: line('M72 34L88 4', steel, 5) + dot(88, 5, 5, red) + box(6, 32, 88, 60, red, 10) + dot(32, 62, 20, cream) + dot(32, 62, 12, steel) + dot(32, 62, 4, cream) + box(58, 42, 28, 13, ice, 3) + line('M74 44V53', red, 3) + dot(65, 72, 7, gold) + dot(82, 72, 7, gold),
  factory: box(12, 12, 13, 46, red, 2) + box(32, 24, 13, 34, red, 2) + area('M4 90V54L30 42V54L56 42V54L82 42V54H96V90Z', steel) + [16, 40, 64].map((x) => box(x, 64, 15, 12, yellow, 2)).join('') + dot(22, 5, 6, white) + dot(42, 14, 5, white),
  solar: turned(-8, area('M18 30H82L96 78H4Z', blue) + line('M14 46H86M9 62H91M36 30L28 78M64 30L72 78', ice, 3.4)) + dot(78, 16, 12, yellow) + line('M50 78V94M34 94H66', steel, 6),
  hardHat: area('M12 66C12 30 30 16 50 16S88 30 88 66Z', yellow) + area('M42 12H58V48H42Z', gold) + line('M28 30C24 40 22 50 22 60M72 30C76 40 78 50 78 60', gold, 5) + box(2, 62, 96, 14, orange, 7),
  trainTrack: box(20, 14, 60, 56, green, 12) + box(28, 22, 44, 22, ice, 4) + mirrored(dot(33, 56, 6, yellow)) + box(16, 66, 68, 10, darkGreen, 3) + line('M30 78L18 96M70 78L82 96M24 88H76', steel, 5),
  tractor: box(34, 14, 32, 34, ice, 3) + line('M34 48V16H66V48', green, 6) + box(28, 42, 62, 24, green, 5) + box(78, 24, 6, 20, steel) + dot(32, 68, 25, black) + dot(32, 68, 13, yellow) + dot(80, 78, 14, black) + dot(80, 78, 7, yellow),
  truck: box(2, 22, 56, 48, red, 4) + area('M60 36H82L96 54V70H60Z', orange) + area('M66 42H80L88 54H66Z', ice) + [20, 78].map((x) => dot(x, 74, 12, black) + dot(x, 74, 5, silver)).join('') + line('M10 34H50M10 44H50', white, 4),
  dna: [12, 26, 40, 54, 68, 82].map((y, index) => line(`M${50 - Math.cos(index * 1.1) * 24} ${y + 3}H${50 + Math.cos(index * 1.1) * 24}`, white, 4.5)).join('') + line('M28 4C28 32 72 36 72 52S28 74 28 98', sky, 8) + line('M72 4C72 32 28 36 28 52S72 74 72 98', orange, 8),
  thermometer: line('M42 12V64', white, 20) + dot(42, 76, 18, white) + line('M42 34V70', red, 9) + dot(42, 76, 11, red) + line('M62 18H78M62 34H72M62 50H78', yellow, 5),
  atomCog: cog(purple, teal) + oval(50, 50, 5, 5, darker(white, 0.1)) + ring(50, 50, 24, cream, 4),
};

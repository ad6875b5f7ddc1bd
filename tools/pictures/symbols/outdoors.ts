/*
 * Builds the outdoor drawings as strings of SVG markup, put together once when the module loads
 * and then only looked up by key. Simple shapes come from the svg helpers, while the finished
 * motifs from emblem and ranks are called here with or without colours and stored as they return.
 * Pieces are joined with +, and SVG paints in document order, so whatever stands later in a sum
 * lies on top of what stands before it. Coordinates assume the 100 by 100 field, though some
 * strokes and tips run slightly past its edge. The collection spreads this group first, so a later
 * group using the same key would replace the drawing here.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, line, mirrored, oval, placed, ring, starPath, turned } from '../svg';
import { laurel, pine } from './emblem';
import { beacon, compass, ember, flame, heron, keystone, lantern, ropeKnot, spyglass } from './ranks';

/**
 * The colours are read from the shared palette while the module loads and are baked into the
 * strings below, so changing the palette object at run time would not recolour a finished drawing.
 * Each value must work in two ways: as an SVG paint, since carabiner and planet write red and
 * violet straight into a stroke attribute, and as input for darker, which derives the shaded sides
 * of the mountains and the tent from steel and orange.
 */
const { white, cream, sand, tan, yellow, gold, orange, red, darkRed, navy, blue, sky, ice, green, darkGreen, lime, brown, darkBrown, silver, grey, steel, teal, violet, purple } = thread;

/**
 * Shared by weather and rainbow, which place it at different sizes, so a change to this outline
 * shows in both. The curve starts at 22,70, climbs over the bumps and ends at 82,70; closing the
 * path then draws the flat underside along y 70. In weather it is scaled by 0.92 and moved down by
 * 10, which puts that underside at 0.92 × 70 + 10 = 74.4, just above the rain that starts at y 82.
 * It must come after the sun there to cover part of it.
 */
const cloud = area('M22 70C4 70 4 46 22 46C22 26 50 22 56 38C70 30 84 42 80 52C96 52 96 70 82 70Z', white);

/** A summit or two on a strip of meadow. */
const mountains = area('M2 86L36 20L56 54L68 38L98 86Z', steel) + area('M36 20L56 54L68 38L98 86H46Z', darker(steel, 0.3)) + area('M36 20L50 44L42 40L36 48L30 41L23 45Z', white) + area('M68 38L79 56L71 53L66 58L60 51Z', white) + box(0, 82, 100, 10, green, 5);

/**
 * The keys feed the SymbolName type, so renaming one breaks typed users. In rainbow each band
 * starts 7 further in and has a radius 7 smaller: index 0 runs from x 12 to 88 with radius 38,
 * index 4 from 40 to 60 with radius 10. The stroke of 7.4 exceeds the step of 7, so neighbours
 * overlap without a gap. There is room for a sixth band of radius 3, but a seventh would go below
 * zero. In map and horseshoe, replace adds a dash pattern at the first '/>' only; without that
 * ending in the markup it would silently change nothing.
 */
export const outdoors = {
  tent: area('M50 14L96 84H4Z', orange) + area('M50 14L96 84H58Z', darker(orange, 0.2)) + area('M50 30L68 84H32Z', navy) + area('M50 30L38 84H24Z', yellow) + line('M50 16L43 5M50 16L57 5', brown, 4) + box(0, 82, 100, 8, green, 4),
  campfire: ember(),
  flame: flame(),
  compass: compass(),
  lantern: lantern(),
  knot: ropeKnot(),
  spyglass: spyglass(),
  lighthouse: beacon(),
  arch: keystone(),
  mountains,
  pine: pine(),
  forest: placed(28, -4, 0.72, pine()) + placed(0, 26, 0.6, pine(lime, green)) + placed(42, 30, 0.56, pine(lime, green)) + box(2, 84, 96, 8, brown, 4),
  backpack: box(14, 44, 16, 36, darkGreen, 7) + box(70, 44, 16, 36, darkGreen, 7) + box(24, 22, 52, 68, green, 14) + line('M38 22C38 4 62 4 62 22', brown, 6) + area('M24 36Q24 22 38 22H62Q76 22 76 36V46H24Z', lime) + box(33, 56, 34, 26, darkGreen, 6) + box(45, 40, 10, 14, gold, 3) + box(22, 4, 56, 12, red, 6),
  boot: area('M26 10H60L62 46C76 54 92 56 94 76H18C20 50 26 34 26 10Z', brown) + area('M24 8H62V20H24Z', tan) + line('M46 32H60M46 41H62M50 50L66 50', yellow, 4) + area('M16 74H96V84Q96 88 90 88H52V83H42V88H18Z', darkBrown),
  map: area('M4 22L34 12V78L4 88Z', cream) + area('M34 12L66 22V88L34 78Z', sand) + area('M66 22L96 12V78L66 88Z', cream) + line('M14 74C20 52 38 66 44 50S62 46 72 34', red, 4).replace('/>', ' stroke-dasharray="7 7"/>') + area('M78 42C68 30 66 22 70 16A11 11 0 0 1 88 18C90 26 86 32 78 42Z', red) + dot(79, 21, 4, white) + area('M12 32L26 28V40L12 46Z', lime),
  signpost: box(45, 8, 10, 88, brown, 3) + area('M16 16H76L92 28L76 40H16Z', yellow) + area('M84 46H26L10 58L26 70H84Z', lime) + line('M28 28H66M36 58H74', brown, 4),
  binoculars: mirrored(area('M16 82V56L26 24H42L46 82Z', navy) + box(14, 74, 34, 16, steel, 6) + box(26, 14, 17, 12, steel, 4)) + box(42, 36, 16, 20, grey, 3) + mirrored(line('M30 36L26 54', sky, 4)),
  carabiner: turned(24, `<rect x="28" y="6" width="44" height="88" rx="22" fill="none" stroke="${red}" stroke-width="11"/>` + line('M72 34V62', silver, 9)) + line('M4 30C24 20 30 34 42 46S70 70 96 62', yellow, 7),
  snowflake: around(6, line('M50 50V8M50 24L38 14M50 24L62 14M50 36L41 29M50 36L59 29', white, 5.5)) + dot(50, 50, 6, ice),
  weather: around(10, area('M66 2L70 12H62Z', yellow), 66, 34) + dot(66, 34, 19, gold) + placed(-4, 10, 0.92, cloud) + line('M22 82L18 92M40 82L36 92M58 82L54 92', sky, 5),
  rainbow: [red, orange, yellow, green, blue].map((color, index) => line(`M${12 + index * 7} 70A${38 - index * 7} ${38 - index * 7} 0 0 1 ${88 - index * 7} 70`, color, 7.4)).join('') + placed(0, 50, 0.4, cloud) + placed(60, 50, 0.4, cloud),
  night: area('M62 8C30 14 24 60 58 74C70 80 84 76 92 68C86 94 44 100 24 72C6 42 28 6 62 8Z', yellow) + area(starPath(74, 32, 13, 5.4), white) + area(starPath(54, 48, 8, 3.4), white) + area(starPath(90, 54, 7, 3), white),
  telescope: line('M48 56L26 94M52 56L74 94M50 56V94', darkBrown, 5) + turned(-28, box(6, 38, 26, 16, gold, 3) + box(30, 34, 30, 24, blue, 2) + box(58, 29, 34, 34, navy, 4) + box(86, 27, 8, 38, gold, 3), 50, 46) + area(starPath(18, 22, 9, 3.8), white),
  planet: dot(50, 50, 28, orange) + area('M24 40C40 46 60 46 76 40L78 48C60 54 40 54 22 48Z', yellow) + turned(-20, `<path d="M21 46C-6 50 -4 66 50 64S106 50 79 46" fill="none" stroke="${violet}" stroke-width="7" stroke-linecap="round"/>`) + area(starPath(18, 16, 8, 3.4), white) + area(starPath(86, 80, 7, 3), white),
  sun: around(12, area('M50 0L57 20H43Z', yellow)) + dot(50, 50, 28, gold) + mirrored(dot(40, 46, 3.6, darkBrown)) + line('M38 56Q50 68 62 56', darkBrown, 4),
  axe: turned(38, box(45, 14, 10, 84, brown, 4) + area('M42 12H58V36H42C36 42 24 44 14 42C18 30 18 20 14 8C24 6 36 6 42 12Z', silver) + area('M14 8C18 20 18 30 14 42L8 44C12 30 12 18 8 6Z', white)),
  knife: turned(40, box(38, 50, 24, 46, red, 10) + area('M42 52V14C42 6 58 2 60 26V52Z', silver) + area('M54 52V6C59 10 60 18 60 26V52Z', white) + dot(50, 60, 4, gold) + dot(50, 86, 4, gold)),
  tracks: turned(-12, area('M22 60C18 44 24 30 34 32S44 50 40 62Z', brown) + oval(30, 74, 9, 9, brown)) + turned(12, area('M60 40C56 24 62 10 72 12S82 30 78 42Z', brown) + oval(69, 54, 9, 9, brown)),
  globe: dot(50, 50, 44, blue) + area('M18 24C32 10 48 8 54 14C52 26 40 28 38 38C30 44 20 40 12 48C10 38 12 30 18 24Z', lime) + area('M54 42C70 36 84 44 92 40C96 62 84 78 72 84C66 76 72 66 62 62C52 60 48 48 54 42Z', lime) + area('M22 60C32 56 44 66 40 76C38 84 34 88 30 88C22 82 16 72 14 66Z', lime) + line('M18 34C28 18 40 14 52 13', sky, 3),
  bridge: line('M4 44C30 66 70 66 96 44', tan, 5) + box(16, 18, 8, 70, brown, 2) + box(76, 18, 8, 70, brown, 2) + line('M2 62C30 78 70 78 98 62', brown, 7) + [30, 42, 58, 70].map((x) => line(`M${x} 58V72`, tan, 3)).join('') + line('M2 92C20 84 30 98 50 92S80 86 98 92', sky, 5),
  tower: line('M30 92L42 22M70 92L58 22M34 70L64 50M66 70L36 50M32 84H68', brown, 6) + box(30, 16, 40, 9, tan, 3) + line('M50 16V0', darkBrown, 4) + area('M51 0L78 8L51 16Z', red),
  semaphore: line('M50 92L14 18M50 92L86 18', brown, 6) + turned(-26, area('M10 8H46V42H10Z', red) + area('M10 8H46L10 42Z', yellow), 14, 18) + turned(26, area('M54 8H90V42H54Z', yellow) + area('M54 8H90V42Z', red), 86, 18),
  laurelStar: placed(12, 14, 0.76, laurel(gold)) + area(starPath(50, 48, 26, 11), yellow) + area(starPath(50, 48, 13, 5.4), red),
  heronPond: heron(),
  sunrise: [-80, -48, -16, 16, 48, 80].map((angle) => turned(angle, area('M50 8L55 27H45Z', orange), 50, 66)).join('') + area('M18 66A32 32 0 0 1 82 66Z', gold) + box(2, 64, 96, 9, teal, 4) + box(12, 76, 76, 7, blue, 3) + box(26, 86, 48, 6, sky, 3),
  gem: area('M26 20H74L96 44L50 92L4 44Z', sky) + area('M26 20H74L66 44H34Z', ice) + area('M34 44H66L50 92Z', blue) + area('M4 44H34L50 92Z', teal),
  volcano: area('M34 36H66L98 90H2Z', brown) + area('M34 36H66L72 46C66 58 60 46 56 60C52 70 46 52 42 50C36 54 32 50 28 46Z', red) + area('M38 34C26 26 34 12 44 16C46 2 64 4 62 16C74 14 76 30 62 34Z', grey) + dot(50, 26, 5, orange) + line('M20 80L30 62', darkBrown, 4),
  horseshoe: line('M30 88C8 62 14 14 50 14S92 62 70 88', steel, 17) + line('M30 88C8 62 14 14 50 14S92 62 70 88', silver, 4).replace('/>', ' stroke-dasharray="1 14"/>'),
  medalRibbon: area('M28 4H44L56 44H40Z', red) + area('M72 4H56L44 44H60Z', darkRed) + dot(50, 66, 27, gold) + ring(50, 66, 20, yellow, 3) + area(starPath(50, 66, 15, 6.4), white),
  hourglass: box(20, 6, 60, 10, brown, 4) + box(20, 84, 60, 10, brown, 4) + area('M28 16H72C72 40 56 42 56 50S72 60 72 84H28C28 60 44 58 44 50S28 40 28 16Z', ice) + area('M34 28H66C62 40 54 42 50 48C46 42 38 40 34 28Z', orange) + area('M32 84C34 72 50 66 50 60C50 66 66 72 68 84Z', orange),
  cave: area('M4 88C4 40 24 12 50 12S96 40 96 88Z', purple) + area('M22 88C22 54 34 36 50 36S78 54 78 88Z', navy) + area('M34 42L38 56L42 38M54 37L58 52L62 41Z', violet) + dot(50, 74, 8, yellow),
};

/*
 * Builds the pictures of the activity logs as SVG strings and supplies the viewBox that frames
 * each one. The log type selects a drawing function. A drawing that depends on the programme first
 * looks up its colours, then writes its filter and gradients into the defs, and then the paths
 * that refer to them by id. The result is a bare group element, so the caller has to wrap it in an
 * svg element with the matching viewBox. No state is kept between calls, and the programme code
 * serves only as a key and never gets into the markup.
 */
import type { ActivityLog, UnitAmount } from 'app/state/scout-logs/types';

/**
 * Colour tables by programme code, with the same names in each set. A lookup can give undefined,
 * because the codes are plain strings. The cast in colorsOf hides that, so each table needs a
 * scoutsTRV entry to fall back on. The own-key check there keeps a code such as 'toString' from
 * finding an inherited member.
 */
type ColorSets<Name extends string> = Readonly<Partial<Record<string, Readonly<Record<Name, string>>>>>;

const LINE = '#515354';

/** Programmes without their own colours use those of the senior programme. */
const colorsOf = <Name extends string>(sets: ColorSets<Name>, programCode: string): Readonly<Record<Name, string>> =>
  (Object.hasOwn(sets, programCode) ? sets[programCode] : sets.scoutsTRV) as Readonly<Record<Name, string>>;

/**
 * The area the filter may paint, as percentages of the bounding box of the drawing. What lies
 * outside is cut off, so the area needs room for the outline and the moved shadow. For the tent, x
 * -2.9% with width 105% reaches 2.9% past the left edge and 2.1% past the right one, as its shadow
 * moves left.
 */
interface Region {
  x: string;
  y: string;
  width: string;
  height: string;
}

/** A filter that adds a soft shadow to the drawing. */
const shadow = ({ x, y, width, height }: Region, dx: number, dy: number): string =>
  `<filter id="a" x="${x}" y="${y}" width="${width}" height="${height}" filterUnits="objectBoundingBox">
<feOffset dx="${dx}" dy="${dy}" in="SourceAlpha" result="moved"/>
<feColorMatrix in="moved" result="dark" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0.2 0"/>
<feMerge><feMergeNode in="dark"/><feMergeNode in="SourceGraphic"/></feMerge></filter>`;

/**
 * A vertical gradient, because both x values are the same. A negative y1 starts it above the
 * shape, so that the top edge already shows a mixture: from -20.511% to 100%, the top is 20.511 /
 * 120.511, or about 17%, of the way to the end colour.
 */
const gradient = (id: string, y1: string, y2: string, start: string, end: string): string =>
  `<linearGradient id="${id}" x1="50%" x2="50%" y1="${y1}" y2="${y2}"><stop offset="0%" stop-color="${start}"/><stop offset="100%" stop-color="${end}"/></linearGradient>`;

/**
 * Paths inherit fill="none" from here, so one without its own fill is only an outline. They also
 * inherit the even-odd rule, which leaves a hole where one closed part of a path lies inside
 * another, as in the handle of the spade.
 */
const group = (defs: string, content: string): string => `<g fill="none" fill-rule="evenodd"><defs>${defs}</defs>${content}</g>`;

/**
 * The prefix of a name is the id of the gradient it belongs to: b for the side of the tent and c
 * for its front. The suffixes are the start position, the first colour and the last colour. The
 * plain path colour fills the strip of ground.
 */
const CAMPING: ColorSets<'b_y' | 'b_0' | 'b_100' | 'c_y' | 'c_0' | 'c_100' | 'path'> = {
  sprigTrevana: { b_y: '0%', b_0: '#FEEDC5', b_100: '#FCD793', c_y: '0%', c_0: '#FFD459', c_100: '#FFB225', path: '#ECA420' },
  scoutsTRV: { b_y: '-20.511%', b_0: '#E2E0D5', b_100: '#EDE9D5', c_y: '0.43%', c_0: '#D6CEBD', c_100: '#AD9D7B', path: '#A29375' },
  ascenda: { b_y: '-20.511%', b_0: '#A3E5C2', b_100: '#92DFB6', c_y: '0.43%', c_0: '#46B285', c_100: '#198256', path: '#0E6943' },
  mosselTrevana: { b_y: '-20.511%', b_0: '#E2F3FF', b_100: '#D4DEE5', c_y: '0.43%', c_0: '#6593BA', c_100: '#4887C3', path: '#396FA3' },
};

/** A tent with its door tied open. */
export const camping = (programCode: string): string => {
  const { b_y, b_0, b_100, c_y, c_0, c_100, path } = colorsOf(CAMPING, programCode);
  // Later paths cover earlier ones, so their order is part of the drawing. The slanting lines at
  // both sides come first, and the white highlight comes last.
  return group(
    shadow({ x: '-2.9%', y: '-5.1%', width: '105%', height: '110.3%' }, -1, 1) +
      gradient('b', b_y, '100%', b_0, b_100) +
      gradient('c', c_y, '100%', c_0, c_100) +
      gradient('d', '0%', '100%', '#B7B7B7', 'gray'),
    `<g filter="url(#a)" stroke="${LINE}" stroke-linejoin="round" transform="translate(2 1)">
<path d="M41 4L2 61M90 4L117 61" stroke-linecap="round"/>
<path d="M41 4H90C93 24 99 44 107 61H68C60 42 50 22 41 4Z" fill="url(#b)"/>
<path d="M41 4C50 22 60 42 68 61H14C24 43 33 24 41 4Z" fill="url(#c)"/>
<path d="M41 17C47 32 53 47 59 61H23C30 47 36 32 41 17Z" fill="#D8D8D8"/>
<path d="M41 22C46 35 51 48 56 61H26C32 48 37 35 41 22Z" fill="url(#d)"/>
<path d="M29.5 54H53.2L56 61H26Z" fill="${LINE}"/>
<path d="M10 61H111C112.5 61 113 62 113 63C113 64.5 112 65 111 65H10C8.5 65 8 64 8 63C8 62 8.5 61 10 61Z" fill="${path}"/>
<path d="M41 4V61" stroke-linecap="round" stroke-width="1.6"/>
<path d="M41 17C43 31 34 45 27 61C24 62 21 61 20.5 59C28 46 37 33 41 17Z" fill="#D5D2CB"/>
<path d="M30 41L37 44L35.5 47L28.5 44Z" fill="#D8D8D8"/>
<path d="M47 8H86.5L87.3 12H49Z" fill="#FFF" fill-rule="nonzero" stroke="none"/></g>`,
  );
};

/**
 * The d gradient fills the toe cap and the e gradient the heel. Their values differ only for
 * sprigTrevana. The e gradient also has its own end position, e_y2, while d ends at 100%. The path
 * colour fills the strip under the eyelets, and path2 the collar and the top of the tongue.
 */
const HIKING: ColorSets<'d_y' | 'd_0' | 'd_100' | 'e_y' | 'e_y2' | 'e_0' | 'e_100' | 'path' | 'path2'> = {
  sprigTrevana: {
    d_y: '-14.01%',
    d_0: '#FDC116',
    d_100: '#FFB225',
    e_y: '0%',
    e_y2: '99.517%',
    e_0: '#FFCA34',
    e_100: '#FFB225',
    path: '#FCD793',
    path2: '#FBB515',
  },
  scoutsTRV: {
    d_y: '-14.01%',
    d_0: '#D6CEBD',
    d_100: '#AD9D7B',
    e_y: '-14.01%',
    e_y2: '100%',
    e_0: '#D6CEBD',
    e_100: '#AD9D7B',
    path: '#EDE9D5',
    path2: '#AD9D7B',
  },
  ascenda: {
    d_y: '-12.361%',
    d_0: '#46B385',
    d_100: '#0D7549',
    e_y: '-12.361%',
    e_y2: '100%',
    e_0: '#46B385',
    e_100: '#0D7549',
    path: '#A3E5C2',
    path2: '#2D986B',
  },
  mosselTrevana: {
    d_y: '-12.361%',
    d_0: '#759AB6',
    d_100: '#4281BE',
    e_y: '-12.361%',
    e_y2: '100%',
    e_0: '#759AB6',
    e_100: '#4281BE',
    path: '#D4DEE5',
    path2: '#598FBF',
  },
};

/**
 * Centres of the eyelets as x and y in the coordinates of the boot, from the top of the shaft down
 * towards the toe. Each pair becomes one circle, so they have to move together with the strip they
 * lie on.
 */
const EYELETS = [
  [36.5, 9.127],
  [38.5, 18.127],
  [42.5, 25.127],
  [47.5, 31.127],
  [53.5, 36.127],
  [60.5, 42.127],
];

/** A laced boot, its toe to the right. */
export const hiking = (programCode: string): string => {
  const { d_y, d_0, d_100, e_y, e_y2, e_0, e_100, path, path2 } = colorsOf(HIKING, programCode);
  return group(
    shadow({ x: '-3.6%', y: '-4.8%', width: '107.1%', height: '109.6%' }, -1, 1) +
      gradient('b', '0%', '100%', '#B7B7B7', 'gray') +
      `<radialGradient id="c" cx="50%" cy="0%" fx="50%" fy="0%" r="122.781%" gradientTransform="matrix(-.04098 .99803 -1.17097 -.1129 .52 -.499)"><stop offset="0%" stop-color="#FFF"/><stop offset="100%" stop-color="#C9C5BB"/></radialGradient>` +
      gradient('d', d_y, '100%', d_0, d_100) +
      gradient('e', e_y, e_y2, e_0, e_100),
    `<g filter="url(#a)" stroke="${LINE}" stroke-linejoin="round" transform="translate(2 1)">
<path d="M33 4C36 0 43 -1 46 2C47 12 50 20 56 27C61 33 67 37 72 41L62 46L36 16Z" fill="url(#b)"/>
<path d="M2 60H96V67C96 69.5 95 71 93 71H87L85 68H79L77 71H70L68 68H62L60 71H36L33 67H29L27 71H21L19 68H14L12 71H5C3 71 2 69.5 2 67Z" fill="gray"/>
<path d="M2 58H96V63H2Z" fill="${LINE}"/>
<path d="M6 5C15 8 26 7 34 3L39 4C40 15 44 24 51 31C57 37 64 42 71 45C82 46 94 49 95 59H3C2 48 9 28 6 5Z" fill="url(#c)"/>
<path d="M6 5C15 8 26 7 34 3L39 4C40 15 44 24 51 31C57 37 64 42 71 45C82 46 94 49 95 59H3C2 48 9 28 6 5Z"/>
<path d="M73 45.3C84 46.3 94 50 95 59H71C69 54 70 49 73 45.3Z" fill="url(#d)"/>
<path d="M6.5 34C17 37 25 46 25 59H3C2.5 51 5 43 6.5 34Z" fill="url(#e)"/>
<path d="M34 3L39 4C40 15 44 24 51 31C57 37 64 42 71 45C69 46.5 67 47.5 64 47.5C50 40 37 28 33.5 12Z" fill="${path}"/>
<path d="M6 5C15 8 26 7 34 3L33.5 12C26 15.5 15 16 6.8 13.5Z" fill="${path2}"/>
<path d="M34 3L39 4L40 12.5L33.5 12Z" fill="${path2}"/>
<g fill="${LINE}" stroke="#FFF" stroke-width="1.2">${EYELETS.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="1.5"/>`).join('')}</g>
<path d="M11 18H14.5C14.5 24 13.5 28 12.5 32L9.5 31C10.5 27 11 23 11 18ZM78 49C84 49.5 89 51.5 91 55H87.5C85.5 53 82 52 78 51.7Z" fill="#FFF" fill-rule="nonzero" stroke="none"/></g>`,
  );
};

/**
 * The b colours run from the centre to the rim of a radial gradient on the blade, whose position
 * is the same for all programmes. That is why there is no start position here. The path colour
 * fills the socket that joins the blade to the shaft.
 */
const SERVICE: ColorSets<'b_0' | 'b_100' | 'path'> = {
  sprigTrevana: { b_0: '#FFB225', b_100: '#F5B704', path: '#FCD793' },
  scoutsTRV: { b_0: '#D6CEBD', b_100: '#AD9D7B', path: '#EDE9D5' },
  ascenda: { b_0: '#46B385', b_100: '#0D7549', path: '#A3E5C2' },
  mosselTrevana: { b_0: '#759AB6', b_100: '#2F7DCB', path: '#D4DEE5' },
};

/** A spade, drawn upright around its centre and then rotated. */
export const service = (programCode: string): string => {
  const { b_0, b_100, path } = colorsOf(SERVICE, programCode);
  // The matrix mirrors the spade: x becomes 81.348 - x, and y grows by 1. The last path is a
  // highlight outside that group, so it gets no shadow and repeats the position by hand. The
  // centre (41, 42) becomes (40.348, 43), and the turn of 42 degrees becomes -42. Change both
  // places together, or the highlight leaves the blade.
  return group(
    shadow({ x: '-6.2%', y: '-5.7%', width: '111.1%', height: '110.2%' }, 0, 2) +
      `<radialGradient id="b" cx="66.624%" cy="20.036%" fx="66.624%" fy="20.036%" r="75.397%" gradientTransform="matrix(.60988 .73926 -1.30974 1.3174 .522 -.556)"><stop offset="0%" stop-color="${b_0}"/><stop offset="100%" stop-color="${b_100}"/></radialGradient>`,
    `<g filter="url(#a)" transform="matrix(-1 0 0 1 81.348 1)"><g stroke="${LINE}" stroke-linejoin="round" stroke-width="1.213" transform="translate(41 42) rotate(42)">
<path d="M-15 13C-10 11 10 11 15 13V33C15 43 7 49 0 54C-7 49 -15 43 -15 33Z" fill="url(#b)"/>
<path d="M-4.5 0H4.5V15L0 27L-4.5 15Z" fill="${path}"/>
<path d="M-2.7 -38H2.7V1H-2.7Z" fill="#C9C5BB"/>
<path d="M0.8 -37H2.200V0H0.8Z" fill="${LINE}" stroke="none"/>
<path d="M-10 -54C-4 -55.5 4 -55.5 10 -54C12 -47 8 -40 3 -37H-3C-8 -40 -12 -47 -10 -54ZM-6 -50C-6 -46 -3.5 -42.5 0 -41.5C3.5 -42.5 6 -46 6 -50C2 -50.8 -2 -50.8 -6 -50Z" fill="#505356"/>
<path d="M-11.5 17H-8.5V32C-8.5 36 -6.5 39 -4 41.5L-6 43.5C-9.5 40.5 -11.5 37 -11.5 32ZM-1.6 -35H-0.400V-4H-1.6Z" fill="#FFF" fill-rule="nonzero" stroke="none"/></g></g>
<path d="M-12 20L-10.5 20V30L-12 30Z" fill="#FFF" fill-rule="nonzero" transform="translate(40.348 43) rotate(-42)"/>`,
  );
};

/** A ship that sails to the right, the same for all programmes. */
export const longCruise = (): string =>
  group(
    gradient('a', '0%', '100%', '#EFEEEB', '#D5D2CA'),
    `<g stroke="${LINE}"><path d="M18 33H88V42H18Z" fill="#6392BA"/><path d="M24 25H82V33H24Z" fill="#ECEAE7" stroke-linejoin="round"/><path d="M30 19H66V25H30Z" fill="#C2D8E7" stroke-linejoin="round"/>
<path d="M39 2H52V7H39Z" fill="#6392BA"/><path d="M40 7H51V19H40Z" fill="#ECEAE7"/>
<path d="M60 12H80L82 16H58Z" fill="#6392BA"/><path d="M61 16H80V25H61Z" fill="#C2D8E7"/>
<path d="M0 39H107C105 50 99 59 91 65H13C5 59 1 49 0 39Z" fill="url(#a)" transform="translate(1 1)"/>
<path d="M7.5 57H99.5C97.5 60.5 95 63.5 92 66H14C11.5 64 9 60.5 7.5 57Z" fill="${LINE}" stroke-linejoin="round"/>
<path d="M2.8 47.5H106L104.6 51H4Z" fill="#396FA3" stroke="none"/>
<path d="M29 29H37M41 29H49M53 29H61M65 29H73M64 20.5H77" stroke="#4D4D4D"/>
<path d="M4.5 42.5H40V44.5H5ZM42 9H44V17H42Z" fill="#FFF" fill-rule="nonzero" stroke="none"/></g>`,
  );

/**
 * The record type demands a drawing for each log type, so a new type doesn't compile until it has
 * one here and a box in both tables below. longCruise takes no argument and ignores the code it is
 * given.
 */
const BADGES: Readonly<Record<ActivityLog, (programCode: string) => string>> = { camping, hiking, service, longCruise };

/** The picture of a log as an SVG group. A document can only contain one, because its short ids would clash. */
export const getLogBadge = (programCode: string, logType: ActivityLog): string => BADGES[logType](programCode);

/**
 * The four numbers of an SVG viewBox, in the order in which it expects them. Larger w and h show
 * more of the plane, so the picture gets smaller.
 */
export interface Viewbox {
  x: number;
  y: number;
  w: number;
  h: number;
}

/**
 * A square box. Negative x and y put empty space to the left of the drawing and above it, since
 * the drawings start near the origin.
 */
const box = (x: number, y: number, size: number): Viewbox => ({ x, y, w: size, h: size });

/**
 * The usual frames, for pictures without a ring. They are smaller than the ones for the details,
 * so the picture fills more of its area.
 */
const viewbox: Readonly<Record<ActivityLog, Viewbox>> = {
  camping: box(-40, -65, 200),
  hiking: box(-55, -60, 200),
  service: box(-60, -55, 200),
  longCruise: box(-45, -65, 200),
};

/** Centres the picture in the progress ring. */
const detailsViewbox: Readonly<Record<ActivityLog, Viewbox>> = {
  camping: box(-75, -80, 270),
  hiking: box(-80, -60, 250),
  service: box(-85, -58, 250),
  longCruise: box(-72, -72, 250),
};

/**
 * Only the exact text 'details' selects the frames for the ring. A missing or different variant
 * gets the usual ones: hiking gives -55, -60, 200 without a variant and -80, -60, 250 with
 * 'details'.
 */
export const getBadgeViewbox = (logType: ActivityLog, variant?: string): Viewbox =>
  (variant === 'details' ? detailsViewbox : viewbox)[logType];

/** The total that measures a log: the nights of a camping log, or the first total of any other. */
export const getTotalAmountByType = (logType: ActivityLog, totals: readonly UnitAmount[] = []): Partial<UnitAmount> & { amount: number } =>
  (logType === 'camping' ? totals.find(({ unit }) => unit === 'nights') : totals[0]) ?? { amount: 0 };

/*
 * Paints the landscape behind the large pictures, and offers tents and a camp fire to put on top.
 * A light is a set of colours; the painter combines it with a size, a horizon and a list of trees.
 * Layers are joined from back to front, as later SVG shapes cover earlier ones. Nothing is random
 * in the code shown here: sines vary the summits and hills, so the shapes repeat from run to run.
 */
import { darker, lighter, mixed } from './colors';
import { area, box, dot, line, placed, strewn } from './svg';
import { pine } from './symbols/emblem';

export interface Light {
  /** The colours of the sky, from the top down to the horizon. */
  sky: readonly [string, string, string];
  sun: string;
  far: string;
  middle: string;
  near: string;
  /**
   * The lit colour comes first and the dark one second, the order in which forest hands them to
   * pine.
   */
  pines: readonly [string, string];
}

export const evening: Light = {
  sky: ['#8E0E22', '#D8262F', '#FF9A5A'],
  sun: '#FFE3A1',
  far: '#B5203A',
  middle: '#8A1230',
  near: '#5C0B25',
  pines: ['#6E0F2B', '#4A0820'],
};
export const daylight: Light = {
  sky: ['#3E9BDC', '#8FD0EE', '#E4F5FB'],
  sun: '#FFE58A',
  far: '#7FB2C4',
  middle: '#7DBB5A',
  near: '#3C8C4A',
  pines: ['#2F8F4E', '#14573A'],
};
export const night: Light = {
  sky: ['#0B1B3D', '#173C72', '#3F74A8'],
  sun: '#FFF3CF',
  far: '#20457A',
  middle: '#15325C',
  near: '#0C2142',
  pines: ['#15395A', '#0A2240'],
};
export const gold: Light = {
  sky: ['#F59E1F', '#FFC64A', '#FFF0BF'],
  sun: '#FFFFFF',
  far: '#E9A23C',
  middle: '#B9B33C',
  near: '#6E8F35',
  pines: ['#5A7F2F', '#3C5F26'],
};

/**
 * The point is where the trunk meets the ground, in pixels of the picture, and size is the side of
 * the square the pine is drawn in.
 */
interface Tree {
  x: number;
  y: number;
  size: number;
}

/**
 * A pine has its foot at 96 of its 100 units, hence the 0.96. A tree at (30, 388) of size 130 is
 * placed at (-35, 263.2) with a scale of 1.3.
 */
const forest = (trees: readonly Tree[], [light, dark]: readonly [string, string]): string =>
  trees.map(({ x, y, size }) => placed(x - size / 2, y - size * 0.96, size / 100, pine(light, dark))).join('');

/** A ridge of summits along the given height, with a lit side on each. */
const ridge = (width: number, foot: number, height: number, color: string, shift: number, snow: string): string => {
  const step = height * 1.5;
  // Two summits more than fit, starting half a step to the left, carry the ridge past both edges.
  // A width of 1200 and a height of 256 give a step of 384 and 4 + 2 = 6 summits. The height must
  // be above zero, because step divides here.
  return Array.from({ length: Math.ceil(width / step) + 2 }, (_, index) => {
    const x = (index - 0.5) * step + shift;
    // Summits reach between 68 and 100 per cent of the height. The sine of the index makes them
    // uneven.
    const top = foot - height * (0.68 + 0.32 * Math.abs(Math.sin(index * 2.3 + shift)));
    // Half the base is wider than half a step, so neighbours overlap and leave no gap at the foot.
    const reach = step * 0.88;
    const cap = (foot - top) * 0.24;
    // The slope has moved this far sideways at the lower edge of the snow, so the outer corners of
    // the cap lie exactly on both slopes.
    const side = (cap / (foot - top)) * reach;
    return (
      area(`M${x - reach} ${foot}L${x} ${top}L${x + reach} ${foot}Z`, color) +
      area(`M${x} ${top}L${x + reach} ${foot}H${x + reach * 0.18}L${x - reach * 0.1} ${top + (foot - top) * 0.5}Z`, darker(color, 0.16)) +
      area(
        `M${x} ${top}L${x + side} ${top + cap}L${x + side * 0.4} ${top + cap * 0.82}L${x} ${top + cap * 1.25}L${x - side * 0.45} ${top + cap * 0.8}L${x - side} ${top + cap}Z`,
        snow,
      )
    );
  }).join('');
};

const hill = (width: number, height: number, y: number, rise: number, color: string, phase: number): string => {
  // One full wave over the width, in 24 pieces. With width 1200, y 368, rise 28 and phase 0.6,
  // index 6 gives x 300 and a height of 368 - 28 * 0.825, rounded to 345.
  const points = Array.from(
    { length: 25 },
    (_, index) => `${((index / 24) * width).toFixed(0)} ${(y - rise * Math.sin((index / 24) * Math.PI * 2 + phase)).toFixed(0)}`,
  );
  // The shape closes along the bottom edge, so a hill covers whatever was painted below its line,
  // including the feet of trees behind it.
  return area(`M0 ${height}L${points.join('L')}L${width} ${height}Z`, color);
};

export interface Ground {
  width: number;
  height: number;
  light: Light;
  /** Where the land begins, as a share of the height. */
  horizon?: number;
  /**
   * Shares of the width and the height, not pixels, unlike the places of the trees.
   */
  sunAt?: readonly [number, number];
  stars?: boolean;
  /** Opacity of the stars. Faint stars keep the text above them readable. */
  starlight?: number;
  trees?: readonly Tree[];
}

/** Sky, sun, summits, hills and pines: the landscape of all large pictures. */
export const landscape = ({
  width,
  height,
  light,
  horizon = 0.66,
  sunAt = [0.5, 0.42],
  stars = false,
  starlight = 1,
  trees = [],
}: Ground): string => {
  const land = height * horizon;
  // Hills, summits and sun are measured by the shorter side, so a picture of 1400 by 600 has them
  // as large as one of 900 by 600.
  const unit = Math.min(width, height);
  const [sunX, sunY] = [width * sunAt[0], height * sunAt[1]];
  // The sky gradient ends at the horizon, although its box fills the whole picture. Trees are
  // split at 0.14 units below the horizon: for 1200 by 800 with a horizon of 0.41 that is 328 +
  // 112 = 440, so a tree at 388 is painted before the middle hill and one at 600 after it, in a
  // darker green or red as the light has it. The ids sky and glow are fixed, so one picture can
  // hold only one landscape.
  return (
    `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="${horizon}"><stop offset="0" stop-color="${light.sky[0]}"/><stop offset="0.55" stop-color="${light.sky[1]}"/><stop offset="1" stop-color="${light.sky[2]}"/></linearGradient>` +
    `<radialGradient id="glow"><stop offset="0" stop-color="${light.sun}" stop-opacity="0.7"/><stop offset="1" stop-color="${light.sun}" stop-opacity="0"/></radialGradient></defs>` +
    box(0, 0, width, height, 'url(#sky)') +
    (stars
      ? `<g opacity="${starlight}">${strewn(70, width, land * 0.85)
          .map(([x, y], index) => dot(x, y, unit * (0.0012 + (index % 4) * 0.0008), '#FFFFFF'))
          .join('')}</g>`
      : '') +
    dot(sunX, sunY, unit * 0.5, 'url(#glow)') +
    dot(sunX, sunY, unit * 0.085, light.sun) +
    ridge(width, land + unit * 0.04, unit * 0.32, mixed(light.far, light.sky[2], 0.4), unit * 0.1, lighter(light.sky[2], 0.45)) +
    ridge(width, land + unit * 0.08, unit * 0.2, light.far, -unit * 0.12, mixed(light.far, '#FFFFFF', 0.3)) +
    box(0, land, width, height - land, light.middle) +
    hill(width, height, land + unit * 0.05, unit * 0.035, light.middle, 0.6) +
    forest(
      trees.filter(({ y }) => y < land + unit * 0.14),
      light.pines,
    ) +
    hill(width, height, land + unit * 0.15, unit * 0.04, mixed(light.middle, light.near, 0.6), 2.8) +
    forest(
      trees.filter(({ y }) => y >= land + unit * 0.14),
      [darker(light.pines[0], 0.1), light.pines[1]],
    ) +
    hill(width, height, land + unit * 0.3, unit * 0.03, light.near, 4.6)
  );
};

/** A lit tent with its base at (x, y). */
export const litTent = (x: number, y: number, size: number, color: string): string =>
  placed(
    x - size / 2,
    y - size * 0.84,
    size / 100,
    area('M2 84L36 12H78L100 84Z', darker(color, 0.22)) +
      area('M36 12L72 84H2Z', color) +
      area('M36 30L54 84H20Z', '#FFD98A') +
      area('M36 30L40 84H20Z', '#FFB84A') +
      line('M36 12L33 4M2 84L-8 90M100 84L108 90', darker(color, 0.5), 2.4),
  );

/** A camp fire with its glow on the ground. */
export const campGlow = (x: number, y: number, size: number, fire: string): string =>
  `<defs><radialGradient id="fire"><stop offset="0" stop-color="#FFC766" stop-opacity="0.75"/><stop offset="1" stop-color="#FFC766" stop-opacity="0"/></radialGradient></defs>` +
  dot(x, y - size * 0.4, size * 1.7, 'url(#fire)') +
  placed(x - size / 2, y - size * 0.9, size / 100, fire);

/*
 * Builds background patterns as SVG strings, once, when the module loads. They bring no ground
 * colour of their own: both tints are translucent, so whatever is painted below shows through.
 * Waves, stripes, hills and horizon run past the field, to -10 and 250, which keeps their ends out
 * of sight. In the dots, odd rows shift by half a step: index 8 is column 1 of row 1, at x 38 + 19
 * = 57 and y 38 + 6 = 44.
 */
import { area, circlePath, line, starPath } from './svg';

const light = 'rgba(255,255,255,0.16)';
const dark = 'rgba(11,16,32,0.09)';

/** Quiet patterns under the symbol, in the field of 240 by 240. */
export const scenes = {
  rays: area(starPath(120, 120, 190, 40, 16), light),
  hills:
    area('M-10 168C40 118 84 128 120 152S200 158 250 118V250H-10Z', dark) +
    area('M-10 196C50 160 100 168 140 182S210 180 250 160V250H-10Z', dark),
  waves: [52, 88, 124, 160, 196]
    .map((y) =>
      line(`M-10 ${y}C10 ${y - 16} 30 ${y - 16} 50 ${y}S90 ${y + 16} 110 ${y}S150 ${y - 16} 170 ${y}S210 ${y + 16} 250 ${y}`, light, 9),
    )
    .join(''),
  stripes: [-80, -40, 0, 40, 80, 120, 160, 200].map((x) => line(`M${x} 250L${x + 120} -10`, light, 15)).join(''),
  dots: Array.from({ length: 49 }, (_, index) =>
    area(circlePath((index % 7) * 38 + (Math.floor(index / 7) % 2) * 19, Math.floor(index / 7) * 38 + 6, 6), light),
  ).join(''),
  leaves: Array.from(
    { length: 12 },
    (_, index) => `<path transform="rotate(${index * 30} 120 120)" d="M120 66C104 46 104 22 120 2C136 22 136 46 120 66Z" fill="${light}"/>`,
  ).join(''),
  horizon: area('M-10 120H250V250H-10Z', dark),
  rings: [112, 84, 56, 28].map((radius, index) => area(circlePath(120, 120, radius), index % 2 ? dark : light)).join(''),
} as const;

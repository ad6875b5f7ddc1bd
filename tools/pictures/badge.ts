import { darker, lighter } from './colors';
import { circlePath, picture, placed, polygonPath } from './svg';

/** Outlines of the badges in a field of 240 by 240. */
export const forms = {
  round: circlePath(120, 120, 106),
  oval: circlePath(120, 120, 88, 110),
  diamond: 'M111 16Q120 8 129 16L224 111Q232 120 224 129L129 224Q120 232 111 224L16 129Q8 120 16 111Z',
  square: 'M44 18H196Q222 18 222 44V196Q222 222 196 222H44Q18 222 18 196V44Q18 18 44 18Z',
  hexagon: 'M112 14Q120 9 128 14L208 60Q216 65 216 74V166Q216 175 208 180L128 226Q120 231 112 226L32 180Q24 175 24 166V74Q24 65 32 60Z',
  octagon: polygonPath(120, 120, 112, 8, 22.5),
  shield: 'M120 12C144 26 178 32 208 30Q214 30 214 38C220 128 190 196 120 230C50 196 20 128 26 38Q26 30 32 30C62 32 96 26 120 12Z',
  pennant: 'M30 34Q30 22 42 22H198Q210 22 210 34V158Q210 166 203 170L128 222Q120 228 112 222L37 170Q30 166 30 158Z',
  arch: 'M28 212V112A92 92 0 0 1 212 112V212Q212 224 200 224H40Q28 224 28 212Z',
  flower: `M${Array.from({ length: 8 }, (_, index) => {
    const point = (angle: number, radius: number): string =>
      `${(120 + Math.cos(angle) * radius).toFixed(1)} ${(120 + Math.sin(angle) * radius).toFixed(1)}`;
    const from = (index * Math.PI) / 4 - Math.PI / 8;
    return `${index === 0 ? point(from, 96) : ''}Q${point(from + Math.PI / 8, 128)} ${point(from + Math.PI / 4, 96)}`;
  }).join('')}Z`,
} as const;

export type Form = keyof typeof forms;

export interface BadgeLook {
  form: Form;
  ground: string;
  rim: string;
  /** Drawn in a field of 100 by 100. */
  symbol: string;
  /** Drawn above the ground and below the symbol, in a field of 240 by 240. */
  scene?: string;
  symbolScale?: number;
  /** Moves the symbol up (negative) or down. */
  symbolShift?: number;
  /** Whether the symbol is a landscape, which continues under the rim. */
  landscape?: boolean;
  /** Colour of the thread around the symbol. */
  edge?: string;
  size?: number;
}

/** An edge of even width with round corners around any drawing, and a soft shadow below it. */
export const edging = (color: string, width: number): string =>
  `<filter id="edge" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">` +
  `<feGaussianBlur in="SourceAlpha" stdDeviation="${width}"/>` +
  `<feComponentTransfer result="wide"><feFuncA type="linear" slope="9" intercept="-0.9"/></feComponentTransfer>` +
  `<feFlood flood-color="${color}"/><feComposite in2="wide" operator="in" result="line"/>` +
  `<feGaussianBlur in="wide" stdDeviation="3"/><feOffset dy="4"/>` +
  `<feComponentTransfer result="shade"><feFuncA type="linear" slope="0.35"/></feComponentTransfer>` +
  `<feFlood flood-color="#0B1020"/><feComposite in2="shade" operator="in" result="shadow"/>` +
  `<feMerge><feMergeNode in="shadow"/><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter>`;

/** A sewn badge: cloth with a weave, a thick rim of slanted stitches, the symbol laid on top. */
export const badge = (look: BadgeLook): string => {
  const { form, ground, rim, symbol, scene = '', symbolScale = 1.45, symbolShift = 0, size = 240 } = look;
  const outline = forms[form];
  const edge = look.edge ?? darker(ground, 0.72);
  const sewn = `<g filter="url(#edge)">${placed(120 - 50 * symbolScale, 120 + symbolShift - 50 * symbolScale, symbolScale, symbol)}</g>`;
  const content =
    `<defs>${edging(edge, 2)}` +
    `<radialGradient id="cloth" cx="0.5" cy="0.35" r="0.75"><stop offset="0" stop-color="${lighter(ground, 0.12)}"/><stop offset="1" stop-color="${darker(ground, 0.12)}"/></radialGradient>` +
    `<linearGradient id="light" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFFFFF" stop-opacity="0.26"/><stop offset="0.5" stop-color="#FFFFFF" stop-opacity="0"/><stop offset="1" stop-color="#0B1020" stop-opacity="0.24"/></linearGradient>` +
    `<pattern id="weave" width="5" height="5" patternUnits="userSpaceOnUse" patternTransform="rotate(38)"><path d="M0 1.2H5" stroke="#FFFFFF" stroke-opacity="0.1" stroke-width="1.4"/><path d="M0 3.7H5" stroke="#0B1020" stroke-opacity="0.05" stroke-width="1.2"/></pattern>` +
    `<clipPath id="inside"><path d="${outline}"/></clipPath></defs>` +
    `<path d="${outline}" fill="url(#cloth)"/>` +
    `<g clip-path="url(#inside)">${scene}${look.landscape ? sewn : ''}<path d="${outline}" fill="url(#weave)"/></g>` +
    // The inner thread, then the rim with its stitches, then light from above over the rim.
    `<path d="${outline}" fill="none" stroke="${darker(rim, 0.5)}" stroke-width="19" stroke-linejoin="round"/>` +
    `<path d="${outline}" fill="none" stroke="${rim}" stroke-width="15" stroke-linejoin="round"/>` +
    `<path d="${outline}" fill="none" stroke="${darker(rim, 0.3)}" stroke-width="15" stroke-dasharray="1.3 3.7"/>` +
    `<path d="${outline}" fill="none" stroke="url(#light)" stroke-width="15" stroke-linejoin="round"/>` +
    (look.landscape ? '' : sewn);
  return picture(240, 240, content).replace('width="240" height="240"', `width="${size}" height="${size}"`);
};

/** The basic shapes of which every symbol is made. */
export const dot = (x: number, y: number, radius: number, fill: string): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

/**
 * Must stay a single self-closing element: `person` in faces.ts makes the cheeks translucent by
 * replacing the closing characters of this string with an opacity attribute.
 */
export const oval = (x: number, y: number, rx: number, ry: number, fill: string): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const box = (x: number, y: number, width: number, height: number, fill: string, corner = 0): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;

export const area = (path: string, fill: string): string => `<path d="${path}" fill="${fill}"/>`;

/**
 * Without fill="none" SVG would fill the open path with black. The round caps reach half the width
 * beyond both end points.
 */
export const line = (path: string, color: string, width: number): string =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The stroke lies half inside and half outside the radius: radius 40 with width 6 covers 37 to 43.
 */
export const ring = (x: number, y: number, radius: number, color: string, width: number): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${color}" stroke-width="${width}"/>`;

/**
 * Positive degrees turn clockwise, because y grows downwards in SVG.
 */
export const turned = (degrees: number, content: string, x = 50, y = 50): string =>
  `<g transform="rotate(${degrees} ${x} ${y})">${content}</g>`;

/**
 * Scaling happens before the shift, so x and y are not scaled: with (59, 50, 0.36) the point (50,
 * 96) lands at (77, 84.56).
 */
export const placed = (x: number, y: number, scale: number, content: string): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** The same content again, mirrored at the middle of the 100 by 100 field of a symbol. */
export const mirrored = (content: string, axis = 50): string =>
  `${content}<g transform="translate(${axis * 2} 0) scale(-1 1)">${content}</g>`;

/** `count` copies around the middle. */
export const around = (count: number, content: string, x = 50, y = 50): string =>
  Array.from({ length: count }, (_, index) => turned((index * 360) / count, content, x, y)).join('');

const fixed = (value: number): string => value.toFixed(2);

/**
 * Corners alternate between the outer and the inner radius, 180 / points degrees apart; five
 * points give ten corners, 36 degrees apart. The start of -90 puts the first point straight up.
 */
export const starPath = (x: number, y: number, outer: number, inner: number, points = 5, start = -90): string =>
  `M${Array.from({ length: points * 2 }, (_, index) => {
    const angle = ((start + (index * 180) / points) * Math.PI) / 180;
    const radius = index % 2 === 0 ? outer : inner;
    return `${fixed(x + Math.cos(angle) * radius)} ${fixed(y + Math.sin(angle) * radius)}`;
  }).join('L')}Z`;

/** Evenly scattered points in a field, the same ones every time. */
export const strewn = (count: number, width: number, height: number): (readonly [number, number])[] =>
  Array.from({ length: count }, (_, index) => [((0.5 + index * 0.7548777) % 1) * width, ((0.5 + index * 0.5698403) % 1) * height] as const);

/**
 * One radius for all corners. Four corners give a square standing on its tip; a start of -45 lays
 * it flat.
 */
export const polygonPath = (x: number, y: number, radius: number, corners: number, start = -90): string =>
  `M${Array.from({ length: corners }, (_, index) => {
    const angle = ((start + (index * 360) / corners) * Math.PI) / 180;
    return `${fixed(x + Math.cos(angle) * radius)} ${fixed(y + Math.sin(angle) * radius)}`;
  }).join('L')}Z`;

/**
 * Two half arcs, because SVG leaves out an arc that ends where it starts.
 */
export const circlePath = (x: number, y: number, rx: number, ry = rx): string =>
  `M${x - rx} ${y}A${rx} ${ry} 0 1 1 ${x + rx} ${y}A${rx} ${ry} 0 1 1 ${x - rx} ${y}Z`;

export const picture = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

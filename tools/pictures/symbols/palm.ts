/*
 * Draws an award palm as SVG markup from one metal colour, from which the highlights, stem and
 * number disc are derived, so the whole leaf follows that single argument.
 */
import { darker, lighter, thread } from '../colors';
import { area, box, dot, line, mirrored, ring } from '../svg';

/** A metal palm leaf. From the second palm on, a small disc shows its number. */
export const palm = (metal: string, count: number): string => {
  // The numbers are the heights of six leaflets from top to bottom, drawn on the left half only.
  const leaves = [14, 26, 38, 50, 62, 74].map((y, index) => {
    // Length peaks near the middle: index 0 gives 27, index 3 gives 38 and index 5 gives 28.
    const reach = 40 - Math.abs(index - 2.6) * 5;
    // The tip lies at 50 minus reach, 12 above y, and alternating shades keep neighbouring
    // leaflets apart.
    return area(`M50 ${y + 14}C${50 - reach * 0.4} ${y + 10} ${50 - reach * 0.8} ${y} ${50 - reach} ${y - 12}C${50 - reach * 0.4} ${y - 10} 50 ${y - 4} 50 ${y + 14}Z`, index % 2 ? metal : lighter(metal, 0.28));
  });
  // Tip and stem come after the mirrored leaflets to cover the seam at x 50. A count of 1 or less
  // gets a plain bar instead of the disc, and from 10 on the smaller type makes room for two
  // digits.
  return (
    mirrored(leaves.join('')) + area('M50 -4C58 8 58 18 50 28C42 18 42 8 50 -4Z', lighter(metal, 0.45)) + line('M50 14V100', darker(metal, 0.3), 4) +
    (count > 1
      ? dot(50, 74, 23, darker(metal, 0.55)) + ring(50, 74, 19, lighter(metal, 0.5), 2.5) +
        `<text x="50" y="84.5" text-anchor="middle" font-family="Roboto Slab, DejaVu Sans, sans-serif" font-weight="bold" font-size="${count > 9 ? 26 : 30}" fill="${thread.white}">${count}</text>`
      : box(36, 88, 28, 9, darker(metal, 0.4), 4))
  );
};

/*
 * Draws small full-length people for use inside larger pictures. Each figure is laid out in a
 * field of 100 by 100, scaled by size / 100 and shifted so that the middle of its base lands on
 * (x, y); callers thus place it by where it rests, whatever its size. Limbs, clothes and head are
 * painted in an order that hides the joints.
 */
import { darker, thread } from '../colors';
import { area, dot, line, oval, placed } from '../svg';

/** A person on a log by the fire, facing right. `left` turns them round. */
export const sitting = (x: number, y: number, size: number, skin: string, shirt: string, left = false): string => {
  // Drawn facing right in its own field. The sleeve comes after the arm so that it covers the
  // shoulder end of it.
  const figure =
    area('M8 72H66V88H8Z', thread.darkBrown) + oval(66, 80, 5, 8, thread.tan) +
    line('M38 68L64 64L66 90', thread.navy, 13) + line('M66 91H76', thread.darkBrown, 8) +
    area('M24 70C20 46 26 34 40 32C52 34 54 50 52 70Z', shirt) + line('M42 44L58 56L74 48', skin, 7) + line('M40 44L52 52', darker(shirt, 0.2), 8) +
    dot(42, 18, 14, skin) + area('M26 18C26 0 56 -2 58 14C48 10 40 12 36 24C30 26 27 24 26 18Z', thread.darkBrown) + area('M30 32L44 40L52 32Z', thread.red);
  // The point (50, 88), the underside of the log, lands on (x, y): size 80 shifts by -40 and -70.4
  // and scales by 0.8. Mirroring happens inside the field, before the shift, so turning the figure
  // does not move it.
  return placed(x - size / 2, y - size * 0.88, size / 100, left ? `<g transform="translate(100 0) scale(-1 1)">${figure}</g>` : figure);
};

/** A hiker with a backpack. Their foot is at (x, y). */
export const hiker = (x: number, y: number, size: number, skin: string, shirt: string, pack: string): string =>
  placed(x - size / 2, y - size * 0.98, size / 100,
    line('M46 60L36 78L30 94', thread.navy, 11) + line('M50 60L62 76L62 94', thread.navy, 11) + line('M30 95H38M62 95H71', thread.darkBrown, 7) +
      `<rect x="18" y="28" width="24" height="34" rx="9" fill="${pack}"/><rect x="20" y="22" width="20" height="9" rx="4.5" fill="${thread.yellow}"/>` +
      area('M36 62C34 40 38 28 48 28C60 30 60 46 58 62Z', shirt) + line('M48 38L60 50L72 44', skin, 7) + line('M48 37L57 46', darker(shirt, 0.2), 8) +
      line('M74 28L70 95', thread.brown, 3.6) + dot(51, 16, 12, skin) + area('M38 16C36 0 64 -4 65 10C56 8 50 10 46 20C42 22 39 20 38 16Z', thread.darkBrown) + area('M42 28L54 35L60 27Z', thread.red));

/**
 * Faces the viewer, with the arm on the right raised. Arms and sleeves come before the shirt,
 * which covers their inner ends. The factor 0.98 puts the soles, near 98 in the field, on y.
 */
export const waving = (x: number, y: number, size: number, skin: string, shirt: string, scarf: string, hair: string): string =>
  placed(x - size / 2, y - size * 0.98, size / 100,
    line('M43 62V94M57 62V94', thread.navy, 12) + line('M42 95H34M58 95H66', thread.darkBrown, 7) + line('M36 42L24 62M64 42L82 20', skin, 8) + line('M36 40L31 50M64 40L72 31', shirt, 11) +
      area('M34 66C32 44 34 32 50 32S68 44 66 66Z', shirt) + dot(50, 18, 14, skin) + area('M35 20C32 -2 68 -2 65 20C60 10 44 8 35 20Z', hair) + area('M38 32L50 44L62 32Z', scarf) +
      dot(45, 20, 1.9, thread.black) + dot(55, 20, 1.9, thread.black) + line('M45 25Q50 29 55 25', thread.darkRed, 2.2));

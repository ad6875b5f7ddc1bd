/*
 * Composes larger marks from the basic shapes, as SVG strings in a field of 100 by 100. Star
 * points and pines look folded because one side is painted darker than the other. The emblem
 * stacks its layers from back to front, ground, faint rays, hills, pines, star, and cuts them to a
 * circle, so shapes may run over the edge. Its clip path has a fixed id, which nothing else in the
 * same picture may use.
 */
import { darker, thread } from '../colors';
import { area, around, box, dot, mirrored, placed, starPath, turned } from '../svg';

const { gold, yellow, white, sand, green, darkGreen, brown } = thread;

/** Four long points and four short ones, each with a light and a dark side. */
export const compassStar = (light: string = yellow, dark: string = gold): string =>
  turned(45, around(4, area('M50 50L43 43L50 20Z', dark) + area('M50 50L57 43L50 20Z', darker(dark, 0.18)))) +
  around(4, area('M50 50L41 41L50 2Z', light) + area('M50 50L59 41L50 2Z', dark));

/**
 * The dark half is painted over the full light shape, so the two must share the right-hand
 * outline.
 */
export const pine = (light: string = green, dark: string = darkGreen): string =>
  box(45, 80, 10, 16, brown, 2) +
  area('M50 4L70 34H62L78 58H68L86 84H14L32 58H22L38 34H30Z', light) +
  area('M50 4L70 34H62L78 58H68L86 84H50Z', dark);

/** The organisation's own emblem: a compass star above hills and pines. */
export const emblem = (ground: string): string =>
  `<clipPath id="emblem"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#emblem)">${
    dot(50, 50, 50, ground) +
    area(starPath(50, 35, 70, 16, 12, -90), 'rgba(255,255,255,0.13)') +
    area('M-4 80L16 58L28 68L46 60L60 70L80 56L104 78V104H-4Z', darker(ground, 0.35)) +
    area('M-4 84C14 68 34 72 50 76S84 78 104 70V104H-4Z', green) +
    area('M-4 94C20 82 40 86 60 88S90 90 104 84V104H-4Z', darkGreen)
  }${placed(5, 50, 0.36, pine())}${placed(59, 50, 0.36, pine())}${placed(21, 65, 0.24, pine())}${placed(18, 3, 0.64, compassStar(white, sand))}</g>`;

/**
 * Each leaf pair is drawn at the top and turned by 180 plus its angle, so the row climbs from the
 * bottom up the left side, and the mirrored copy does the right. Ending at 122 leaves the top
 * open. The leaves reach beyond the 100 by 100 field.
 */
export const laurel = (leaf: string = green): string =>
  mirrored(
    [12, 34, 56, 78, 100, 122]
      .map((angle) => `<g transform="rotate(${180 + angle} 50 50)"><path d="M50 3Q59 -1 62 -12Q48 -10 50 3Z" fill="${leaf}"/><path d="M50 6Q41 5 36 -4Q49 -7 50 6Z" fill="${darker(leaf, 0.15)}" transform="translate(0 6)"/></g>`)
      .join(''),
  );

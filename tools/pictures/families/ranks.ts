/*
 * Draws the rank badges by day, and some of them again in lighter colours for night mode. One
 * table holds the look of each rank by id, and each badge passes through the same drawing step,
 * which adds the rays and a symbol scale that depends on the form. Single badges can also be asked
 * for by id, which is how the zenith path pictures get theirs.
 */
import { badge, type Form } from '../badge';
import { lighter, mixed, thread } from '../colors';
import { area, starPath } from '../svg';
import * as symbols from '../symbols/ranks';
import type { Picture } from './family';

/**
 * What differs from rank to rank. Scene, size and symbol scale are left out because rank sets them
 * for all looks alike.
 */
interface RankLook { form: Form; ground: string; rim: string; symbol: string; landscape?: boolean }

const { gold, silver, navy, cream, red, darkGreen, yellow, blue } = thread;

/**
 * The key is the rank id and ends up in the file name, so changing a key renames the picture. The
 * symbols are drawn once, when the module loads.
 */
const looks: Readonly<Record<number, RankLook>> = {
  1: { form: 'oval', ground: '#EBD3A4', rim: '#8A5530', symbol: symbols.ember() },
  2: { form: 'oval', ground: '#8FD0EE', rim: '#2F7D46', symbol: symbols.trail(), landscape: true },
  3: { form: 'oval', ground: '#2C7BC4', rim: navy, symbol: symbols.compass() },
  4: { form: 'oval', ground: '#F3A25E', rim: '#5A3B78', symbol: symbols.ridge(), landscape: true },
  5: { form: 'oval', ground: '#1E4E80', rim: '#F47B20', symbol: symbols.beacon() },
  6: { form: 'oval', ground: '#3D8A86', rim: red, symbol: symbols.keystone() },
  7: { form: 'oval', ground: '#B3122A', rim: gold, symbol: symbols.zenith(), landscape: true },
  8: { form: 'diamond', ground: '#F9C846', rim: '#A8560F', symbol: symbols.wren() },
  9: { form: 'diamond', ground: '#A9DDF3', rim: '#E86C14', symbol: symbols.finch() },
  10: { form: 'diamond', ground: '#E4364A', rim: '#8C0E20', symbol: symbols.heron() },
  11: { form: 'diamond', ground: '#7E9C45', rim: '#3C5420', symbol: symbols.fennick() },
  12: { form: 'diamond', ground: '#23456B', rim: gold, symbol: symbols.lantern() },
  13: { form: 'diamond', ground: '#8CC8EC', rim: blue, symbol: symbols.osprey() },
  14: { form: 'diamond', ground: '#2B93CF', rim: '#0A4F80', symbol: symbols.siskin() },
  15: { form: 'round', ground: '#2E6DA8', rim: navy, symbol: symbols.ropeKnot() },
  16: { form: 'round', ground: '#1D4483', rim: silver, symbol: symbols.anchor() },
  17: { form: 'round', ground: '#178C94', rim: navy, symbol: symbols.shipWheel() },
  18: { form: 'round', ground: '#14305C', rim: gold, symbol: symbols.spyglass() },
  19: { form: 'hexagon', ground: '#BFE6F2', rim: '#6FA53B', symbol: symbols.foothill(), landscape: true },
  20: { form: 'hexagon', ground: '#9AD2B4', rim: '#0E5534', symbol: symbols.saddleback(), landscape: true },
  21: { form: 'hexagon', ground: '#FBC56B', rim: darkGreen, symbol: symbols.skyline(), landscape: true },
  22: { form: 'hexagon', ground: '#0F6B4A', rim: yellow, symbol: symbols.pinnacle(), landscape: true },
};

const rays = area(starPath(120, 120, 190, 40, 16), 'rgba(255,255,255,0.12)');

/**
 * The scale follows the form: a diamond takes 1.32 and a hexagon 1.55. The cast only satisfies the
 * type check, since Form also has shapes that are missing here; one of those, such as shield,
 * finds nothing and falls back to 1.4.
 */
const rank = ({ form, ...look }: RankLook): string =>
  badge({ form, ...look, scene: rays, size: 320, symbolScale: { oval: 1.42, diamond: 1.32, round: 1.5, hexagon: 1.55 }[form as 'oval'] ?? 1.4 });

/** On a dark background the badge gets a lighter rim, so that its shape stays visible. */
const byNight = (look: RankLook): RankLook => ({ ...look, ground: lighter(look.ground, 0.12), rim: mixed(look.rim, cream, 0.75) });

/**
 * An unknown id gives an empty string instead of an error, so a caller that needs a drawing must
 * pass an id from looks.
 */
export const rankBadge = (id: number): string => {
  const look = looks[id];
  return look ? rank(look) : '';
};

export const ranks = (): Picture[] => [
  ...Object.entries(looks).map(([id, look]) => ({ file: `ranks/rank-${id}`, svg: rank(look) })),
  ...[8, 9, 10, 13, 14, 15, 16, 17, 18].flatMap((id) => {
    // The ids for the night are listed by hand, so one may lack a look. It then yields an empty
    // list, which flatMap drops, and no file is made.
    const look = looks[id];
    return look ? [{ file: `ranks-night-mode/rank-${id}`, svg: rank(byNight(look)) }] : [];
  }),
];

/*
 * Draws one badge for each award, whether its id comes from the fixed list or from the catalogue
 * table. The category of an award decides form, grounds, rim and scene, and its name decides the
 * rest: palms get a look of their own, and a den at the end of the name changes the rim. Awards
 * without a known category borrow a kind by their position in the sorted ids.
 */
import { badge, type Form } from '../badge';
import { catalogueRows, idRange, namesOf } from '../catalogue-names';
import { thread } from '../colors';
import { scenes } from '../scenes';
import { symbolsFor } from '../symbol-for';
import { symbols } from '../symbols';
import { palm } from '../symbols/palm';
import type { Picture } from './family';

const ids = idRange(
  '5-19,22,32,33,36,42,61-67,69-80,82,83,85,90-95,97-99,101-110,113-116,118-139,141-146,154-168,170-172,177,179,180,3342,3375-3390,3393,3398-3405,3407,3408,3413-3415,3417,3418,3420-3422,3428,3430,3432-3436,3441,3443,3499,3500,3607-3618,3620-3633,3641-3644,3656-3660,3662-3665,3667,3668,3673,3676-3688,3690-3693,3695-3736,3738,3739,3741-3746,3749-3756,3758,3760-3783',
);

interface Kind { form: Form; grounds: readonly string[]; rim: string; scene: string }

/**
 * The keys must equal the category texts of the catalogue. The order counts too: the first eight
 * kinds, up to Faith, also serve awards without a known category, so a kind inserted among them
 * changes those badges.
 */
const kinds: Readonly<Record<string, Kind>> = {
  Service: { form: 'shield', grounds: ['#F9D2B4', '#FBE6A8'], rim: '#C8202F', scene: scenes.rays },
  Outdoors: { form: 'hexagon', grounds: ['#BFE3A0', '#A9DDE8'], rim: '#2C6B3A', scene: scenes.hills },
  Nature: { form: 'flower', grounds: ['#B5E6D2', '#E2EDA8'], rim: '#0E7474', scene: scenes.leaves },
  Safety: { form: 'octagon', grounds: ['#FFD9A0', '#D5E3EE'], rim: '#E2661A', scene: scenes.stripes },
  Afloat: { form: 'round', grounds: ['#A6DAF7', '#CDEBE4'], rim: '#173E7C', scene: scenes.waves },
  Leadership: { form: 'pennant', grounds: ['#F9E29A', '#C4DDF5'], rim: '#7A1524', scene: scenes.rays },
  Knots: { form: 'square', grounds: ['#E6DAF5', '#F5DFC0'], rim: '#5B3E8A', scene: scenes.dots },
  Faith: { form: 'arch', grounds: ['#CFE0F7'], rim: '#4A4F9A', scene: scenes.rays },
  'Shooting Sports': { form: 'shield', grounds: ['#DDE6C0', '#F4DDB5'], rim: '#56652E', scene: scenes.rings },
  Careers: { form: 'pennant', grounds: ['#BFDFFC', '#D8D3F2'], rim: '#221850', scene: scenes.stripes },
  'Post Awards': { form: 'hexagon', grounds: ['#C8F0DE', '#BFDFFC'], rim: '#221850', scene: scenes.rays },
  'Law Enforcement': { form: 'shield', grounds: ['#C6D5E8'], rim: '#12294D', scene: scenes.rays },
};

/** Each den has its own rim colour, so that one emblem makes a different badge for each of them. */
const denRims: Readonly<Record<string, string>> = { Wren: '#E09A12', Finch: '#E86C14', Heron: '#C8102E', Osprey: '#4E9DD0', Fennick: '#67823A' };

/**
 * The keys must match the words in the pattern of palmBadge, or the palm is drawn as an ordinary
 * badge.
 */
const palmMetals: Readonly<Record<string, readonly [metal: string, ground: string, rim: string]>> = {
  Amber: ['#E8921A', '#FFF0CC', '#9C5A0C'],
  Jade: ['#2FA36B', '#DDF3E2', '#14573A'],
  Pearl: ['#C3CCDA', '#4A5C7C', '#E3E8F0'],
};

const palmBadge = (name: string): string | undefined => {
  // "Amber Palm 3" gives Amber and 3. "Jade Palm" matches with an empty number, which counts as 1
  // below. Any other name finds no metal, so the result is undefined and the caller draws an
  // ordinary badge.
  const [, metal = '', count = '1'] = /^(Amber|Jade|Pearl) Palm ?(\d*)$/.exec(name) ?? [];
  const look = palmMetals[metal];
  return look && badge({ form: 'oval', ground: look[1], rim: look[2], scene: scenes.rays, symbol: palm(look[0], Number(count || 1)), symbolScale: 1.5 });
};

export const awards = (): Picture[] => {
  const rows = catalogueRows('awardsCatalogue');
  const names = namesOf(rows);
  const all = [...new Set([...ids, ...rows.keys()])].sort((one, other) => one - other);
  const chosen = symbolsFor(all, names);
  const spare = Object.values(kinds).slice(0, 8);
  return all.map((id, index) => {
    const name = names.get(id) ?? '';
    // An award at position 10 without a known category gets spare kind 10 % 8 = 2, Nature.
    const kind = kinds[String(rows.get(id)?.category)] ?? spare[index % spare.length];
    const { form, grounds, rim, scene } = kind ?? { form: 'round', grounds: [thread.sand], rim: thread.navy, scene: '' };
    // The den must be the last word after a space. It replaces only the rim; form, ground and
    // scene stay those of the kind.
    const den = Object.entries(denRims).find(([word]) => name.endsWith(` ${word}`))?.[1];
    // Shields and pennants narrow towards the bottom, so their symbol moves up by 8, while that of
    // an arch moves down. On a shield, the symbol's corner lies at 120 - 72.5 = 47.5 across and
    // 39.5 down.
    const svg =
      palmBadge(name) ??
      badge({ form, ground: grounds[index % grounds.length] ?? thread.sand, rim: den ?? rim, scene, symbol: symbols[chosen.get(id) ?? 'medalRibbon'], symbolScale: form === 'square' ? 1.6 : 1.45, symbolShift: form === 'shield' || form === 'pennant' ? -8 : form === 'arch' ? 8 : 0 });
    return { file: `awards/award-${id}`, svg };
  });
};

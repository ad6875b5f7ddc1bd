/*
 * Draws a round badge for each merit badge id, plus two pale pictures for empty places. The ids
 * are a fixed list joined with those of the catalogue. A catalogue row, where there is one, gives
 * the cloth by its category and the gold rim by its required flag. The place of an id in the
 * joined list picks the ground colour, so the order of ids affects the look.
 */
import { badge } from '../badge';
import { catalogueRows, idRange, namesOf } from '../catalogue-names';
import { lighter, mixed, thread } from '../colors';
import { scenes } from '../scenes';
import { symbolsFor } from '../symbol-for';
import { symbols } from '../symbols';
import { area, circlePath, line, starPath } from '../svg';
import type { Picture } from './family';

const ids = idRange('3-31,33-73,75-118,120-128,132-133,135-137,140,142,144,147-148,151-155');

interface Cloth { grounds: readonly string[]; rim: string; scene: string }

const categories: Readonly<Record<string, Cloth>> = {
  'Outdoor Skills': { grounds: ['#BFE3A0', '#F6D98A', '#A9DDE8'], rim: '#2C6B3A', scene: scenes.hills },
  'Nature and Science': { grounds: ['#A8E0CB', '#BEE6F5', '#DDEBA2'], rim: '#0E7474', scene: scenes.leaves },
  'Sports and Water': { grounds: ['#9AD4F5', '#FFD08A', '#B9E4DF'], rim: '#1B55A0', scene: scenes.waves },
  'Arts and Crafts': { grounds: ['#F7C4CF', '#D9CBF2', '#FCE3A1'], rim: '#7A3C8F', scene: scenes.dots },
  'Trades and Technology': { grounds: ['#C9D6E4', '#FFC996', '#BFE0EC'], rim: '#3C4A5C', scene: scenes.stripes },
  'People and Community': { grounds: ['#FBD3B0', '#F9E29A', '#C4DDF5'], rim: '#B3262F', scene: scenes.rays },
};

/** Badges that are required for the highest rank have a gold rim. */
const REQUIRED_RIM = thread.gold;

const empty = (rim: string, mark: string): string =>
  badge({ form: 'round', ground: '#E4E7EC', rim, symbol: area(circlePath(50, 50, 34), lighter('#C4CBD5', 0.35)) + mark, edge: '#AEB6C2' });

export const meritBadges = (): Picture[] => {
  const rows = catalogueRows('meritBadgesCatalogue');
  // A Set keeps the first place of each id, so an id in both sources is drawn once and ids found
  // only in the catalogue come last. An id added to the fixed list moves those after it and can
  // change their ground.
  const all = [...new Set([...ids, ...rows.keys()])];
  const chosen = symbolsFor(all, namesOf(rows));
  const kinds = Object.keys(categories);
  return [
    ...all.map((id, index): Picture => {
      const row = rows.get(id);
      // With no row the key becomes 'undefined', which matches no category, and the position
      // chooses one instead: index 8 gives 8 % 6 = 2, 'Sports and Water'.
      const cloth = categories[String(row?.category)] ?? categories[kinds[index % kinds.length] ?? ''];
      const { grounds, rim, scene } = cloth ?? { grounds: [thread.sand], rim: thread.navy, scene: '' };
      // The flag counts as the text 'True' or as a real true. Any other spelling, such as 'true',
      // leaves the category's rim.
      const isRequired = row?.zenithRequired === 'True' || row?.zenithRequired === true;
      return {
        file: `merit-badges/merit-badge-${id}`,
        svg: badge({ form: 'round', ground: grounds[index % grounds.length] ?? thread.sand, rim: isRequired ? REQUIRED_RIM : rim, scene, symbol: symbols[chosen.get(id) ?? 'starAward'], symbolScale: 1.56 }),
      };
    }),
    { file: 'merit-badges-empty/empty-zenith-badge', svg: empty(mixed(thread.gold, '#E4E7EC', 0.45), area(starPath(50, 51, 24, 10), '#FFFFFF')) },
    { file: 'merit-badges-empty/empty-elective-badge', svg: empty('#B9C1CC', line('M50 34V66M34 50H66', '#FFFFFF', 9)) },
  ];
};

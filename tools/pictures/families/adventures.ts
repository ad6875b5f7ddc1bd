/*
 * Draws one badge for each adventure, whether its id comes from the fixed list or from the
 * catalogue table. The den named in the row sets the colours and the scene, and the symbol is
 * chosen from the names of all adventures together. Adventures without a known den take their look
 * from their position in the sorted ids.
 */
import { badge, type Form } from '../badge';
import { catalogueRows, idRange, namesOf } from '../catalogue-names';
import { scenes } from '../scenes';
import { symbolsFor } from '../symbol-for';
import { symbols } from '../symbols';
import type { Picture } from './family';

const ids = idRange('1-7,10-17,20-28,30-33,37-47,49-50,52-53,55-56,58-66,68-71,73-75,77-79,84-93,95-99,101-207');

interface Den { grounds: readonly string[]; rim: string; scene: string }

const dens: Readonly<Record<string, Den>> = {
  Wren: { grounds: ['#FFE08A', '#FFF0BF'], rim: '#E09A12', scene: scenes.dots },
  Finch: { grounds: ['#FFCFA0', '#BFE6F2'], rim: '#E86C14', scene: scenes.rays },
  Siskin: { grounds: ['#BDE5F8', '#F6E7A0'], rim: '#0588CB', scene: scenes.leaves },
  Heron: { grounds: ['#F9C3C8', '#CBE5F3'], rim: '#C8102E', scene: scenes.waves },
  Osprey: { grounds: ['#D2EBFA', '#F7E3B4'], rim: '#4E9DD0', scene: scenes.stripes },
  Fennick: { grounds: ['#D6E5AE', '#FBE0A6'], rim: '#67823A', scene: scenes.hills },
  'Lantern Crest': { grounds: ['#BCD6EA', '#E5DDC2'], rim: '#23456B', scene: scenes.rings },
};

export const adventures = (): Picture[] => {
  const rows = catalogueRows('adventuresCatalogue');
  // The numeric order matters: positions decide fallback dens and grounds, so an added id can
  // recolour the badges after it.
  const all = [...new Set([...ids, ...rows.keys()])].sort((one, other) => one - other);
  const chosen = symbolsFor(all, namesOf(rows));
  const names = Object.keys(dens);
  return all.map((id, index) => {
    const row = rows.get(id);
    // Without a known rank, five neighbours at a time share a den: position 12 gives group 2,
    // Siskin, and position 35 starts again at Wren.
    const { grounds, rim, scene } = dens[String(row?.rank)] ?? dens[names[Math.floor(index / 5) % names.length] ?? ''] ?? { grounds: ['#FFE08A'], rim: '#003F87', scene: '' };
    // Required adventures are squares, elective ones are octagons.
    const form: Form = (row ? row.required === true || row.required === 'True' : index % 2 === 0) ? 'square' : 'octagon';
    return {
      file: `adventures/adventure-${id}`,
      svg: badge({ form, ground: grounds[index % 2] ?? '#FFE08A', rim, scene, symbol: symbols[chosen.get(id) ?? 'starAward'], symbolScale: form === 'square' ? 1.62 : 1.52 }),
    };
  });
};

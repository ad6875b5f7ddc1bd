/*
 * Draws two series of badges from name tables: round ones for sea electives and pennants for
 * careers. The key of each entry becomes the file name and its value picks the symbol, while the
 * position in the table picks the ground. Inserting or moving an entry therefore recolours the
 * ones after it.
 */
import { badge } from '../badge';
import { thread } from '../colors';
import { scenes } from '../scenes';
import { symbols, type SymbolName } from '../symbols';
import type { Picture } from './family';

const electives: Readonly<Record<string, SymbolName>> = {
  leadership: 'starAward', 'duty-to-faith': 'candle', sailing: 'sailboat', paddlecraft: 'canoe', vessels: 'ship', racing: 'regatta', engines: 'propeller', 'vessel-maintenance': 'paintRoller',
  'specialty-proficiency': 'shipWheel', 'ornamental-ropework': 'ropework', 'maritime-tradition': 'anchor', 'coast-auxiliary': 'lifebuoy', 'boating-squadrons': 'pennants', awards: 'trophy', scuba: 'snorkel',
};

const careers: Readonly<Record<string, SymbolName>> = {
  arts_humanities: 'masks', aviation: 'plane', business: 'briefcase', communications: 'speech', engineering_technology: 'gear', fire_ems: 'fireHelmet',
  health_care: 'firstAidKit', law_enforcement: 'policeStar', law_government: 'capitol', science: 'atom', skilled_trades: 'wrench', social_services: 'handshake',
};

/**
 * Three grounds take turns: 'engines' is at index 6, and 6 % 3 = 0 gives the first. The fallback
 * to sky at the place of use is never reached while there are three.
 */
const seaGrounds = ['#A6DAF7', '#BFE9E2', '#F6E2AE'] as const;

/**
 * Careers alternate between two grounds by odd and even index, so 'aviation' at index 1 gets
 * '#D8D3F2'.
 */
export const seaAndCareers = (): Picture[] => [
  ...Object.entries(electives).map(([name, symbol], index) => ({
    file: `mo-electives/${name}`,
    svg: badge({ form: 'round', ground: seaGrounds[index % 3] ?? thread.sky, rim: thread.navy, scene: scenes.waves, symbol: symbols[symbol], symbolScale: 1.55 }),
  })),
  ...Object.entries(careers).map(([name, symbol], index) => ({
    file: `achievements/${name}`,
    svg: badge({ form: 'pennant', ground: index % 2 ? '#D8D3F2' : '#BFDFFC', rim: '#221850', scene: scenes.stripes, symbol: symbols[symbol], symbolShift: -8 }),
  })),
];

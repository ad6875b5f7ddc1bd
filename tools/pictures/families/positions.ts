/*
 * Draws an arch badge for each position id in the table of offices. The id takes its symbol from
 * that table and its colours from two sets of ids: crew is tested first, then ship, and an id in
 * neither set gets the troop colours.
 */
import { badge } from '../badge';
import { idRange } from '../catalogue-names';
import { scenes } from '../scenes';
import { symbols, type SymbolName } from '../symbols';
import type { Picture } from './family';

/** Positions in a troop, a crew and a ship. The symbol shows the position, and the colours show the kind of unit. */
const offices: Readonly<Record<number, SymbolName>> = {
  3: 'laurelStar', 4: 'starAward', 5: 'flag', 6: 'pennants', 7: 'graduate', 8: 'signpost', 9: 'backpack', 10: 'friends', 11: 'musicNote', 12: 'leader',
  13: 'scroll', 14: 'candle', 15: 'pen', 16: 'books', 17: 'arch', 18: 'mountains', 20: 'laptop', 21: 'trumpet',
  35: 'gavel', 36: 'honour', 38: 'clipboard', 39: 'coins', 40: 'briefcase', 66: 'compass', 67: 'whistle', 68: 'ropework', 69: 'letter', 70: 'coinStar', 71: 'lantern',
  104: 'tent', 105: 'camera', 148: 'shipWheel', 149: 'spyglass', 150: 'wrench', 205: 'leaf', 215: 'speech', 216: 'megaphone', 217: 'key', 220: 'handshake', 221: 'heart',
};

const troop = { ground: '#EFE0BE', rim: '#2C6B3A', scene: scenes.rays };
const crew = { ground: '#C2E6D0', rim: '#0E5534', scene: scenes.hills };
const ship = { ground: '#B4DAF3', rim: '#173E7C', scene: scenes.waves };
/**
 * Being in a set draws nothing by itself: 37 falls within this range but has no office, so it gets
 * no picture. The keys of offices arrive as text, so they go through Number before the lookup.
 */
const crewIds = new Set(idRange('35-40,66'));
const shipIds = new Set(idRange('67-71,148-150'));

export const positions = (): Picture[] =>
  Object.entries(offices).map(([id, name]) => ({
    file: `leadership-positions/position-${id}`,
    svg: badge({ form: 'arch', ...(crewIds.has(Number(id)) ? crew : shipIds.has(Number(id)) ? ship : troop), symbol: symbols[name], symbolScale: 1.45, symbolShift: 6 }),
  }));

import { nature } from './nature';
import { outdoors } from './outdoors';
import { people } from './people';
import { play } from './play';
import { water } from './water';
import { workshop } from './workshop';

/** Every symbol of the collection, drawn in a field of 100 by 100. */
export const symbols = { ...outdoors, ...nature, ...water, ...people, ...workshop, ...play };

export type SymbolName = keyof typeof symbols;

/*
 * An empty table: awards add nothing to the Spanish texts.
 */
import type { Translation } from '../texts';

export const awards: Translation = {};

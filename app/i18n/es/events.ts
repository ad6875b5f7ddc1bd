/*
 * An empty table: events add nothing to the Spanish texts.
 */
import type { Texts } from '../texts';

export const events: Texts = {};

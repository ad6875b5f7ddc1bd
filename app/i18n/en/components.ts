/*
 * An empty table: components add no English texts from here.
 */
import type { Texts } from '../texts';

export const components: Texts = {};

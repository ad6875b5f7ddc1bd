/*
 * An empty table: forms add no English texts from here.
 */
import type { Texts } from '../texts';

export const forms: Texts = {};

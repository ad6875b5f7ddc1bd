/*
 * An empty table: the shell adds no English texts from here.
 */
import type { Texts } from '../texts';

export const shell: Texts = {};

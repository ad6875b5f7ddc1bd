/*
 * An empty table: authentication adds no English texts from here.
 */
import type { Texts } from '../texts';

export const authentication: Texts = {};

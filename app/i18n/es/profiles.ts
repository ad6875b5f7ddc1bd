/*
 * Empty, so it adds no Spanish texts of its own.
 */
import type { Texts } from '../texts';

export const profiles: Texts = {};

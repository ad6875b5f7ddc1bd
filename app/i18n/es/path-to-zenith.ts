/*
 * Empty, so it adds no Spanish texts of its own.
 */
import type { Translation } from '../texts';

export const pathToZenith: Translation = {};

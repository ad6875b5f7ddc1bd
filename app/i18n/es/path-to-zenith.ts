import type { Texts } from '../texts';

export const pathToZenith: Texts = {};

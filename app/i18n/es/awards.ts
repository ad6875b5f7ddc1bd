import type { Texts } from '../texts';

export const awards: Texts = {};

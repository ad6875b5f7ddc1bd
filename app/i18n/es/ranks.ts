import type { Texts } from '../texts';

export const ranks: Texts = {};

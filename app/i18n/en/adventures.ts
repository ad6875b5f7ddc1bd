import type { Texts } from '../texts';

export const adventures: Texts = {};

import type { Texts } from '../texts';

export const advancement: Texts = {};

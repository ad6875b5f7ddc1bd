import type { Texts } from '../texts';

export const activities: Texts = {};

import type { Texts } from '../texts';

export const meritBadges: Texts = {};

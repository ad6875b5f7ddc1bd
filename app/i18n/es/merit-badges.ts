import type { Translation } from '../texts';

export const meritBadges: Translation = {};

import type { Translation } from '../texts';

export const notifications: Translation = {};

import type { Translation } from '../texts';

export const fundraising: Translation = {};

import type { Translation } from '../texts';

export const electives: Translation = {};

import type { Texts } from '../texts';

export const electives: Texts = {};

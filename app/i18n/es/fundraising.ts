import type { Texts } from '../texts';

export const fundraising: Texts = {};

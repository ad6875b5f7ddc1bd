/*
 * The English label for an advancement that hasn't been started yet.
 */
import type { Texts } from '../texts';

export const advancement: Texts = {
  'myAdvancements.notStarted': 'Not Started',
};

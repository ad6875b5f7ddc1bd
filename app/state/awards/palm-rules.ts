import { advancementListConfig } from '../advancements/list-config';

const BADGES_FOR_A_PALM = 5;

/**
 * Returns the position in the palm list of the palm to start next. Scouts get one palm with the top rank and one for
 * every five further merit badges. Missing palms come first. Returns undefined if the scout has all palms that their
 * badges allow.
 */
export const findNextPalm = (extraBadges: number, heldIds: readonly number[]): number | undefined => {
  const { palmsList } = advancementListConfig;
  const wanted = Math.floor(extraBadges / BADGES_FOR_A_PALM) + 1;
  if (wanted <= heldIds.length || heldIds.length >= palmsList.length) return undefined;
  const gap = palmsList.slice(0, heldIds.length).findIndex((id) => !heldIds.includes(Number(id)));
  return gap < 0 ? heldIds.length : gap;
};

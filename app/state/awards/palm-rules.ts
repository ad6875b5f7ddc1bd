import { advancementListConfig } from '../advancements/list-config';

const BADGES_FOR_A_PALM = 5;

/**
 * Which palm is to be started next, by its place in the palm list: one for the top rank itself and one for each five
 * further merit badges. A gap is filled first; undefined when the scout has all that the badges call for.
 */
export const findNextPalm = (extraBadges: number, heldIds: readonly number[]): number | undefined => {
  const { palmsList } = advancementListConfig;
  const wanted = Math.floor(extraBadges / BADGES_FOR_A_PALM) + 1;
  if (wanted <= heldIds.length || heldIds.length >= palmsList.length) return undefined;
  const gap = palmsList.slice(0, heldIds.length).findIndex((id) => !heldIds.includes(Number(id)));
  return gap < 0 ? heldIds.length : gap;
};

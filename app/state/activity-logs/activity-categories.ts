/*
 * Holds the table of activity categories and derives from it the choices for a new activity of
 * each type. The table keeps retired rows, and `getActivityCategories` returns them too. Only the
 * service choices drop expired categories and the one for assisted projects, and only they are
 * sorted by name. These choices are worked out once, when the module loads, so a category that
 * expires while the application runs stays in them until the next start.
 */
import { isBeforeToday } from 'app/utils/dates';
import { activityTypeIds, CAMPING, HIKING, LONG_CRUISE, SERVICE } from './activity-types';
import type { ActivityType } from './types';

export interface ActivityCategory {
  id: number;
  name: string;
  helpText?: string;
  /** The type id of the activities in this category. */
  actTypeId: number;
  /** The first day on which the category can't be chosen any more. Empty if there is none. */
  expiryDt: string;
}

/**
 * Each text serves two categories, one of type 1 and one of type 5: `food` belongs to ids 1 and
 * 19. An edit here changes both.
 */
const HELP = {
  food: '(e.g. supplies for homeless shelter, habitat for humanity, blanket distribution)',
  health: "(e.g. health exhibit, film and share fitness PSA's, basketball court)",
  veterans: '(e.g. memorial, veteran history project, restore veterans cemetery)',
  nature: '(e.g. hiking trail, bird boxes, butterfly habitat)',
  disaster: '(supply distribution, blood drive, disaster repair projects)',
  literacy: '(e.g. little library, book truck, book drive)',
  children: '(e.g. school playground additions, sensory room, toy drive)',
  landscape: '(e.g. benches, gazebo, prayer garden)',
  disabled: '(e.g. wheelchair ramp, greenhouse at retirement center, sensory path)',
  other: 'Other/Uncategorized',
};
const RETIRED = '2022-04-28';

/**
 * The type id comes before the name, and both ids are numbers, so the compiler won't notice if
 * they are swapped. A row without help text gets no `helpText` property at all. To give an expiry
 * date without help text, pass `undefined` in between.
 */
const category = (id: number, actTypeId: number, name: string, helpText?: string, expiryDt = ''): ActivityCategory => ({
  id,
  name,
  actTypeId,
  expiryDt,
  ...(helpText && { helpText }),
});

/**
 * A name doesn't identify a category: 'Literacy' is id 18 for type 5 and id 35 for type 1. Look
 * rows up by id, not by position, since the ids skip 10.
 */
export const activityCategories: readonly ActivityCategory[] = [
  category(1, 1, 'Food/Shelter Insecurity', HELP.food),
  category(2, 1, 'Shelter', undefined, RETIRED),
  category(3, 1, 'Healthy Living', HELP.health),
  category(4, 1, 'Other/Uncategorized', HELP.other),
  category(5, 1, 'Peace Projects', undefined, RETIRED),
  category(6, 1, 'Adopt-a-School', undefined, RETIRED),
  category(7, 1, 'Veterans', HELP.veterans),
  category(8, 2, 'N/A'),
  category(9, 3, 'N/A'),
  category(11, 1, 'Self Reported', undefined, RETIRED),
  category(12, 4, 'N/A'),
  category(13, 1, 'Environmental/Conservation', HELP.nature),
  category(14, 1, "Assisted someone else's Zenith Project"),
  category(15, 5, 'N/A', undefined, RETIRED),
  category(16, 5, 'Disaster Relief/Sick/Injured', HELP.disaster),
  category(17, 5, 'Building/construction', undefined, RETIRED),
  category(18, 5, 'Literacy', HELP.literacy),
  category(19, 5, 'Food/Shelter Insecurity', HELP.food),
  category(20, 5, 'Collecting other items', undefined, RETIRED),
  category(21, 5, 'Collecting school supplies', undefined, '2022-04-29'),
  category(22, 5, 'Conservation', undefined, RETIRED),
  category(23, 5, 'Children/Education', HELP.children),
  category(24, 5, 'Environmental/Conservation', HELP.nature),
  category(25, 5, 'Landscape/Beautification', HELP.landscape),
  category(26, 5, 'Peace Projects-International', undefined, RETIRED),
  category(27, 5, 'Other/Uncategorized', HELP.other),
  category(28, 5, 'Painting', undefined, RETIRED),
  category(29, 5, 'Repairs', undefined, RETIRED),
  category(30, 5, 'Trail and road construction', undefined, RETIRED),
  category(31, 1, 'Disaster Relief/Sick/Injured', HELP.disaster),
  category(32, 1, 'Children/Education', HELP.children),
  category(33, 5, 'Healthy Living', HELP.health),
  category(34, 1, 'Landscape/Beautification', HELP.landscape),
  category(35, 1, 'Literacy', HELP.literacy),
  category(36, 5, 'Veterans', HELP.veterans),
  category(37, 1, 'Disabled/Elderly', HELP.disabled),
  category(38, 5, 'Disabled/Elderly', HELP.disabled),
];

/** Set by the answer that the service helped another scout's project. It can't be picked from the list. */
export const ZENITH_ASSISTED_ACTIVITY_ID = 14;
/**
 * `find` makes the type include `undefined`, although the row with id 14 is in the table.
 */
export const ZENITH_ASSISTED_ACTIVITY = activityCategories.find(({ id }) => id === ZENITH_ASSISTED_ACTIVITY_ID);

/**
 * Returns a new array on each call, so the in-place `sort` of the service choices below can't
 * reorder the table. An id that no row has gives an empty list, and 2 gives just the row with id
 * 8.
 */
export const getActivityCategories = (actTypeId: number): ActivityCategory[] =>
  activityCategories.filter((candidate) => candidate.actTypeId === actTypeId);

/**
 * Compares character codes, not the rules of a language, so the order is the same on every device:
 * 'Disabled/Elderly' comes before 'Disaster Relief/Sick/Injured' because b precedes s.
 */
const byName = (one: ActivityCategory, other: ActivityCategory): number => (one.name === other.name ? 0 : one.name < other.name ? -1 : 1);

/** The categories from which a new activity of each type can choose. */
export const categoriesIds: Readonly<Record<ActivityType, readonly ActivityCategory[]>> = {
  [SERVICE]: getActivityCategories(activityTypeIds[SERVICE])
    .filter(({ id, expiryDt }) => id !== ZENITH_ASSISTED_ACTIVITY_ID && (!expiryDt || !isBeforeToday(expiryDt)))
    .sort(byName),
  [CAMPING]: getActivityCategories(activityTypeIds[CAMPING]),
  [HIKING]: getActivityCategories(activityTypeIds[HIKING]),
  [LONG_CRUISE]: getActivityCategories(activityTypeIds[LONG_CRUISE]),
};

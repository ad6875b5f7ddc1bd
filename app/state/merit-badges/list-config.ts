/*
 * Sets up how the merit badge list can be sorted and filtered. Most filters compare the status,
 * two tell required badges from elective ones, and the one for favorites comes from the general
 * advancement list.
 */
import { advancementListConfig, type AdvancementFilter } from '../advancements/list-config';
import { AWARDED, COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED, LEADER_SIGNED, NOT_STARTED, STARTED } from '../advancements/status';

const status = (name: string, value: string | string[]): AdvancementFilter => ({ name, type: 'status', value });
/**
 * Elective badges are found by the same property with the value false, so the two filters exclude
 * each other.
 */
const required = (name: string, value: boolean): AdvancementFilter => ({ name, type: 'zenithRequired', value, restrict: true });

/**
 * The general list must keep a filter named 'favorites': the cast hides a failed search from the
 * type check.
 */
export const meritBadgesListConfig = {
  elementsInPanel: 3,
  sortOptions: [
    { type: 'alphabetically', orderBy: 'name' },
    { type: 'date', orderBy: 'dateCompleted' },
    { type: 'date', orderBy: 'lastUpdated' },
  ],
  filters: [
    advancementListConfig.filters.find(({ name }) => name === 'favorites') as AdvancementFilter,
    required('zenithRequired', true),
    required('elective', false),
    status('notStarted', NOT_STARTED),
    status('inProgress', [STARTED, LEADER_SIGNED]),
    status('completed', COMPLETED),
    status('approved', [LEADER_APPROVED, COUNSELOR_APPROVED]),
    status('awarded', AWARDED),
  ] as readonly AdvancementFilter[],
} as const;

/*
 * Holds the fixed settings of the advancement lists: sort options, status filters, and the ids of
 * awards that need special treatment. The filters are plain descriptions that a list combines with
 * its own selection, and only the one for favourites brings its own test. The id lists are written
 * as ranges whose end is left out, so adding an id at the end of a range means raising `end` to
 * one above it.
 */
import { APPROVED, AWARDED, COMPLETED, COUNSELOR_APPROVED, IN_PROGRESS, LEADER_APPROVED, NOT_STARTED, STARTED } from './status';
import type { AdvancementId } from './types';

/** The ids from `first` up to, but not including, `end`. */
const range = (first: number, end: number): number[] => Array.from({ length: end - first }, (_, step) => first + step);

export interface FilterContext {
  query?: string;
  favorites?: Readonly<Record<string, unknown>>;
}

/**
 * `value` is a single value or an array of accepted ones. `handler` is for a test that needs more
 * than the item itself, such as the scout's favourites.
 */
export interface AdvancementFilter {
  name: string;
  type: string;
  value: unknown;
  restrict?: boolean;
  selected?: boolean;
  handler?: (item: { id?: AdvancementId }, context: FilterContext) => boolean;
}

const favorites: AdvancementFilter = {
  name: 'favorites',
  type: 'favorites',
  value: true,
  restrict: true,
  // The presence of the key decides, not its value. Ids become text because object keys are text,
  // and without favourites nothing matches.
  handler: ({ id }, context) => Object.hasOwn(context.favorites ?? {}, String(id)),
};
const notStarted: AdvancementFilter = { name: 'notStarted', type: 'status', value: NOT_STARTED };
const inProgress: AdvancementFilter = { name: 'inProgress', type: 'status', value: [STARTED, IN_PROGRESS] };
const completed: AdvancementFilter = { name: 'completed', type: 'status', value: COMPLETED };
const approved: AdvancementFilter = {
  name: 'approved',
  type: 'status',
  value: [APPROVED, LEADER_APPROVED, COUNSELOR_APPROVED],
};
const awarded: AdvancementFilter = { name: 'awarded', type: 'status', value: AWARDED };

/**
 * The order matters, as `palmsList` keeps it. `range(121, 139)` gives 121 to 138.
 */
const palmIds = [90, 91, 92, ...range(121, 139), 3398, 3399, ...range(3716, 3737), 3738, 3739];

/** Older versions of awards. Lists hide them unless the scout has started them. */
export const OLD_VERSIONS_ID_MAP: readonly number[] = [114, 170, 178, 3414, 3608, 3611, 3612, 61, 62, 63, 69, 70, 71, 72];

/**
 * `palms` answers whether an id is a palm by a lookup, while `palmsList` holds the same ids as
 * text in their order. In `vocataAwardIds`, `postCareers` ends at 3633, so it doesn't overlap with
 * 3634 in `clubCareers`.
 */
export const advancementListConfig = {
  MAX_START_PALM_RETRY: 3,
  RETIRED_AWARDS: [111, 112, 147] as readonly number[],
  OLD_VERSIONS_ID_MAP,
  sortOptions: [
    { type: 'alphabetically', orderBy: 'name' },
    { type: 'date', orderBy: 'dateEarned' },
  ],
  filters: [favorites, notStarted, inProgress, completed, approved, awarded] as readonly AdvancementFilter[],
  vocataAwardFilters: [notStarted, completed, approved, awarded] as readonly AdvancementFilter[],
  palms: Object.fromEntries(palmIds.map((id) => [id, true])) as Readonly<Record<string, true | undefined>>,
  /** Palms are earned in this order. */
  palmsList: palmIds.map(String) as readonly string[],
  elementsInPanel: 3,
  palmsInPanel: 3,
  vocataAwardIds: {
    postCareers: range(3622, 3634),
    clubCareers: [3634],
    vocataAwards: range(3635, 3655),
    lawEnforcementAwards: range(3656, 3670),
  } as Readonly<Record<'postCareers' | 'clubCareers' | 'vocataAwards' | 'lawEnforcementAwards', readonly number[]>>,
} as const;

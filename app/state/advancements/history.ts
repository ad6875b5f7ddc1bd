import { ALL_PROGRAMS, PROGRAM_CODES } from 'app/config/programs';
import { createSelector } from 'app/utils/create-selector';
import { toDate } from 'app/utils/dates';
import { isNilOrEmpty } from 'app/utils/records';
import { getAwards, getUserAwardsList } from '../awards/selectors';
import { getUserRanks } from '../ranks/selectors';
import type { RootState } from '../types';
import { advancementListConfig } from './list-config';
import { getUserAdvancementsSelector } from './panel-helpers';
import { APPROVED, AWARDED, COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED } from './status';
import type { AdvancementEntry, AdvancementStatus, AdvancementType } from './types';

export type HistoryType = 'meritBadge' | 'adventure' | 'moElective' | 'award' | 'rank' | 'palm';

/** One finished advancement of the viewed scout. */
export interface HistoryEntry {
  key: string;
  date: Date | null;
  program: string;
  advancementType: HistoryType;
  status: AdvancementStatus;
  name: string;
  id: number;
}

const FINISHED: ReadonlySet<string> = new Set([AWARDED, COMPLETED, APPROVED, LEADER_APPROVED, COUNSELOR_APPROVED]);

export const statusFilter = (status?: string | null): boolean => FINISHED.has(status ?? '');

/** Returns the first date that is set. A day without a time is local midnight, so it keeps its year in every time zone. */
export const getDate = (first?: string | Date | null, second?: string | Date | null): Date | null => {
  const value = isNilOrEmpty(first) ? second : first;
  if (value === undefined || value === null || value === '') return null;
  const date = toDate(value);
  return Number.isNaN(date.getTime()) ? null : date;
};

interface Description {
  advancementType: HistoryType;
  /** Set if only one programme has this type. Otherwise each entry has its own programme. */
  program?: string;
  accepts?: (entry: AdvancementEntry) => boolean;
}

const describeFinished = (
  entries: readonly AdvancementEntry[],
  { advancementType, program, accepts = () => true }: Description,
): HistoryEntry[] =>
  entries
    .filter((entry) => statusFilter(entry.status) && accepts(entry))
    .map((entry) => ({
      // A scout can have the same award twice.
      key: `${advancementType}-${advancementType === 'award' || advancementType === 'palm' ? entry.userAwardId : entry.id}`,
      date: program ? getDate(entry.dateCompleted, entry.dateAwarded) : getDate(entry.dateEarned),
      program: program ?? entry.program ?? ALL_PROGRAMS,
      advancementType,
      status: entry.status,
      name: entry.name,
      id: entry.id,
    }));

const NONE: AdvancementEntry[] = [];

const getFinished = (type: AdvancementType, description: Description) => {
  const getEntries = (state: RootState): AdvancementEntry[] => getUserAdvancementsSelector(type)(state).entries ?? NONE;
  return createSelector([getEntries], (entries) => describeFinished(entries, description));
};

/** Fields that a scout's record lacks, such as the name, come from the catalogue. */
const getFinishedAwards = (description: Description) =>
  createSelector([getUserAwardsList, getAwards], (own, awards) =>
    describeFinished(
      own.map((award) => ({ ...awards[award.id], ...award })),
      description,
    ),
  );

const isPalm = ({ id }: AdvancementEntry): boolean => advancementListConfig.palms[id] === true;

/** Integer keys of an object are listed in ascending order, so the ranks are ordered by programme id. */
const getFinishedRanks = createSelector([getUserRanks], (ranks) =>
  describeFinished(
    Object.values(ranks).flatMap((list) => list ?? []),
    { advancementType: 'rank' },
  ),
);

/** All finished advancements of the viewed scout, grouped by type. */
export const getTrevanaHistory = createSelector(
  [
    getFinished('elective', { advancementType: 'moElective', program: PROGRAM_CODES.MOSSEL_TREVANA }),
    getFinished('meritBadge', { advancementType: 'meritBadge', program: PROGRAM_CODES.SCOUTS_TRV }),
    getFinished('adventure', { advancementType: 'adventure', program: PROGRAM_CODES.SPRIG_TREVANA }),
    getFinishedAwards({ advancementType: 'award', accepts: (entry) => !isPalm(entry) }),
    getFinishedRanks,
    getFinishedAwards({ advancementType: 'palm', accepts: isPalm }),
  ],
  (...lists): HistoryEntry[] => lists.flat(),
);

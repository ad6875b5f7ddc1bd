/*
 * Builds the yearly summary of the selected scout: the history entries of `SUMMARY_YEAR` in one
 * programme, grouped by type, together with the scout's name and gender. It also decides until
 * when a year's summary is offered. Selectors are kept per programme in a map that all callers
 * share.
 */
import { PROGRAM_CODES } from 'app/config/programs';
import { logEvent } from 'app/services/analytics';
import { createSelector } from 'app/utils/create-selector';
import type { RootState } from '../types';
import { getTrevanaHistory } from './history';
import type { HistoryEntry, HistoryType } from './history';

export const SUMMARY_YEAR = 2022;

const endingOn = (displayDateEnd: string) => ({ displayDateEnd, shareImageOptions: { format: 'png', width: 1920 } });

export const summaryYears = {
  2019: endingOn('2020-01-31'),
  2020: endingOn('2021-01-31'),
  2021: endingOn('2022-01-31'),
  2022: endingOn('2023-01-31'),
} as const;

/**
 * A year without an entry in `summaryYears` gives false. For 2022 the result is true up to
 * 2023-01-31T00:00Z, so 30 January is the last full day in UTC.
 */
export const shouldDisplaySummary = (year: number): boolean => {
  const summary = (summaryYears as Readonly<Record<number, { displayDateEnd: string } | undefined>>)[year];
  // A day without a time is parsed as UTC here, so the offer ends everywhere at the same moment.
  return summary !== undefined && Date.parse(summary.displayDateEnd) >= Date.now();
};

export const logToAnalytics = (action: string): void => {
  void logEvent('Summary2022', { action });
};

export type YearAdvancements = Partial<Record<HistoryType, HistoryEntry[]>>;

export interface YearSummary {
  program: string;
  /** By type, in the order in which the types first appear. */
  advancements: YearAdvancements;
  firstName: string;
  fullName: string;
  /**
   * Any other value in the profile, or no profile at all, becomes 'M'.
   */
  gender: 'M' | 'F';
}

const getYearAdvancements = (entries: readonly HistoryEntry[], program: string): YearAdvancements => {
  const advancements: YearAdvancements = {};
  for (const entry of entries) {
    // Entries without a date are skipped as well, since `undefined` differs from the year. The
    // year is taken in the device's time zone.
    if (entry.date?.getFullYear() !== SUMMARY_YEAR || entry.program !== program) continue;
    (advancements[entry.advancementType] ??= []).push(entry);
  }
  return advancements;
};

const createSummarySelector = (program: string) =>
  createSelector(
    [getTrevanaHistory, ({ profiles, user }: RootState) => profiles[user.selectedProfile ?? '']?.profile],
    (history, profile): YearSummary => ({
      program,
      advancements: getYearAdvancements(history, program),
      firstName: profile?.firstName ?? '',
      fullName: profile?.fullName ?? '',
      gender: profile?.gender === 'F' ? 'F' : 'M',
    }),
  );

/**
 * The programme is fixed inside each selector, so callers with different programmes don't replace
 * each other's last result.
 */
const selectors = new Map<string, ReturnType<typeof createSummarySelector>>();

export const summary2022Selector = (state: RootState, { program }: { program?: string }): YearSummary => {
  const code = program ?? PROGRAM_CODES.SCOUTS_TRV;
  const known = selectors.get(code) ?? createSummarySelector(code);
  selectors.set(code, known);
  return known(state);
};

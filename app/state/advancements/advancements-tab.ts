/*
 * Gathers what the Advancements tab shows about the viewed scout from the profile, rank, den,
 * settings and loading flags. `advancementsTabSelector` replaces missing values with false or
 * null, and the two checks below it work on parts of that view, so they need no access to the
 * state.
 */
import { PROGRAM_CODES, PROGRAM_ID_BY_CODES } from 'app/config/programs';
import { createSelector } from 'app/utils/create-selector';
import { toDate } from 'app/utils/dates';
import { parseBool } from 'kit/utils/text';
import { getCurrentAdventure } from '../adventures/current-den';
import { getCurrentRank } from '../ranks/selectors';
import type { RootState } from '../types';
import { programSelector } from '../user/selectors';
import type { UserProgram } from '../user/types';
import { ofScout } from './list-state';

/** The viewed scout's data for the Advancements tab and its panels. */
export interface AdvancementsView {
  program: UserProgram;
  nightMode: boolean;
  viewYouthAsLeader: boolean;
  isZenithScout: boolean;
  /**
   * The profile's value as it is; `isExtensionExpired` interprets it with `parseBool`.
   */
  isZenithExtension: unknown;
  /**
   * Null if the profile has no date, which counts as expired for an extension.
   */
  zenithExtExpiryDt: string | null;
  currentDen: string | null;
  advancementsLoading: boolean;
  loadingUser: boolean;
}

/**
 * Compared with the name of the current rank, so it must match exactly.
 */
const ZENITH_SCOUT = 'Zenith Scout';

/**
 * Undefined if no scout is selected or the profile is not in the state.
 */
const viewedProfile = ({ profiles, user }: RootState) => profiles[user.selectedProfile ?? '']?.profile;
const viewedLoads = ({ advancements, user }: RootState) => ofScout(advancements, user.selectedProfile);

/**
 * The result function gets its values in the order of these inputs, so a new input needs its
 * parameter at the same position. Either the rank's name or the profile's flag is enough for
 * `isZenithScout`, so a scout with another current rank can still count as one.
 */
export const advancementsTabSelector = createSelector(
  [
    programSelector,
    getCurrentRank,
    viewedProfile,
    getCurrentAdventure,
    ({ settings }: RootState) => settings.user.isNightModeEnabled,
    ({ user }: RootState) => user.viewYouthAsLeader,
    ({ user }: RootState) => user.loadingData,
    (state: RootState) => viewedLoads(state)?.loading,
  ],
  (program, rank, profile, den, nightMode, asLeader, loadingUser, loading): AdvancementsView => ({
    program,
    nightMode,
    viewYouthAsLeader: asLeader ?? false,
    isZenithScout: rank.name === ZENITH_SCOUT || parseBool(profile?.zenithScout),
    isZenithExtension: profile?.isZenithExtension ?? false,
    zenithExtExpiryDt: profile?.zenithExtExpiryDt ?? null,
    currentDen: den,
    advancementsLoading: loading ?? false,
    loadingUser: loadingUser ?? false,
  }),
);

/** A scout of the junior programme follows the advancements of their den, so without a den there is nothing to show. */
export const isDenMissing = ({ program, currentDen }: Pick<AdvancementsView, 'program' | 'currentDen'>): boolean =>
  String(program.id) === PROGRAM_ID_BY_CODES[PROGRAM_CODES.SPRIG_TREVANA] && !currentDen;

/** An extension ends when its expiry day begins. An extension without an expiry date has ended. */
export const isExtensionExpired = ({
  isZenithExtension,
  zenithExtExpiryDt,
}: Pick<AdvancementsView, 'isZenithExtension' | 'zenithExtExpiryDt'>): boolean =>
  parseBool(isZenithExtension) && !(zenithExtExpiryDt && toDate(zenithExtExpiryDt).getTime() > Date.now());

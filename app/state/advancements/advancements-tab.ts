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

/** What the Advancements tab and its panels know of the viewed scout. */
export interface AdvancementsView {
  program: UserProgram;
  nightMode: boolean;
  viewYouthAsLeader: boolean;
  isZenithScout: boolean;
  isZenithExtension: unknown;
  zenithExtExpiryDt: string | null;
  currentDen: string | null;
  advancementsLoading: boolean;
  loadingUser: boolean;
}

const ZENITH_SCOUT = 'Zenith Scout';

const viewedProfile = ({ profiles, user }: RootState) => profiles[user.selectedProfile ?? '']?.profile;
const viewedLoads = ({ advancements, user }: RootState) => ofScout(advancements, user.selectedProfile);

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

/** A junior scout's record is that of the den, so without one there is nothing to show. */
export const isDenMissing = ({ program, currentDen }: Pick<AdvancementsView, 'program' | 'currentDen'>): boolean =>
  String(program.id) === PROGRAM_ID_BY_CODES[PROGRAM_CODES.SPRIG_TREVANA] && !currentDen;

/** An extension ends with the first moment of its expiry day; one without a day has ended. */
export const isExtensionExpired = ({
  isZenithExtension,
  zenithExtExpiryDt,
}: Pick<AdvancementsView, 'isZenithExtension' | 'zenithExtExpiryDt'>): boolean =>
  parseBool(isZenithExtension) && !(zenithExtExpiryDt && toDate(zenithExtExpiryDt).getTime() > Date.now());

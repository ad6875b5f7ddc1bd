import {
  ADVENTURES,
  AWARDS,
  ELECTIVES,
  MERIT_BADGES,
  PATH_TO_ZENITH,
  RANKS,
  VOCATA_AWARDS,
  VOCATA_REGULAR_AWARDS,
} from 'app/config/programs';
import type { AdvancementKind } from 'app/config/programs';
import { forceGetUserRanks, getUserRanks, loadRanks, loadUserRanks } from '../ranks/thunks';
import type { AppThunk } from '../types';

type ScoutLoader = (userId: string) => AppThunk<unknown>;

export interface KindLoaders {
  /** The built-in definitions. */
  catalogue?: () => AppThunk<unknown>;
  /** A scout's own list as last saved on the device. */
  storage?: ScoutLoader;
  /** A scout's own list from the services. */
  fetch?: ScoutLoader;
  /** The same, however fresh the list is. */
  forcedFetch?: ScoutLoader;
  /** Started first, and a load of everything does not wait for it. */
  isSlow?: boolean;
}

const ranks: KindLoaders = {
  catalogue: loadRanks,
  storage: loadUserRanks,
  fetch: getUserRanks,
  forcedFetch: forceGetUserRanks,
};

/** One list for every programme; a scout in several gets it once because the record is shared. */
const awards: KindLoaders = { isSlow: true };
const adventures: KindLoaders = {};
const meritBadges: KindLoaders = {};
const electives: KindLoaders = {};
const pathToZenith: KindLoaders = {};

/** What to load for each kind of advancement. A loader that is missing is passed over. */
export const advancementLoaders: Readonly<Partial<Record<AdvancementKind, KindLoaders>>> = {
  [PATH_TO_ZENITH]: pathToZenith,
  [RANKS]: ranks,
  [ADVENTURES]: adventures,
  [MERIT_BADGES]: meritBadges,
  [AWARDS]: awards,
  [VOCATA_AWARDS]: awards,
  [VOCATA_REGULAR_AWARDS]: awards,
  [ELECTIVES]: electives,
};

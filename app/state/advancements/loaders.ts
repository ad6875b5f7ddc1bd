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
import { adventureReads } from '../adventures/thunks';
import { meritBadgeReads } from '../merit-badges/thunks';
import { awardReads } from '../awards/thunks';
import { electiveReads } from '../mo-electives/thunks';
import { getZenithApplication, loadZenithApplication } from '../path-to-zenith/thunks';
import { rankReads } from '../ranks/thunks';
import type { ListReads } from './reads';

export interface KindLoaders extends Partial<ListReads> {
  /** Starts before the other reads, and nothing waits for it. */
  isSlow?: boolean;
}

/** All programmes share one list of awards. The kinds use the same functions, so a scout in several programmes reads it once. */
const awards: KindLoaders = { ...awardReads, isSlow: true };

/** The panel only counts the steps, so the other lists needn't wait for this read. */
const applicationReads: KindLoaders = {
  getOwn: getZenithApplication,
  forceGetOwn: getZenithApplication,
  loadOwn: loadZenithApplication,
  isSlow: true,
};

/** The functions that read the lists of each kind. Kinds without any are skipped. */
export const advancementLoaders: Readonly<Partial<Record<AdvancementKind, KindLoaders>>> = {
  [PATH_TO_ZENITH]: applicationReads,
  [RANKS]: rankReads,
  [ADVENTURES]: adventureReads,
  [MERIT_BADGES]: meritBadgeReads,
  [AWARDS]: awards,
  [VOCATA_AWARDS]: awards,
  [VOCATA_REGULAR_AWARDS]: awards,
  [ELECTIVES]: electiveReads,
};

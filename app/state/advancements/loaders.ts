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
  /** Goes out before the others, and nobody waits for it. */
  isSlow?: boolean;
}

/** One list for every programme; a scout in several gets it once because the record is shared. */
const awards: KindLoaders = { ...awardReads, isSlow: true };

/** Its panel counts the steps; the other lists need not wait for it. */
const applicationReads: KindLoaders = {
  getOwn: getZenithApplication,
  forceGetOwn: getZenithApplication,
  loadOwn: loadZenithApplication,
  isSlow: true,
};

/** How the lists of each kind are read. A kind without reads is passed over. */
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

/*
 * Lists the position ids that count as leading a unit, separately for each programme.
 * getAllUnitLeaders looks up the viewed programme's list and drops members whose position isn't in
 * it.
 */
import type { ProgramCode } from 'app/config/programs';

/** The position ids of unit leaders. */
export const SPRIG_SCOUT_UNIT_LEADERS_POSITONS_IDS = [
  27, 314, 328, 429, 431, 463, 464, 465, 466, 467, 469, 472, 478, 484, 505, 622, 647, 661, 671, 776,
] as const;
export const SCOUTS_TRV_UNIT_LEADERS_POSITONS_IDS = [27, 328, 429, 431, 464, 466, 472, 479, 482, 647, 671, 776] as const;
export const ASCENDA_UNIT_LEADERS_POSITONS_IDS = [27, 328, 429, 431, 464, 466, 472, 474, 476, 647, 671, 776] as const;
export const MOSSEL_SCOUTS_UNIT_LEADERS_POSITONS_IDS = [27, 328, 429, 431, 464, 466, 472, 473, 481, 647, 671, 776] as const;
/**
 * These ten ids are in the other four lists too, so a change to a shared id has to be made in all
 * five.
 */
export const VOCATA_UNIT_LEADERS_POSITONS_IDS = [27, 328, 429, 431, 464, 466, 472, 647, 671, 776] as const;

/**
 * A programme without an entry gives an empty set in getAllUnitLeaders, so no leaders are listed.
 */
export const PROGRAM_LEADERS_POSITIONS_IDS: Readonly<Partial<Record<ProgramCode, readonly number[]>>> = {
  sprigTrevana: SPRIG_SCOUT_UNIT_LEADERS_POSITONS_IDS,
  scoutsTRV: SCOUTS_TRV_UNIT_LEADERS_POSITONS_IDS,
  ascenda: ASCENDA_UNIT_LEADERS_POSITONS_IDS,
  mosselTrevana: MOSSEL_SCOUTS_UNIT_LEADERS_POSITONS_IDS,
  vocataPost: VOCATA_UNIT_LEADERS_POSITONS_IDS,
  vocataClub: VOCATA_UNIT_LEADERS_POSITONS_IDS,
  vocataLab: VOCATA_UNIT_LEADERS_POSITONS_IDS,
};

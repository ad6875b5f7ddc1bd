/**
 * Lists the program codes and the dens with their display names, and derives types and key lists
 * from those records.
 */
export const PROGRAM_CODES = {
  SPRIG_SCOUTS: 'sprigTrevana',
  SCOUTS_TRV: 'scoutsTRV',
  ASCENDA: 'ascenda',
  MOSSEL_SCOUTS: 'mosselTrevana',
  VOCATA_POST: 'vocataPost',
  VOCATA_CLUB: 'vocataClub',
  VOCATA_LAB: 'vocataLab',
} as const;

export type ProgramCode = (typeof PROGRAM_CODES)[keyof typeof PROGRAM_CODES];

/**
 * The `Record` type makes a code without a name a compile error.
 */
export const PROGRAMS: Record<ProgramCode, string> = {
  sprigTrevana: 'Sprig Scouts',
  scoutsTRV: 'Scouts TRV',
  ascenda: 'Ascenda',
  mosselTrevana: 'Mossel Scouts',
  vocataPost: 'Vocata',
  vocataClub: 'Vocata',
  vocataLab: 'Vocata',
};

export const PROGRAM_KEYS = Object.keys(PROGRAMS) as ProgramCode[];
/**
 * In the same order as `PROGRAM_KEYS`. Three codes share one name, so names repeat and can't
 * identify a program.
 */
export const PROGRAM_NAMES = Object.values(PROGRAMS);

export const SPRIG_DENS = {
  wren: 'Wren',
  finch: 'Finch',
  heron: 'Heron',
  osprey: 'Osprey',
  fennick: 'Fennick',
} as const;

export type DenKey = keyof typeof SPRIG_DENS;

export const SPRIG_DEN_KEYS = Object.keys(SPRIG_DENS) as DenKey[];
export const SPRIG_DEN_NAMES: string[] = Object.values(SPRIG_DENS);

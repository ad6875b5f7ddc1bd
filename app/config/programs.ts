/**
 * Holds the fixed facts about the programmes: ids, names, themes, order and kinds of advancement.
 * The programme code joins the tables: an id from the services leads to a code, and the code leads
 * to the rest. Tables typed with `Record<ProgramCode, …>` must have an entry for every code, so
 * the compiler points to them when a code is added. Tables with plain string keys may have gaps,
 * and a lookup there can give undefined.
 */
export const PROGRAM_CODES = {
  SPRIG_TREVANA: 'sprigTrevana',
  SCOUTS_TRV: 'scoutsTRV',
  HALDEN_TREVANA: 'haldenTrevana',
  ASCENDA: 'ascenda',
  MOSSEL_TREVANA: 'mosselTrevana',
  VOCATA_POST: 'vocataPost',
  VOCATA_CLUB: 'vocataClub',
  VOCATA_LAB: 'vocataLab',
  HEARTH_SCOUT: 'hearthScout',
  HEARTH_SPRIG: 'hearthSprig',
} as const;

/**
 * The union of the values, such as `scoutsTRV`, not of the upper-case keys.
 */
export type ProgramCode = (typeof PROGRAM_CODES)[keyof typeof PROGRAM_CODES];

/** By the services' programme id. The ids 9 and 10 aren't programmes. */
export const PROGRAM_CODES_BY_ID: Readonly<Record<string, ProgramCode>> = {
  1: 'sprigTrevana',
  2: 'scoutsTRV',
  3: 'haldenTrevana',
  4: 'ascenda',
  5: 'mosselTrevana',
  6: 'vocataPost',
  7: 'vocataClub',
  8: 'vocataLab',
  11: 'hearthScout',
  12: 'hearthSprig',
};

/**
 * Inverts the table above, which works because no code occurs there twice; of two ids with the
 * same code, the later would win. The cast holds because all ten codes have an id. The ids come
 * out as strings, as object keys do: `scoutsTRV` gives '2', not 2.
 */
export const PROGRAM_ID_BY_CODES = Object.fromEntries(Object.entries(PROGRAM_CODES_BY_ID).map(([id, code]) => [code, id])) as Readonly<
  Record<ProgramCode, string>
>;

/**
 * Type ids are numbered separately from programme ids: 27 here and 11 in `PROGRAM_CODES_BY_ID`
 * both mean `hearthScout`. An id looked up in the wrong table gives undefined.
 */
export const PROGRAM_TYPE_CODES_BY_ID: Readonly<Record<string, ProgramCode>> = { 26: 'hearthSprig', 27: 'hearthScout' };

/** Older records contain the programme's display name at that time. */
export const OLD_PROGRAM_NAMES_ID_MAP: Readonly<Record<string, number>> = {
  'Sprig Trevana': 1,
  'Scouts TRV': 2,
  'Halden Trevana': 3,
  Ascenda: 4,
  'Mossel Trevana': 5,
  Vocata: 6,
};

/**
 * Names can't be turned back into codes, because three codes share `Vocata`. Old records are read
 * through `OLD_PROGRAM_NAMES_ID_MAP`, which has its own spelling: `Halden Trevana` there is
 * `Halden` here.
 */
export const PROGRAM_NAMES: Readonly<Record<ProgramCode, string>> = {
  sprigTrevana: 'Sprig Trevana',
  scoutsTRV: 'Scouts TRV',
  haldenTrevana: 'Halden',
  ascenda: 'Ascenda',
  mosselTrevana: 'Mossel Trevana',
  vocataPost: 'Vocata',
  vocataClub: 'Vocata',
  vocataLab: 'Vocata',
  hearthScout: 'Hearth Scout',
  hearthSprig: 'Hearth Sprig',
};

/** The theme for youth without a unit, by the programme that they belong to. */
export const THEMES_BY_PROGRAM: Readonly<Record<ProgramCode, string>> = {
  sprigTrevana: 'sprigTrevana',
  scoutsTRV: 'scoutsTRV',
  haldenTrevana: 'haldenTrevana',
  ascenda: 'ascenda',
  mosselTrevana: 'mosselTrevana',
  vocataPost: 'vocataPost',
  vocataClub: 'vocataClub',
  vocataLab: 'vocataLab',
  hearthScout: 'scoutsTRV',
  hearthSprig: 'sprigTrevana',
};

/** The career programmes are missing on purpose: their index is -1, so they come first. */
export const SORT_ORDER: readonly string[] = [
  'ascenda',
  'haldenTrevana',
  'mosselTrevana',
  'scoutsTRV',
  'sprigTrevana',
  'hearthScout',
  'hearthSprig',
];

/**
 * Narrower than the other tables: a code that is missing here, such as `mosselTrevana`, still has
 * a name, a theme and advancements.
 */
export const ENABLED_PROGRAMS: readonly ProgramCode[] = ['ascenda', 'haldenTrevana', 'scoutsTRV', 'sprigTrevana'];

export const SUB_UNITS_SUPPORT_BY_PROGRAM: Readonly<Record<ProgramCode, boolean>> = {
  sprigTrevana: true,
  scoutsTRV: true,
  haldenTrevana: false,
  ascenda: false,
  mosselTrevana: false,
  vocataPost: false,
  vocataClub: false,
  vocataLab: false,
  hearthScout: false,
  hearthSprig: false,
};

/**
 * The values of these constants are also the keys in `PROGRAM_ADVANCEMENTS`. If one changes, the
 * old key there no longer compiles.
 */
export const RANKS = 'ranks';
export const ADVENTURES = 'adventures';
export const MERIT_BADGES = 'meritBadges';
export const AWARDS = 'awards';
export const ELECTIVES = 'electives';
export const PALMS = 'palms';
export const PATH_TO_ZENITH = 'pathToZenith';
export const LEADERSHIP = 'leadership';
export const ACTIVITY_LOGS = 'activityLogs';
export const CAREER_ACHIEVEMENTS = 'careerAchievements';
export const VOCATA_AWARDS = 'vocataAwards';
export const VOCATA_REGULAR_AWARDS = 'vocataRegularAwards';
export const SERVICE = 'service';

/**
 * A new kind needs a constant and a line here before `PROGRAM_ADVANCEMENTS` accepts it as a key.
 */
export type AdvancementKind =
  | typeof RANKS
  | typeof ADVENTURES
  | typeof MERIT_BADGES
  | typeof AWARDS
  | typeof ELECTIVES
  | typeof PALMS
  | typeof PATH_TO_ZENITH
  | typeof LEADERSHIP
  | typeof ACTIVITY_LOGS
  | typeof CAREER_ACHIEVEMENTS
  | typeof VOCATA_AWARDS
  | typeof VOCATA_REGULAR_AWARDS
  | typeof SERVICE;

/** Kinds that aren't listed don't exist in the programme. */
export const PROGRAM_ADVANCEMENTS: Readonly<Record<string, Readonly<Partial<Record<AdvancementKind, true>>>>> = {
  scoutsTRV: {
    pathToZenith: true,
    awards: true,
    meritBadges: true,
    ranks: true,
    palms: true,
    activityLogs: true,
    leadership: true,
  },
  sprigTrevana: { awards: true, ranks: true, adventures: true, activityLogs: true, leadership: true },
  mosselTrevana: { ranks: true, awards: true, electives: true, activityLogs: true, leadership: true },
  ascenda: { ranks: true, awards: true, activityLogs: true, leadership: true },
  vocataPost: { careerAchievements: true, vocataAwards: true, service: true, activityLogs: true, leadership: true },
  vocataClub: { careerAchievements: true, vocataRegularAwards: true, activityLogs: true, leadership: true },
  haldenTrevana: {},
  hearthScout: {},
};

/** `hardCode` marks an entry that the application added itself. */
export const defaultScoutsTRVProgram = {
  programId: '2',
  program: 'Scouts TRV',
  adventures: false,
  awards: true,
  ranks: true,
  meritBadges: true,
  hardCode: true,
} as const;

/**
 * Differs from the Scouts TRV entry in having adventures in place of merit badges. `programId` is
 * a string, like the values of `PROGRAM_ID_BY_CODES`.
 */
export const defaultSprigTrevanaProgram = {
  programId: '1',
  program: 'Sprig Trevana',
  adventures: true,
  awards: true,
  ranks: true,
  meritBadges: false,
  hardCode: true,
} as const;

/** For a record whose programme is unknown. */
export const UNKNOWN_PROGRAM = 'UNKNOWN_PROGRAM';
/** For a record that applies to every programme. */
export const ALL_PROGRAMS = 'ALL_PROGRAMS';

/**
 * Refers to the same objects as the single exports, not to copies. New tables must be added by
 * hand; `OLD_PROGRAM_NAMES_ID_MAP`, `ALL_PROGRAMS` and the advancement kinds are available only as
 * single exports.
 */
export const programConstants = {
  PROGRAM_CODES,
  PROGRAM_CODES_BY_ID,
  PROGRAM_TYPE_CODES_BY_ID,
  PROGRAM_ID_BY_CODES,
  THEMES_BY_PROGRAM,
  PROGRAM_ADVANCEMENTS,
  ENABLED_PROGRAMS,
  PROGRAM_NAMES,
  SORT_ORDER,
  UNKNOWN_PROGRAM,
  SUB_UNITS_SUPPORT_BY_PROGRAM,
  defaultScoutsTRVProgram,
  defaultSprigTrevanaProgram,
} as const;

import { isEnabled, type FlagPath } from 'app/config/feature-flags';
import { PROGRAM_ADVANCEMENTS, PROGRAM_CODES } from 'app/config/programs';
import type { AdvancementKind } from 'app/config/programs';
import type { ProfileProgram } from '../profiles/types';

export type AdvancementKinds = Readonly<Partial<Record<AdvancementKind, true>>>;

/** The kinds of advancement that at least one of the programmes has. */
export const advancementsForPrograms = (programCodes: readonly string[]): AdvancementKinds =>
  Object.assign({}, ...programCodes.map((code) => PROGRAM_ADVANCEMENTS[code] ?? {})) as AdvancementKinds;

const remembered = new Map<string, AdvancementKinds>();

/** Returns the same object for the same programmes in any order. It is shared, so don't change it. */
export const advancementsForProgramsMemoized = (programCodes: readonly string[]): AdvancementKinds => {
  const sorted = [...programCodes].sort();
  const key = sorted.join('-');
  const kinds = remembered.get(key) ?? advancementsForPrograms(sorted);
  remembered.set(key, kinds);
  return kinds;
};

/** The action creators for the kinds of these programmes. An action creator that serves two kinds is included once. */
export const gettersForPrograms = <Getter>(
  getters: Readonly<Partial<Record<AdvancementKind, Getter>>>,
  programCodes: readonly string[],
): Getter[] => {
  const kinds = Object.keys(advancementsForProgramsMemoized(programCodes)) as AdvancementKind[];
  return [...new Set(kinds.map((kind) => getters[kind]).filter((getter) => getter !== undefined))] as Getter[];
};

/** Whether one of the programmes has the kind and its panel is switched on. A kind without a feature flag is off. */
export const isProgramAdvancement = (kind: AdvancementKind, programCodes: readonly string[]): boolean =>
  isEnabled(`advancements.${kind}.panel` as FlagPath) === true && advancementsForProgramsMemoized(programCodes)[kind] === true;

export const programAdvancement = (kind: AdvancementKind, programCode?: string): boolean =>
  PROGRAM_ADVANCEMENTS[programCode ?? '']?.[kind] === true;

const isProgram =
  (...codes: readonly string[]) =>
  (programCode?: string): boolean =>
    codes.includes(programCode ?? '');

export const isSprigScout = isProgram(PROGRAM_CODES.SPRIG_TREVANA);
export const isScoutTRV = isProgram(PROGRAM_CODES.SCOUTS_TRV);
export const isMosselTrevana = isProgram(PROGRAM_CODES.MOSSEL_TREVANA);
export const isAscenda = isProgram(PROGRAM_CODES.ASCENDA);
export const isVocataPost = isProgram(PROGRAM_CODES.VOCATA_POST);
export const isVocataClub = isProgram(PROGRAM_CODES.VOCATA_CLUB);
export const isVocataLab = isProgram(PROGRAM_CODES.VOCATA_LAB);
/** Labs are excluded because they have no advancements. */
export const isVocata = isProgram(PROGRAM_CODES.VOCATA_POST, PROGRAM_CODES.VOCATA_CLUB);

/** Comparing with a missing date is always false, so the first programme stays. */
const earliest = (programs: readonly ProfileProgram[]): ProfileProgram =>
  programs.reduce<ProfileProgram | undefined>(
    (first, next) => (first && !((next.dateStarted || NaN) < (first.dateStarted || NaN)) ? first : next),
    undefined,
  ) ?? {};

/** The programmes of the scouts, each once. Scouts without programmes add one empty record, which matches no programme. */
export const scoutsProgram = (
  scoutIds: readonly (number | string)[],
  profiles: Readonly<Record<string, { programs?: ProfileProgram[] } | undefined>>,
  earliestOnly = true,
): ProfileProgram[] => {
  const programs = scoutIds.flatMap((id) => {
    const own = profiles[id]?.programs ?? [];
    return earliestOnly ? [earliest(own)] : own;
  });
  const byId = new Map<unknown, ProfileProgram>();
  for (const program of programs) {
    if (!byId.has(program.programId)) byId.set(program.programId, program);
  }
  return [...byId.values()];
};

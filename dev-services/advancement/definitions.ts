/*
 * Reads requirements and current versions from the catalogue and gives them the same numeric shape
 * for every kind of advancement. Stored lists are looked up by kind and id, converted once and
 * then kept for later calls. The catalogue must be loaded before the first call.
 */
import {
  adventuresCatalogue,
  awardsCatalogue,
  defaultAdventuresRequirements,
  defaultAwardRequirements,
  defaultMeritBadgeRequirements,
  defaultRankRequirements,
  meritBadgesCatalogue,
  ranksCatalogue,
} from 'catalogue/index';

export type Kind = 'ranks' | 'adventures' | 'meritBadges' | 'awards';

/** The data that the rules need about a requirement, the same for all kinds of advancements. */
export interface Definition {
  id: number;
  parentId: number | null;
  /** For a group: the number of children that complete it. 0 for a single requirement. */
  childrenRequired: number;
  isRequired: boolean;
}

/**
 * Covers tables of strings and typed tables alike.
 */
interface RequirementRecord {
  id: string | number;
  parentRequirementId: string | number | null;
  childrenRequired: string | number | null;
  required: string | boolean;
}

/**
 * Holds the functions, not their results, so loading this module reads no table.
 */
const tables = {
  ranks: defaultRankRequirements,
  adventures: defaultAdventuresRequirements,
  meritBadges: defaultMeritBadgeRequirements,
  awards: defaultAwardRequirements,
} as const;

type RecordOf<K extends Kind> = NonNullable<ReturnType<(typeof tables)[K]>[string]>[number];

/** The requirements of an advancement as stored in the catalogue. */
export const requirementRecords = <K extends Kind>(kind: K, advancementId: number): readonly RecordOf<K>[] =>
  (tables[kind]()[String(advancementId)] ?? []) as readonly RecordOf<K>[];

/**
 * The key is the stored list itself, which stays the same object between calls. An unknown
 * advancement gets a new empty list each time, and the weak key lets it be freed.
 */
const known = new WeakMap<object, readonly Definition[]>();

/**
 * An empty or null parent becomes null, so '603' with parent '' gives 603 and null. The result is
 * shared between callers, so don't change it.
 */
export const definitionsOf = (kind: Kind, advancementId: number): readonly Definition[] => {
  const records: readonly RequirementRecord[] = requirementRecords(kind, advancementId);
  const made =
    known.get(records) ??
    records.map(({ id, parentRequirementId, childrenRequired, required }) => ({
      id: Number(id),
      parentId: parentRequirementId ? Number(parentRequirementId) : null,
      childrenRequired: Number(childrenRequired) || 0,
      isRequired: required === true || required === 'True',
    }));
  known.set(records, made);
  return made;
};

export interface Version {
  versionId: number;
  version: number;
}

/** The current version of an advancement, or undefined if it isn't in the catalogue. */
export const currentVersion = (kind: Kind, advancementId: number): Version | undefined => {
  switch (kind) {
    case 'ranks': {
      // An unknown rank gives an empty list, so `newest` is undefined and is returned as it is.
      const [newest] = ranksCatalogue().find(({ id }) => id === advancementId)?.versions ?? [];
      return newest && { versionId: newest.versionId, version: Number(newest.version) };
    }
    case 'adventures':
      // The rows of an adventure ascend by version, so the last match is the newest.
      return adventuresCatalogue().findLast(({ id }) => id === advancementId);
    case 'meritBadges': {
      const versions = meritBadgesCatalogue().find(({ id }) => Number(id) === advancementId)?.versions ?? [];
      // Sorts a copy, because the catalogue's records are shared.
      const newest = versions.toSorted((one, other) => Number(other.version) - Number(one.version))[0];
      return newest && { versionId: Number(newest.versionId), version: Number(newest.version) };
    }
    case 'awards':
      // The zeros only tell a known award from an unknown one.
      return awardsCatalogue().some(({ id }) => Number(id) === advancementId) ? { versionId: 0, version: 0 } : undefined;
  }
};

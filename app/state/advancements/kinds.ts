import { ADVENTURES, AWARDS, ELECTIVES, MERIT_BADGES, RANKS } from 'app/config/programs';
import type { AdvancementKind } from 'app/config/programs';
import type { StorageKey } from 'app/config/storage-keys';
import { findAdventure, getDefaultAdventureRequirements } from '../catalogue/adventures';
import { findAward, getDefaultAwardRequirements } from '../catalogue/awards';
import { getDefaultElectiveRequirements } from '../catalogue/electives';
import { findMeritBadge, getDefaultMeritBadgeRequirements } from '../catalogue/merit-badges';
import { findRank, getDefaultRankRequirements } from '../catalogue/ranks';
import type { AdvancementType } from './types';

type Slice = 'ranks' | 'adventures' | 'meritBadges' | 'awards' | 'moElectives';

/** The names of one kind of advancement in the state, on the device and in the services. */
export interface Kind {
  /** The slice of the state. Stored lists, fetch dates, favourites, approvals and action payloads use the same name. */
  slice: Slice;
  /** The name of a single advancement in an action's payload. With "Id" appended, the field for its id. */
  name: string;
  /** The names in action types, for one and for several. */
  single: string;
  plural: string;
  /** The field with the advancement's id in stored and sent records. */
  recordId: string;
  /** The storage key of the requirement lists. */
  requirements: keyof typeof StorageKey;
  /** The kind's name in the comment service. */
  comments: string;
  /** The kind's name in the service that takes approvals back. */
  approval: string;
  /** The kind's name in the tables of programmes and feature flags. */
  inPrograms: AdvancementKind;
  /** Finds the built-in definition of an advancement, and its requirements. */
  findDefault: (id: unknown) => object | undefined;
  getDefaultRequirements: (id: unknown) => readonly object[];
}

/** All kinds of advancement are defined here. Their reads are in `loaders`, their panels in `views/advancement`. */
export const kinds = {
  rank: {
    slice: 'ranks',
    name: 'rank',
    single: 'RANK',
    plural: 'RANKS',
    recordId: 'id',
    requirements: 'ranksRequirements',
    comments: 'ranks',
    approval: 'Rank',
    inPrograms: RANKS,
    findDefault: findRank,
    getDefaultRequirements: getDefaultRankRequirements,
  },
  adventure: {
    slice: 'adventures',
    name: 'adventure',
    single: 'ADVENTURE',
    plural: 'ADVENTURES',
    recordId: 'adventureId',
    requirements: 'adventuresRequirements',
    comments: 'adventures',
    approval: 'Adventure',
    inPrograms: ADVENTURES,
    findDefault: findAdventure,
    getDefaultRequirements: getDefaultAdventureRequirements,
  },
  meritBadge: {
    slice: 'meritBadges',
    name: 'meritBadge',
    single: 'MERIT_BADGE',
    plural: 'MERIT_BADGES',
    recordId: 'id',
    requirements: 'meritBadgesRequirements',
    comments: 'meritBadges',
    approval: 'Merit Badge',
    inPrograms: MERIT_BADGES,
    findDefault: findMeritBadge,
    getDefaultRequirements: getDefaultMeritBadgeRequirements,
  },
  award: {
    slice: 'awards',
    name: 'award',
    single: 'AWARD',
    plural: 'AWARDS',
    recordId: 'awardId',
    requirements: 'awardRequirements',
    comments: 'awards',
    approval: 'Award',
    inPrograms: AWARDS,
    findDefault: findAward,
    getDefaultRequirements: getDefaultAwardRequirements,
  },
  elective: {
    slice: 'moElectives',
    name: 'moElective',
    single: 'MO_ELECTIVE',
    plural: 'MO_ELECTIVES',
    recordId: 'moElectiveId',
    requirements: 'moElectivesRequirements',
    comments: 'MOElectives',
    approval: 'moElective',
    inPrograms: ELECTIVES,
    findDefault: () => undefined,
    getDefaultRequirements: getDefaultElectiveRequirements,
  },
} as const satisfies Record<AdvancementType, Kind>;

type Plural = (typeof kinds)[AdvancementType]['plural'];
/** The actions for reading a kind's lists from the device. */
export type ListLoad = `LOAD_${Plural}` | `LOAD_USER_${Plural}`;

export const allKinds: readonly Kind[] = Object.values(kinds);

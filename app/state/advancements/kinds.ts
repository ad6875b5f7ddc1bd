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

/** How one kind of advancement is called in the state, on the device and at the services. */
export interface Kind {
  /** The slice. Stored lists, fetch dates, favourites, approvals and action payloads go by the same name. */
  slice: Slice;
  /** One of them in an action's payload; with "Id" behind it the field that names it there. */
  name: string;
  /** Inside action types: of one, and of several. */
  single: string;
  plural: string;
  /** The field of a stored or sent record that holds the advancement's id. */
  recordId: string;
  /** The storage key of the requirement lists. */
  requirements: keyof typeof StorageKey;
  /** What the comment service calls them. */
  comments: string;
  /** What the service that takes approvals back calls one. */
  approval: string;
  /** What the tables of programmes and feature flags call the kind. */
  inPrograms: AdvancementKind;
  /** The built-in definition of one, and its requirements. */
  findDefault: (id: unknown) => object | undefined;
  getDefaultRequirements: (id: unknown) => readonly object[];
}

/** The one place that knows which kinds there are. Their reads are in `loaders`, their panels in `views/advancement`. */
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
/** The actions that read a kind's lists from the device. */
export type ListLoad = `LOAD_${Plural}` | `LOAD_USER_${Plural}`;

export const allKinds: readonly Kind[] = Object.values(kinds);

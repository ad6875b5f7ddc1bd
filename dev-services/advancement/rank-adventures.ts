import { adventuresCatalogue, type AdventureRecord } from 'catalogue/index';

import type { MemberAdvancements } from '../seed/advancements';
import { currentVersion, requirementRecords } from './definitions';
import { summaryOf, untouched, type AdvancementRecord } from './record';

/** The elective adventures for a den's rank. Other programmes have none. */
export const electivesOf = (rankId: number): readonly AdventureRecord[] => {
  const version = currentVersion('ranks', rankId)?.version;
  return adventuresCatalogue().filter((adventure) => adventure.rankId === rankId && !adventure.required && adventure.version === version);
};

/** In a group of adventures, a requirement without a linked adventure stands for one that the scout chooses. */
export const asksForElective = ({
  linkedAdventureId,
  parentRequirementId,
}: {
  linkedAdventureId: string;
  parentRequirementId: string;
}): boolean => !linkedAdventureId && parentRequirementId !== '';

/** Updates the adventures that a rank requires. They are never ticked by hand, but follow from the scout's own adventures. */
export const creditAdventures = ({ adventures, ranks }: Pick<MemberAdvancements, 'adventures' | 'ranks'>): void => {
  const finishedOn = (record: AdvancementRecord): string => summaryOf('adventures', record).dateCompleted;
  for (const rank of Object.values(ranks)) {
    const electives = electivesOf(rank.id);
    if (electives.length === 0) continue;
    const chosen = electives
      .flatMap(({ id }) => adventures[id] ?? [])
      .toSorted((one, other) => (finishedOn(one) || '~').localeCompare(finishedOn(other) || '~'));
    for (const requirement of requirementRecords('ranks', rank.id)) {
      const adventure = asksForElective(requirement) ? chosen.shift() : adventures[requirement.linkedAdventureId];
      if (!adventure) continue;
      const dateCompleted = finishedOn(adventure);
      rank.requirements[requirement.id] = {
        ...untouched,
        started: adventure.isStarted,
        completed: dateCompleted !== '',
        dateStarted: adventure.dateStarted,
        dateCompleted,
      };
      rank.isStarted ||= adventure.isStarted;
    }
  }
};

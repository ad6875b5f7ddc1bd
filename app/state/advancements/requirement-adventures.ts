import { PICTURE_HOST } from 'app/config/environments';
import { isNilOrEmpty } from 'app/utils/records';
import { progressFromPercent } from './entries';
import type { AdvancementEntry, LinkedAdvancement, RequirementNode } from './types';

export const advancementImageURLPrefix = `${PICTURE_HOST}/images/`;

const fromLink = (adventure: LinkedAdvancement): LinkedAdvancement => ({
  ...adventure,
  status: (adventure.status ?? '').toLowerCase(),
});

/** Replaces an adventure of which only the id is known. */
const fromId = ({ linkedAdventureId, name }: RequirementNode): LinkedAdvancement => {
  const picture = (size: number) => `${advancementImageURLPrefix}adventures/${linkedAdventureId}_${size}.png`;
  return {
    id: Number(linkedAdventureId),
    name,
    imageUrl100: picture(100),
    imageUrl200: picture(200),
    imageUrl300: picture(300),
  };
};

const readOwnLink = (node: RequirementNode): LinkedAdvancement | undefined => {
  if (node.linkedAdventure && !isNilOrEmpty(node.linkedAdventure)) return fromLink(node.linkedAdventure);
  return isNilOrEmpty(node.linkedAdventureId) ? undefined : fromId(node);
};

/** The scout's own record can be newer than the rank's data, for example after ticks that were made offline today. */
export const withOwnProgress = (linked: LinkedAdvancement, own?: AdvancementEntry): LinkedAdvancement => {
  if (!own || own.progress <= progressFromPercent(linked.percentCompleted)) return linked;
  const { progress, status, dateCompleted } = own;
  return { ...linked, progress, status: status.toLowerCase(), dateCompleted };
};

/**
 * All adventures that a rank's requirement card offers. If the requirement has children, only theirs count, even if they
 * link to none. Only the first list of electives is used, because the others repeat it.
 */
export const getRequirementAdventures = (requirement: RequirementNode = {}): LinkedAdvancement[] => {
  const nodes = requirement.requirements?.length ? requirement.requirements : undefined;
  let hasElectives = false;
  const adventures = (nodes ?? [requirement]).flatMap((node) => {
    const own = readOwnLink(node);
    if (own) return [own];
    const electives = node.linkedElectiveAdventures ?? [];
    if (!nodes || hasElectives || electives.length === 0) return [];
    hasElectives = true;
    return electives.map(fromLink);
  });
  return adventures.filter(({ id }) => Boolean(id));
};

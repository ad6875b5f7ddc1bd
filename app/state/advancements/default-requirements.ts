import { getAdventures } from '../catalogue/adventures';
import { getAwards } from '../catalogue/awards';
import { getElectives } from '../catalogue/electives';
import { getMeritBadges } from '../catalogue/merit-badges';
import { getRanks } from '../catalogue/ranks';
import { kinds, type Kind } from './kinds';
import { parseRequirementStatus } from './status';
import { generateRequirementTree, getRequirementListFromTree, transformRequirements } from './requirement-trees';
import type { AdvancementId, AdvancementType, RequirementNode, RequirementRecord, SourceRecord } from './types';

export { getAdventures, getAwards, getElectives, getMeritBadges, getRanks };

/** Finds the catalogue's record with exactly this id: merit badges and awards have text ids, ranks and adventures have numbers. */
export const getDefaultAdvancement = (type: AdvancementType, id: AdvancementId): SourceRecord =>
  (kinds[type].findDefault(id) ?? {}) as SourceRecord;

/** The catalogue decides which requirements exist and in which order. The scout's records replace those with the same id. */
export const combineDefaultRequirements = (
  type: AdvancementType,
  id: AdvancementId,
  userRequirements: readonly RequirementRecord[] = [],
  failIfMissing = true,
): readonly RequirementRecord[] => {
  const { getDefaultRequirements }: Kind = kinds[type];
  const defaults = getDefaultRequirements(id) as readonly RequirementRecord[];
  if (defaults.length === 0) {
    if (failIfMissing) {
      throw new Error(`Default requirements not found for ${type}: ${id}. Consider update the assets.`);
    }
    return userRequirements;
  }
  if (userRequirements.length === 0) return defaults;
  const byId = new Map(userRequirements.map((requirement) => [String(requirement.id), requirement]));
  return defaults.map((requirement) => byId.get(String(parseInt(String(requirement.id), 10))) ?? requirement);
};

const buildTree = (type: AdvancementType, id: AdvancementId, list: readonly RequirementRecord[]): RequirementNode[] => {
  const source = type === 'award' || list.length === 0 ? combineDefaultRequirements(type, id, list, false) : list;
  return generateRequirementTree(transformRequirements(source, parseRequirementStatus));
};

/** One tree per advancement, shared by all of its versions and all scouts without records of their own. */
const defaultTrees = new Map<string, RequirementNode[]>();

/** Never change the returned tree, because it is shared. */
export const getRequirementsTree = (
  type: AdvancementType,
  id: AdvancementId,
  requirements: readonly RequirementRecord[] = [],
): RequirementNode[] => {
  if (requirements.length > 0) {
    // After a save, the stored requirements are a tree, not the flat list that the services send.
    const isTree = requirements.some((requirement) => Array.isArray(requirement.requirements));
    return buildTree(type, id, isTree ? getRequirementListFromTree(requirements as RequirementNode[]) : requirements);
  }
  const key = `${type}-${id}`;
  let tree = defaultTrees.get(key);
  if (!tree) {
    tree = buildTree(type, id, []);
    defaultTrees.set(key, tree);
  }
  return tree;
};

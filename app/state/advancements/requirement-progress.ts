import { isNilOrEmpty } from 'app/utils/records';
import type { RequirementNode, RequirementRecord } from './types';

export const isTrue = (flag: unknown): boolean => flag === true || flag === 'True';
const isFalse = (flag: unknown): boolean => flag === false || flag === 'False';

/** The completed share of the required requirements at every depth; not a number when none is required. */
export const getProgress = (tree: readonly RequirementNode[]): number => {
  let required = 0;
  let completed = 0;
  const count = (nodes: readonly RequirementNode[]): void => {
    for (const node of nodes) {
      if (node.requirements) count(node.requirements);
      if (!isTrue(node.required)) continue;
      required += 1;
      if (isTrue(node.completed)) completed += 1;
    }
  };
  count(tree);
  return completed / required;
};

/** Merit badge records come in two shapes: the older one numbers by `number` and marks what is optional. */
export const getMeritBadgeProgress = (requirements: readonly RequirementRecord[]): string | number => {
  const first = requirements[0];
  const isOlderShape = first !== undefined && 'optional' in first && 'number' in first;
  const isRequired = ({ optional, required }: RequirementRecord) => (isOlderShape ? isFalse(optional) : isTrue(required));
  const numbered = requirements.filter((record) => !isNilOrEmpty(isOlderShape ? record.number : record.requirementNumber));
  const required = numbered.filter(isRequired).length;
  if (required === 0) return 0;
  const share = (numbered.filter(({ dateCompleted }) => !isNilOrEmpty(dateCompleted)).length / required).toFixed(2);
  return Number(share) > 1 ? 1 : share;
};

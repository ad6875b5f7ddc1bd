import { isNilOrEmpty } from 'app/utils/records';
import type { RequirementNode, RequirementRecord } from './types';

export const isTrue = (flag: unknown): boolean => flag === true || flag === 'True';
const isFalse = (flag: unknown): boolean => flag === false || flag === 'False';

/** Nobody can tick the note above a group. It is done once enough of the requirements that name it as their parent are done. */
const isDone = (node: RequirementNode, siblings: readonly RequirementNode[]): boolean => {
  const group = node.childrenRequired
    ? siblings.filter(({ parentRequirementId }) => !isNilOrEmpty(parentRequirementId) && String(parentRequirementId) === String(node.id))
    : [];
  return group.length > 0
    ? group.filter(({ completed }) => isTrue(completed)).length >= Number(node.childrenRequired)
    : isTrue(node.completed);
};

/** The completed share of the required requirements on all levels, or NaN if none is required. */
export const getProgress = (tree: readonly RequirementNode[]): number => {
  let required = 0;
  let completed = 0;
  const count = (nodes: readonly RequirementNode[]): void => {
    for (const node of nodes) {
      if (node.requirements) count(node.requirements);
      if (!isTrue(node.required)) continue;
      required += 1;
      if (isDone(node, nodes)) completed += 1;
    }
  };
  count(tree);
  return completed / required;
};

/**
 * Merit badge records have two formats. The older one has `number` and `optional` instead of `requirementNumber` and
 * `required`.
 */
export const getMeritBadgeProgress = (requirements: readonly RequirementRecord[]): string | number => {
  const first = requirements[0];
  const isOlderShape = first !== undefined && 'optional' in first && 'number' in first;
  const isRequired = ({ optional, required }: RequirementRecord) => (isOlderShape ? isFalse(optional) : isTrue(required));
  const required = requirements.filter(
    (record) => isRequired(record) && !isNilOrEmpty(isOlderShape ? record.number : record.requirementNumber),
  );
  if (required.length === 0) return 0;
  return (required.filter(({ dateCompleted }) => !isNilOrEmpty(dateCompleted)).length / required.length).toFixed(2);
};

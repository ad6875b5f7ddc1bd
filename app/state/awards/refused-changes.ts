import { mergeChangesToRequirements } from '../advancements/requirement-changes';
import { isTrue } from '../advancements/requirement-progress';
import { COMPLETED, isAtLeastStatus } from '../advancements/status';
import type { RequirementChanges, RequirementNode } from '../advancements/types';

/**
 * Returns the changes without those that the service has refused. A parent that was only complete because of a refused
 * child isn't complete either, so its change is removed too, and then that of its own parent.
 */
export const withoutRefused = (
  list: readonly RequirementNode[],
  changes: Readonly<RequirementChanges>,
  refused: readonly string[],
): RequirementChanges => {
  let kept: RequirementChanges = Object.fromEntries(Object.entries(changes).filter(([id]) => !refused.includes(id)));
  if (refused.length === 0) return kept;
  for (;;) {
    const done = new Map<string, number>();
    for (const { parentRequirementId, status } of mergeChangesToRequirements(list, kept)) {
      if (isAtLeastStatus(status, COMPLETED)) done.set(String(parentRequirementId), (done.get(String(parentRequirementId)) ?? 0) + 1);
    }
    const untrue = Object.values(kept).filter(
      ({ id, completed, childrenRequired }) => isTrue(completed) && Number(childrenRequired ?? 0) > (done.get(String(id)) ?? 0),
    );
    if (untrue.length === 0) return kept;
    const gone = new Set(untrue.map(({ id }) => String(id)));
    kept = Object.fromEntries(Object.entries(kept).filter(([id]) => !gone.has(id)));
  }
};

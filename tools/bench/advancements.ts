import { getRequirementUpdates, mergeChangesToRequirements } from 'app/state/advancements/requirement-changes';
import {
  generateRequirementTree,
  getRequirementListFromTree,
  transformRequirements,
} from 'app/state/advancements/requirement-trees';
import { parseRequirementStatus } from 'app/state/advancements/status';
import type { RequirementRecord } from 'app/state/advancements/types';

const GROUP = 20;

const makeRequirements = (count: number): RequirementRecord[] =>
  Array.from({ length: count }, (_, id) => {
    const isGroup = id % GROUP === 0;
    return {
      id: String(id),
      name: `Requirement ${id}`,
      listNumber: isGroup ? `${count - id}.` : `(${String.fromCharCode(97 + ((id * 7) % GROUP))})`,
      childrenRequired: isGroup ? String(GROUP - 1) : '',
      parentRequirementId: isGroup ? '' : String(id - (id % GROUP)),
      required: 'True',
      status: 'Not Started',
    };
  });

const median = (values: number[]): number => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

const time = (work: () => unknown): number =>
  median(
    Array.from({ length: 7 }, () => {
      const start = performance.now();
      work();
      return performance.now() - start;
    }),
  );

/** Milliseconds to build a tree and to submit every requirement of it. Both must grow with the size, not its square. */
export const benchAdvancements = (): void => {
  const rows = [100, 1000, 10_000].map((size) => {
    const list = makeRequirements(size);
    const build = () => generateRequirementTree(transformRequirements(list, parseRequirementStatus));
    const tree = build();
    const ids = list.map(({ id }) => id as string);
    const submit = () => {
      const changes = getRequirementUpdates({ id: 'card', requirements: tree }, ids, new Date());
      return generateRequirementTree(mergeChangesToRequirements(getRequirementListFromTree(tree), changes));
    };
    return { requirements: size, 'build (ms)': time(build).toFixed(2), 'submit all (ms)': time(submit).toFixed(2) };
  });
  console.table(rows);
};

import { defaultRankRequirements } from 'catalogue/index';
import { sort } from 'app/state/advancements/list-helpers';
import { getRequirementUpdates, mergeChangesToRequirements } from 'app/state/advancements/requirement-changes';
import {
  generateRequirementTree,
  getRequirementListFromTree,
  transformRequirements,
} from 'app/state/advancements/requirement-trees';
import { parseRequirementStatus } from 'app/state/advancements/status';
import type { RequirementRecord } from 'app/state/advancements/types';
import type { Figure } from './report';

const SIZES = [1, 10, 100];
/** Ten times the size may take so many times as long: far below the hundredfold of a square. */
const GROWTH_LIMIT = 25;

/** All rank requirements of the catalogue, `times` over, each copy with ids of its own. */
const makeRequirements = (times: number): RequirementRecord[] => {
  const sample = Object.values(defaultRankRequirements()).flat() as unknown as RequirementRecord[];
  return Array.from({ length: times }, (_, copy) =>
    sample.map((record) => ({
      ...record,
      id: `${record.id}${copy}`,
      parentRequirementId: record.parentRequirementId ? `${record.parentRequirementId}${copy}` : '',
      status: 'Not Started',
    })),
  ).flat();
};

/** The best of some runs: other programs and the garbage collector only ever add to the work. */
const time = (work: () => unknown): number =>
  Math.min(
    ...Array.from({ length: 9 }, () => {
      const start = performance.now();
      work();
      return performance.now() - start;
    }),
  );

const measure = (times: number) => {
  const list = makeRequirements(times);
  const records = transformRequirements(list, parseRequirementStatus);
  const tree = generateRequirementTree(records);
  const ids = list.map(({ id }) => id as string);
  const submitAll = () => getRequirementUpdates({ id: 'card', requirements: tree }, ids, new Date());
  const changes = submitAll();
  const flat = getRequirementListFromTree(tree);
  return {
    'build the trees': time(() => generateRequirementTree(transformRequirements(list, parseRequirementStatus))),
    'tick every requirement': time(submitAll),
    'merge the changes': time(() => mergeChangesToRequirements(flat, changes)),
    'sort by name': time(() => sort('name', [...flat])),
  };
};

/** Each must grow with the size or little more, never with its square. */
export const benchAdvancements = (): Figure[] => {
  measure(SIZES[1] ?? 1);
  const runs = SIZES.map(measure);
  const [, middle, large] = runs;
  if (!middle || !large) return [];
  return (Object.keys(large) as (keyof typeof large)[]).map((name) => ({
    name: `${name}: growth from 10x to 100x`,
    value: large[name] / middle[name],
    unit: 'times',
    limit: GROWTH_LIMIT,
    note: `${runs.map((run, place) => `${SIZES[place]}x ${run[name].toFixed(2)}`).join(', ')} ms`,
  }));
};

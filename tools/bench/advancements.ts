import { defaultRankRequirements } from 'catalogue/index';
import { sort } from 'app/state/advancements/list-helpers';
import { getRequirementUpdates, mergeChangesToRequirements } from 'app/state/advancements/requirement-changes';
import { generateRequirementTree, getRequirementListFromTree, transformRequirements } from 'app/state/advancements/requirement-trees';
import { parseRequirementStatus } from 'app/state/advancements/status';
import type { RequirementRecord } from 'app/state/advancements/types';
import { median } from './report';
import type { Figure } from './report';

/** Ten times the data may take this many times as long. Quadratic growth would mean a hundred times. */
const GROWTH_LIMIT = 13;
const ROUNDS = 21;

/** Returns `times` copies of all rank requirements in the catalogue, each copy with its own ids. */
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

const time = (work: () => unknown, times = 1): number => {
  const start = performance.now();
  for (let run = 0; run < times; run += 1) work();
  return performance.now() - start;
};

const prepare = (times: number) => {
  const list = makeRequirements(times);
  const records = transformRequirements(list, parseRequirementStatus);
  const tree = generateRequirementTree(records);
  const ids = list.map(({ id }) => id as string);
  const submitAll = () => getRequirementUpdates({ id: 'card', requirements: tree }, ids, new Date());
  const changes = submitAll();
  const flat = getRequirementListFromTree(tree);
  return {
    'build the trees': () => generateRequirementTree(transformRequirements(list, parseRequirementStatus)),
    'tick every requirement': submitAll,
    'merge the changes': () => mergeChangesToRequirements(flat, changes),
    'sort by name': () => sort('name', [...flat]),
  };
};

/**
 * The time for each operation must grow about as fast as the data, never with its square. The large sample alternates with
 * ten runs of a sample a tenth of its size. Both need as much work and memory, so other programs on the machine slow both
 * down alike.
 */
export const benchAdvancements = (): Figure[] => {
  const [sample, middle, large] = [prepare(1), prepare(10), prepare(100)];
  return (Object.keys(large) as (keyof typeof large)[]).map((name) => {
    time(middle[name], 10);
    const rounds = Array.from({ length: ROUNDS }, () => {
      const [small, tenfold] = [time(middle[name], 10) / 10, time(large[name])];
      return { small, tenfold, growth: tenfold / small };
    });
    const [one, ten, hundred] = [
      time(sample[name], 10) / 10,
      median(rounds.map(({ small }) => small)),
      median(rounds.map(({ tenfold }) => tenfold)),
    ];
    return {
      name: `${name}: growth from 10x to 100x`,
      value: median(rounds.map(({ growth }) => growth)),
      unit: 'times',
      limit: GROWTH_LIMIT,
      note: `1x ${one.toFixed(2)}, 10x ${ten.toFixed(2)}, 100x ${hundred.toFixed(2)} ms`,
    };
  });
};

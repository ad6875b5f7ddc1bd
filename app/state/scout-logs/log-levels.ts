export interface LevelDefinition {
  name: 'FIRST' | 'SECOND' | 'THIRD';
  /** Per cent of the goal from which the level counts. */
  level: number;
  /** The amount that the level requires, in nights, miles or hours. */
  amount: Readonly<Partial<Record<string, number>>>;
}

const amounts = (camping: number, hiking: number, service: number): LevelDefinition['amount'] => ({
  camping,
  campingLogs: camping,
  hiking,
  hikingLogs: hiking,
  service,
  serviceLogs: service,
});

export const levels: readonly [LevelDefinition, LevelDefinition, LevelDefinition] = [
  { name: 'FIRST', level: 25, amount: amounts(5, 25, 4) },
  { name: 'SECOND', level: 50, amount: amounts(10, 50, 8) },
  { name: 'THIRD', level: 75, amount: amounts(15, 75, 12) },
];

/** Progress below the first level also counts as the first one. */
export const getLevel = (progress = 0): LevelDefinition => [...levels].reverse().find(({ level }) => level <= progress) ?? levels[0];

/** Returns three undefined amounts for a type without levels. */
export const getLevelStepsByType = (type: string): (number | undefined)[] => levels.map(({ amount }) => amount[type]);

export interface LevelDefinition {
  name: 'FIRST' | 'SECOND' | 'THIRD';
  /** Per cent of the goal from which the level counts. */
  level: number;
  /** What the level takes, in nights, miles or hours. */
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

/** Progress below the first level counts as the first one too. */
export const getLevel = (progress = 0): LevelDefinition => [...levels].reverse().find(({ level }) => level <= progress) ?? levels[0];

/** A type without levels gives three absent amounts. */
export const getLevelStepsByType = (type: string): (number | undefined)[] => levels.map(({ amount }) => amount[type]);

export type TrainingState = Record<string, unknown>;

export type PathToZenithState = Record<string, unknown>;

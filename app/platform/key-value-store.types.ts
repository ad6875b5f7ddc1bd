/** Texts by key. Reads of missing keys give null. */
export interface KeyValueStore {
  keys: () => Promise<readonly string[]>;
  getMany: (keys: readonly string[]) => Promise<(string | null)[]>;
  set: (key: string, value: string) => Promise<void>;
  removeMany: (keys: readonly string[]) => Promise<void>;
}

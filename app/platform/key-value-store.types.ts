/** Stores texts by key. The value of a missing key is null. */
export interface KeyValueStore {
  keys: () => Promise<readonly string[]>;
  getMany: (keys: readonly string[]) => Promise<(string | null)[]>;
  set: (key: string, value: string) => Promise<void>;
  removeMany: (keys: readonly string[]) => Promise<void>;
}

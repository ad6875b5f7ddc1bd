import type { KeyValueStore } from '../key-value-store.types';

const entries = new Map<string, string>();

/** An in-memory store for tests that mock this module with `jest.mock`. */
export const keyValueStore: KeyValueStore = {
  keys: async () => [...entries.keys()],
  getMany: async (keys) => keys.map((key) => entries.get(key) ?? null),
  set: async (key, value) => void entries.set(key, value),
  removeMany: async (keys) => keys.forEach((key) => entries.delete(key)),
};

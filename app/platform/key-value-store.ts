import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStore } from './key-value-store.types';
import { splitLargeTexts } from './split-large-texts';

/** A character takes up to three bytes, so an entry stays well below Android's limit of two megabytes. */
const MOST_CHARACTERS = 500_000;

const phoneStore: KeyValueStore = {
  keys: () => AsyncStorage.getAllKeys(),
  getMany: async (keys) => {
    if (keys.length === 0) return [];
    const found = new Map(await AsyncStorage.multiGet(keys));
    return keys.map((key) => found.get(key) ?? null);
  },
  set: (key, value) => AsyncStorage.setItem(key, value),
  removeMany: async (keys) => {
    if (keys.length > 0) await AsyncStorage.multiRemove(keys);
  },
};

export const keyValueStore: KeyValueStore = splitLargeTexts(phoneStore, MOST_CHARACTERS);

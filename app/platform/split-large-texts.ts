import type { KeyValueStore } from './key-value-store.types';

const MARK = '\u0001';

/**
 * Android can write entries of more than two megabytes, but can't read them. A larger text is therefore split into several
 * entries, and the entry with its own name lists them. Parts never change, so an interrupted write leaves the previous
 * text intact.
 */
export const splitLargeTexts = (store: KeyValueStore, largest: number): KeyValueStore => {
  /** The entries that contain parts, by the name of the text. Updated whenever the keys are listed. */
  const partNames = new Map<string, Set<string>>();
  const note = (part: string): void => {
    const name = part.slice(0, part.indexOf(MARK));
    partNames.set(name, (partNames.get(name) ?? new Set()).add(part));
  };
  let version = Date.now();

  const dropParts = async (names: readonly string[], kept: readonly string[] = []): Promise<void> => {
    const old = names.flatMap((name) => [...(partNames.get(name) ?? [])]).filter((part) => !kept.includes(part));
    if (old.length === 0) return;
    await store.removeMany(old);
    for (const part of old) partNames.get(part.slice(0, part.indexOf(MARK)))?.delete(part);
  };

  const join = async (head: string | null): Promise<string | null> => {
    if (!head?.startsWith(MARK)) return head;
    const parts = await store.getMany(head.slice(1).split('\n'));
    return parts.includes(null) ? null : parts.join('');
  };

  return {
    keys: async () => {
      const names = await store.keys();
      names.filter((name) => name.includes(MARK)).forEach(note);
      return names.filter((name) => !name.includes(MARK));
    },
    getMany: async (names) => Promise.all((await store.getMany(names)).map(join)),
    set: async (name, text) => {
      const parts: string[] = [];
      if (text.length > largest) {
        version += 1;
        for (let start = 0; start < text.length; start += largest) {
          const part = [name, version, parts.length].join(MARK);
          note(part);
          parts.push(part);
          await store.set(part, text.slice(start, start + largest));
        }
      }
      await store.set(name, parts.length > 0 ? MARK + parts.join('\n') : text);
      await dropParts([name], parts);
    },
    removeMany: async (names) => {
      await store.removeMany(names);
      await dropParts(names);
    },
  };
};

import type { en } from './en';

/** Texts by their whole dotted key. Some keys contain dots of their own, so the table stays flat. */
export type Texts = Readonly<Record<string, string>>;

export type TextKey = keyof typeof en;

/** Another language may lack texts, but has none of its own. */
export type Translation = Readonly<Partial<Record<TextKey, string>>>;

/**
 * What `translate` takes: a key that exists, or a joined one (`unit.error.${code}`) that fits at least one. A key that
 * stands in a table or comes as a property is typed `TextKey` there.
 */
export type Known<Key extends string> = Key extends TextKey
  ? Key
  : string extends Key
    ? never
    : [Extract<TextKey, Key>] extends [never]
      ? never
      : Key;

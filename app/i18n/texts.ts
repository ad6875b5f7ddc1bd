import type { en } from './en';

/** Texts by their whole dotted key. Some keys contain dots of their own, so the table stays flat. */
export type Texts = Readonly<Record<string, string>>;

export type TextKey = keyof typeof en;

/** Another language may lack some texts, but can't add any. */
export type Translation = Readonly<Partial<Record<TextKey, string>>>;

/**
 * The keys that `translate` accepts: an existing key, or a joined one (`unit.error.${code}`) that matches at least one.
 * Tables and props that hold a key declare it as `TextKey`.
 */
export type Known<Key extends string> = Key extends TextKey
  ? Key
  : string extends Key
    ? never
    : [Extract<TextKey, Key>] extends [never]
      ? never
      : Key;

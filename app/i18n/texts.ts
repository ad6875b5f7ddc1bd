/** Texts by their whole dotted key. Some keys contain dots of their own, so the table stays flat. */
export type Texts = Readonly<Record<string, string>>;

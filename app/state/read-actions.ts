/** An action that says all by its type. */
export type NoFields = object;

export interface ErrorFields {
  error?: unknown;
}

/** A read and its outcomes: each carries the ids, the success also what was read. */
export type ReadActions<Type extends string, Ids, Result> = Record<Type, Ids> &
  Record<`${Type}_SUCCESS`, Ids & Result> &
  Record<`${Type}_FAILURE` | `${Type}_CANCELED`, Ids & ErrorFields>;

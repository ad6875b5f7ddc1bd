/** An action without fields. */
export type NoFields = object;

export interface ErrorFields {
  error?: unknown;
}

/** The actions of a read. All of them carry the ids, and the success also carries the result. */
export type ReadActions<Type extends string, Ids, Result> = Record<Type, Ids> &
  Record<`${Type}_SUCCESS`, Ids & Result> &
  Record<`${Type}_FAILURE` | `${Type}_CANCELED`, Ids & ErrorFields>;

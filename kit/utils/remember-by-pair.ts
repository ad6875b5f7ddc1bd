/** Caches one result for each pair of records, as long as both records are in use. Neither record may change afterwards. */
export const rememberByPair = <A extends object, B extends object, R extends object>(make: (first: A, second: B) => R) => {
  const known = new WeakMap<A, WeakMap<B, R>>();
  return (first: A, second: B): R => {
    let results = known.get(first);
    if (!results) known.set(first, (results = new WeakMap()));
    let result = results.get(second);
    if (!result) results.set(second, (result = make(first, second)));
    return result;
  };
};

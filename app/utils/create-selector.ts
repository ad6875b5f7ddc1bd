type Selector = (state: never) => unknown;
type Values<Inputs extends readonly Selector[]> = { [Place in keyof Inputs]: ReturnType<Inputs[Place]> };

/**
 * Combines values from the state. Returns the same object until one of the values changes, so that components render again
 * only after a real change.
 */
export const createSelector = <Inputs extends readonly Selector[], Result>(
  inputs: readonly [...Inputs],
  combine: (...values: Values<Inputs>) => Result,
): ((state: Parameters<Inputs[number]>[0]) => Result) => {
  let last: { values: readonly unknown[]; result: Result } | undefined;
  return (state) => {
    const values = inputs.map((read) => read(state as never));
    if (!last || values.some((value, place) => !Object.is(value, last?.values[place]))) {
      last = { values, result: combine(...(values as unknown as Values<Inputs>)) };
    }
    return last.result;
  };
};

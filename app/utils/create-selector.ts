type Selector<State, Value> = (state: State) => Value;

/**
 * Combines values of the state and gives the very same result until one of them is another object,
 * so that what reads it is drawn again only after a real change.
 */
export const createSelector = <State, Values extends readonly unknown[], Result>(
  inputs: readonly [...{ [Place in keyof Values]: Selector<State, Values[Place]> }],
  combine: (...values: Values) => Result,
): Selector<State, Result> => {
  let last: { values: Values; result: Result } | undefined;
  return (state) => {
    const values = inputs.map((read) => (read as Selector<State, unknown>)(state)) as unknown as Values;
    if (!last || values.some((value, place) => !Object.is(value, last?.values[place]))) {
      last = { values, result: combine(...values) };
    }
    return last.result;
  };
};

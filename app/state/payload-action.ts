/** A creator that knows its own type, so that handler tables and watchers can be keyed on it. */
export const payloadAction = <Payload = void>(type: string) =>
  Object.assign((payload: Payload) => ({ type, payload }), { type });

/** The state is "active", "inactive" or "background". */
export type OnForegroundChange = (listener: (state: string) => void) => () => void;

/** A phone's keyboard does this by itself. */
export const letSpaceChoose = (): void => undefined;

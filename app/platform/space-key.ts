/** Phones already do this for connected keyboards. */
export const letSpaceChoose = (): void => undefined;

/** Phones have no page; their service hosts come from the build's settings. */
export const pageOrigin: string | undefined = undefined;

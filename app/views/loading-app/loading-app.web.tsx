/** Draws nothing, because the page itself shows its start picture until the first root is known. */
export const LoadingApp = () => null;

const leaving = new Set<string>();

/** While a user's records are being removed, nothing of him may be written again. */
export const startLeaving = (userId: string): void => {
  leaving.add(userId);
};
export const endLeaving = (userId: string): void => {
  leaving.delete(userId);
};
export const isLeaving = (userId: string): boolean => leaving.has(userId);

export interface WithRequirementId {
  requirementId?: number | string | null;
}

const toNumber = (id: unknown): number => (typeof id === 'number' || (typeof id === 'string' && id.trim() !== '') ? Number(id) : NaN);

/** The comments on one requirement. Without an id, the comments on the advancement as a whole. */
export const filterComments = <T extends WithRequirementId>(comments: readonly T[], requirementId?: number | string | null): T[] => {
  const id = toNumber(requirementId);
  return id > 0
    ? comments.filter((comment) => toNumber(comment.requirementId) === id)
    : comments.filter(({ requirementId: own }) => own === null || own === undefined);
};

/** The empty advancement slice that sign-out and masquerade put in place of a user's record. */
export const advancementInitialState = {
  all: { loading: false, entries: [] },
  user: { loading: false, entries: [] },
  favorites: [],
};

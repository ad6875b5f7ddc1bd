/** The initial state of every kind of advancement, also restored after a user has left. */
export const advancementInitialState = {
  all: { loading: false, entries: [] },
  user: { loading: false, entries: [] },
  favorites: [],
};

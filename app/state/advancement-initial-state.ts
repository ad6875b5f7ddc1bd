/** What every kind of advancement starts with, at the start as after a person has left. */
export const advancementInitialState = {
  all: { loading: false, entries: [] },
  user: { loading: false, entries: [] },
  favorites: [],
};

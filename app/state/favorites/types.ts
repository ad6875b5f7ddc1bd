/** Favourite advancement ids by kind. */
export type FavoritesState = Record<string, (string | number)[]>;

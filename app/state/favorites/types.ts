export type FavoriteId = string | number;

/** Favourite advancement ids by kind; a kind may be missing. */
export type FavoritesState = Record<string, FavoriteId[]>;

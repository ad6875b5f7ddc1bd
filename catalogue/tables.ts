import * as readers from './readers';

/** Phones have the tables installed: they can be read at any time. */
export const loadCatalogue = (): Promise<void> => Promise.resolve();

export const getTables = (): typeof readers => readers;

import * as readers from './readers';

/** On phones, the tables are installed with the application and can always be read. */
export const loadCatalogue = (): Promise<void> => Promise.resolve();

export const getTables = (): typeof readers => readers;

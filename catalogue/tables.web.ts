type Readers = typeof import('./readers');

let readers: Readers | undefined;

/** The browser gets the tables as a script of their own, beside the rest of the start. */
export const loadCatalogue = async (): Promise<void> => {
  readers ??= await import('./readers');
};

export const getTables = (): Readers => {
  if (!readers) throw new Error('The catalogue is read before it is loaded.');
  return readers;
};

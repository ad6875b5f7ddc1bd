type Readers = typeof import('./readers');

let readers: Readers | undefined;

/** The browser downloads the tables as a separate script while the application starts. */
export const loadCatalogue = async (): Promise<void> => {
  readers ??= await import('./readers');
};

export const getTables = (): Readers => {
  if (!readers) throw new Error('The catalogue is read before it is loaded.');
  return readers;
};

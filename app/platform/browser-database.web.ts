const NAME = 'trevana';
/** Everything is in IndexedDB, because `localStorage` holds only about five megabytes. */
export type TableName = 'records' | 'credentials';

let opening: Promise<IDBDatabase> | undefined;

const open = (): Promise<IDBDatabase> => {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(NAME, 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('records');
      request.result.createObjectStore('credentials');
    };
    request.onsuccess = () => {
      const database = request.result;
      const forget = (): void => {
        opening = undefined;
      };
      database.onclose = forget;
      // Another tab wants to upgrade the database. Close it here; the next call opens it again.
      database.onversionchange = () => {
        database.close();
        forget();
      };
      resolve(database);
    };
    request.onerror = () => reject(request.error);
  }).catch((error: unknown) => {
    opening = undefined;
    throw error;
  });
  return opening;
};

/** Runs one transaction. Resolves with the result of the returned request once everything has been saved. */
export const inTable = async <Result>(
  table: TableName,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<Result> | undefined,
): Promise<Result | undefined> => {
  const database = await open();
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(table, mode);
    const request = work(transaction.objectStore(table));
    transaction.oncomplete = () => resolve(request?.result);
    transaction.onerror = () => reject(transaction.error);
    transaction.onabort = () => reject(transaction.error);
  });
};

/** Reads many entries in one transaction, in the order of the keys. */
export const readEntries = async (table: TableName, keys: readonly string[]): Promise<unknown[]> => {
  const requests: IDBRequest<unknown>[] = [];
  await inTable(table, 'readonly', (store) => {
    for (const key of keys) requests.push(store.get(key) as IDBRequest<unknown>);
    return undefined;
  });
  return requests.map((request) => request.result);
};

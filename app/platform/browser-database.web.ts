const NAME = 'trevana';
/** Page storage ends at some five megabytes, so the browser's database holds everything. */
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
      // Another page wants to change the layout: let go, the next call opens it anew.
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

/** Runs one transaction; resolves with what the work's request gives once everything is on disk. */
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

/** Reads many entries in one transaction, in the order asked. */
export const readEntries = async (table: TableName, keys: readonly string[]): Promise<unknown[]> => {
  const requests: IDBRequest<unknown>[] = [];
  await inTable(table, 'readonly', (store) => {
    for (const key of keys) requests.push(store.get(key) as IDBRequest<unknown>);
    return undefined;
  });
  return requests.map((request) => request.result);
};

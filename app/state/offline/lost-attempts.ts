import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';

const { key } = StorageKey.lostAttempts;

/** Unconfirmed attempts to create a record, and the ids of the records that existed before them. */
export interface LostAttempts<Form> {
  tried: readonly Form[];
  known: readonly unknown[];
}

/** Creates an id for a form. Everything that the form tries to save is the same record. */
export const newDraft = (): string => Math.random().toString(36).slice(2);

interface Attempt<Form> {
  /** Identifies one scout and one kind of record. */
  list: string;
  draft: string;
  form: Form;
  known: LostAttempts<Form>['known'];
  /** Recognises the same record when the user has typed it again in another form. */
  isSame?: (sent: Form) => boolean;
}

const readNoted = async <Form>(list: string): Promise<(LostAttempts<Form> & { id: string })[]> => {
  const ids = (await storage.listIds(key)).filter((id) => id.startsWith(`${list}-`));
  const reads = ids.map(async (id) => ({ ...(await storage.loadRecord<LostAttempts<Form>>({ key, id })), id }));
  return (await Promise.allSettled(reads)).flatMap((read) => (read.status === 'fulfilled' ? [read.value] : []));
};

/**
 * Stores an attempt before it is sent, since the application may close before the answer. `earlier` contains the attempts that
 * this one repeats: one of them may have arrived. That record must then be changed instead of created again.
 */
export const noteAttempt = async <Form>({ list, draft, form, known, isSame = () => false }: Attempt<Form>) => {
  const own = `${list}-${draft}`;
  const noted = (await readNoted<Form>(list).catch(() => [])).filter(({ id, tried }) => id === own || tried.some(isSame));
  const earlier: LostAttempts<Form> = { known: noted[0]?.known ?? known, tried: noted.flatMap(({ tried }) => tried) };
  const data: LostAttempts<Form> = { ...earlier, tried: [...earlier.tried, form] };
  await storage.saveRecord({ key, id: own, data, mayStayInMemory: true }).catch(() => undefined);
  return {
    earlier,
    /** Called when the service has answered: from then on, a record that looks the same is a new one. */
    forget: () => Promise.allSettled([own, ...noted.map(({ id }) => id)].map((id) => storage.removeRecord({ key, id }))),
  };
};

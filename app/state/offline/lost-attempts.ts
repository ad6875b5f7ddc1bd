import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';

const { key } = StorageKey.lostAttempts;

/** Attempts to record something new that nobody has confirmed, and the ids of what there was before them. */
export interface LostAttempts<Form> {
  tried: readonly Form[];
  known: readonly unknown[];
}

/** Names a form: whatever it tries to save is one record. */
export const newDraft = (): string => Math.random().toString(36).slice(2);

interface Attempt<Form> {
  /** Of one scout, and of one kind. */
  list: string;
  draft: string;
  form: Form;
  known: LostAttempts<Form>['known'];
  /** Tells what was typed once more in another form. */
  isSame?: (sent: Form) => boolean;
}

const readNoted = async <Form>(list: string): Promise<(LostAttempts<Form> & { id: string })[]> => {
  const ids = (await storage.listIds(key)).filter((id) => id.startsWith(`${list}-`));
  const reads = ids.map(async (id) => ({ ...(await storage.loadRecord<LostAttempts<Form>>({ key, id })), id }));
  return (await Promise.allSettled(reads)).flatMap((read) => (read.status === 'fulfilled' ? [read.value] : []));
};

/**
 * Notes an attempt before it is sent, since the application may end before the answer. `earlier` are those that it
 * repeats: one of them may have arrived, and must then be changed instead of made once more.
 */
export const noteAttempt = async <Form>({ list, draft, form, known, isSame = () => false }: Attempt<Form>) => {
  const own = `${list}-${draft}`;
  const noted = (await readNoted<Form>(list).catch(() => [])).filter(({ id, tried }) => id === own || tried.some(isSame));
  const earlier: LostAttempts<Form> = { known: noted[0]?.known ?? known, tried: noted.flatMap(({ tried }) => tried) };
  const data: LostAttempts<Form> = { ...earlier, tried: [...earlier.tried, form] };
  await storage.saveRecord({ key, id: own, data }).catch(() => undefined);
  return {
    earlier,
    /** The service has answered: the next record that looks the same is another one. */
    forget: () => Promise.allSettled([own, ...noted.map(({ id }) => id)].map((id) => storage.removeRecord({ key, id }))),
  };
};

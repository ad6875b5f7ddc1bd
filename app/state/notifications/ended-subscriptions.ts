import { endSubscription, type EndedSubscription } from 'app/api/notifications';
import { StorageKey } from 'app/config/storage-keys';
import { runExclusively } from 'app/platform/run-exclusively';
import { isApiError, isUnauthorized } from 'app/services/http-errors';
import { storage } from 'app/services/storage';

const { key } = StorageKey.endedSubscriptions;
const SENDING = `${key}-sending`;

/** Other tabs of the browser write these records too. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => storage.inTurn(key, work);

const save = (ended: EndedSubscription): Promise<void> =>
  storage.saveRecord({ key, id: ended.subscriberId, data: ended, mayStayInMemory: true });

/**
 * Stored before it is sent, so that it ends even if the network is missing or the application closes. On a full device, it is at
 * least sent while the application runs.
 */
export const keepEnded = (ended: EndedSubscription): Promise<void> => inTurn(() => save(ended));

const readEnded = (): Promise<EndedSubscription[]> => inTurn(() => storage.loadAllRecords<EndedSubscription>(key));

/** Returns false if the subscription is no longer kept. The user may have come back and left again in the meantime. */
const changeKept = ({ subscriberId, token }: EndedSubscription, change: () => Promise<void>): Promise<boolean> =>
  inTurn(async () => {
    const kept = await storage.loadRecord<EndedSubscription>({ key, id: subscriberId }).catch(() => undefined);
    if (kept?.token !== token) return false;
    await change();
    return true;
  });

/** The service no longer accepts the token of the user who left, or doesn't know their subscription. */
const NOTHING_TO_END: readonly unknown[] = [401, 403, 404, 410];
const isOver = (error: unknown): boolean => isApiError(error) && NOTHING_TO_END.includes(error.response.status);

/** Called if the service has refused the token. Without a new one, the subscription can't be ended. */
export type GetNewToken = (ended: EndedSubscription) => Promise<string | undefined>;

const send = async (ended: EndedSubscription, getNewToken?: GetNewToken): Promise<void> => {
  try {
    await endSubscription(ended);
  } catch (error) {
    if (!isOver(error)) return;
    const isRefused = isApiError(error) && isUnauthorized(error.response);
    const token = isRefused ? await getNewToken?.(ended).catch(() => undefined) : undefined;
    const renewed = token && { ...ended, token };
    if (renewed && (await changeKept(ended, () => save(renewed)))) {
      await send(renewed);
      return;
    }
  }
  await changeKept(ended, () => storage.removeRecord({ key, id: ended.subscriberId }));
};

/** Ends the subscriptions of users who have left. Resolves with whether some are still waiting. */
export const sendEnded = (getNewToken?: GetNewToken): Promise<boolean> =>
  runExclusively(SENDING, async () => {
    await Promise.all((await readEnded()).map((ended) => send(ended, getNewToken)));
    return (await readEnded()).length > 0;
  });

/**
 * Keeps the subscription of a user who is back. A request that is already on its way must arrive before they subscribe again.
 */
export const takeBackEnded = async (subscriberId: string): Promise<void> => {
  const isKept = await inTurn(async () => (await storage.listIds(key)).includes(subscriberId));
  if (!isKept) return;
  await inTurn(() => storage.removeRecord({ key, id: subscriberId }));
  await runExclusively(SENDING, async () => undefined);
};

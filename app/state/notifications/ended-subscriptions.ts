import { endSubscription, type EndedSubscription } from 'app/api/notifications';
import { StorageKey } from 'app/config/storage-keys';
import { runExclusively } from 'app/platform/run-exclusively';
import { isApiError, isUnauthorized } from 'app/services/http-errors';
import { storage } from 'app/services/storage';

const { key } = StorageKey.endedSubscriptions;
const SENDING = `${key}-sending`;

/** Other tabs of a browser write here too. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => storage.inTurn(key, work);

/** Kept before it is sent: neither a missing network nor a closed application may leave the subscription behind. */
export const keepEnded = (ended: EndedSubscription): Promise<void> =>
  inTurn(() => storage.saveRecord({ key, id: ended.subscriberId, data: ended }));

const readEnded = (): Promise<EndedSubscription[]> => inTurn(() => storage.loadAllRecords<EndedSubscription>(key));

const forget = ({ subscriberId, token }: EndedSubscription): Promise<void> =>
  inTurn(async () => {
    const kept = await storage.loadRecord<EndedSubscription>({ key, id: subscriberId }).catch(() => undefined);
    // He may have been back and gone again meanwhile.
    if (kept?.token === token) await storage.removeRecord({ key, id: subscriberId });
  });

/** The service no longer takes the token of him who left, or knows nothing of his subscription. */
const NOTHING_TO_END: readonly unknown[] = [401, 403, 404, 410];
const isOver = (error: unknown): boolean => isApiError(error) && NOTHING_TO_END.includes(error.response.status);

type OnRefusedToken = (ended: EndedSubscription) => void;

const send = async (ended: EndedSubscription, onRefusedToken?: OnRefusedToken): Promise<void> => {
  try {
    await endSubscription(ended);
  } catch (error) {
    if (!isOver(error)) return;
    if (isApiError(error) && isUnauthorized(error.response)) onRefusedToken?.(ended);
  }
  await forget(ended);
};

/**
 * Ends at the service what people who left had subscribed to. Resolves whether some of it still waits. Only who is still
 * here can get another token than the one refused.
 */
export const sendEnded = (onRefusedToken?: OnRefusedToken): Promise<boolean> =>
  runExclusively(SENDING, async () => {
    await Promise.all((await readEnded()).map((ended) => send(ended, onRefusedToken)));
    return (await readEnded()).length > 0;
  });

/** He is back. What is on its way already has to arrive before he subscribes again. */
export const takeBackEnded = async (subscriberId: string): Promise<void> => {
  const isKept = await inTurn(async () => (await storage.listIds(key)).includes(subscriberId));
  if (!isKept) return;
  await inTurn(() => storage.removeRecord({ key, id: subscriberId }));
  await runExclusively(SENDING, async () => undefined);
};

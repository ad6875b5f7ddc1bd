import { getDeviceUserId } from './device-user';
import { readQueue } from './offline-queue';

type Replay = () => Promise<unknown>;

let replay: Replay = () => Promise.resolve();

/** The state tree shows how a replay goes and stands above the services, so it hands its replay down once at start. */
export const setReplay = (work: Replay): void => {
  replay = work;
};

const hasWaiting = async (): Promise<boolean> => {
  const userId = getDeviceUserId();
  return userId !== undefined && (await readQueue(userId)).length > 0;
};

/**
 * What was recorded offline goes first: a later write must not be undone by an older one, nor an answer from before it
 * take it off the screen. Rejects while the older ones can't be sent.
 */
export const sendWaitingFirst = async (): Promise<void> => {
  if (!(await hasWaiting())) return;
  await replay();
  if (await hasWaiting()) throw new Error('Earlier writes are still waiting');
};

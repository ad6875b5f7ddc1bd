import { sendWaitingFirst } from 'app/services/waiting-writes';

/** How many saves each scout's record has seen in this run. */
const saves = new Map<string, number>();

export const countSave = (userId: string): void => {
  saves.set(userId, (saves.get(userId) ?? 0) + 1);
};

/** Reads again when a save has ended meanwhile: the answer may be from before it, and would take the ticks back. */
export const readFresh = async <Answer>(userId: string, read: () => Promise<Answer>): Promise<Answer> => {
  await sendWaitingFirst();
  const before = saves.get(userId);
  const answer = await read();
  return saves.get(userId) === before ? answer : readFresh(userId, read);
};

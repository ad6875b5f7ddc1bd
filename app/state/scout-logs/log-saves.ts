import { otherTabs } from 'app/platform/other-tabs';
import { saving } from '../offline/fresh-reads';
import { noteAttempt } from '../offline/lost-attempts';
import { saveInTurn } from '../offline/save-turns';
import type { LogForm } from './service';
import { transformLogsRequest, type ServiceEntry } from './transforms';
import type { LogType } from './types';
import { findSentEntry } from './waiting-entries';

/** The name under which changes to a scout's logs are reported to concurrent reads. */
export const logSaves = (userId: string | number): string => `logs-${userId}`;

/**
 * Reads of the log that are under way are repeated afterwards, in other tabs too. That includes failed saves, which may have
 * arrived all the same.
 */
export const savingLog = <Result>(userId: string, logType: LogType, work: () => Promise<Result>): Promise<Result> =>
  saving(logSaves(userId), work).finally(() => otherTabs.tellLogChange({ userId, logType }));

/** Sends changes to one log one after the other. */
export const changeInTurn = <Result>(userId: string, logType: LogType, work: () => Promise<Result>): Promise<Result> =>
  saveInTurn(`log ${logType} ${userId}`, () => savingLog(userId, logType, work));

/**
 * If the user enters an entry again while the first attempt is being sent, it is still the same entry. The first may be
 * saved and forgotten before the second one's turn, so the second is noted as soon as it is requested.
 */
export const noteRepeated = async (
  userId: string,
  logType: LogType,
  form: LogForm,
  draft: string,
  known: readonly unknown[],
): Promise<void> => {
  const record: ServiceEntry = transformLogsRequest(form, logType);
  const isSame = (sent: ServiceEntry): boolean => findSentEntry([sent], { requestId: 0, record }) !== undefined;
  const { earlier, forget } = await noteAttempt<ServiceEntry>({ list: `${userId}-${logType}`, draft, form: record, known, isSame });
  if (earlier.tried.length === 0) await forget();
};

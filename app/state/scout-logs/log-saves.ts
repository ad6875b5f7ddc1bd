import { otherTabs } from 'app/platform/other-tabs';
import { saving } from '../offline/fresh-reads';
import { noteAttempt } from '../offline/lost-attempts';
import { saveInTurn } from '../offline/save-turns';
import type { LogForm } from './service';
import { transformLogsRequest, type ServiceEntry } from './transforms';
import type { LogType } from './types';
import { findSentEntry } from './waiting-entries';

/** Names the changes of a scout's logs for the reads beside them. */
export const logSaves = (userId: string | number): string => `logs-${userId}`;

/** What is being read of a log meanwhile is read again, in other tabs too. One that failed may have arrived all the same. */
export const savingLog = <Result>(userId: string, logType: LogType, work: () => Promise<Result>): Promise<Result> =>
  saving(logSaves(userId), work).finally(() => otherTabs.tellLogChange({ userId, logType }));

/** Changes of one log go out one after the other. */
export const changeInTurn = <Result>(userId: string, logType: LogType, work: () => Promise<Result>): Promise<Result> =>
  saveInTurn(`log ${logType} ${userId}`, () => savingLog(userId, logType, work));

/**
 * An entry that is typed once more while the first try is under way is still the same one. By its turn the first may be
 * saved and forgotten, so it is noted when it is asked for.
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

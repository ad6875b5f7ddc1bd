/*
 * Fetches a youth's leadership history from the service or reads the copy in storage. Both ways
 * use the same record, one per youth, and report a failure under the same error code.
 */
import { requestLeadershipHistory } from 'app/api/leadership';
import { StorageKey } from 'app/config/storage-keys';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';
import type { LeadershipPosition } from './types';

/**
 * The youth's id is part of the record, so the lists of two youths don't overwrite each other.
 */
const recordOf = (youthId: string) => ({ key: StorageKey.leadership.key, id: youthId });

export const getLeadershipHistory = (youthId: string): Promise<LeadershipPosition[]> =>
  withErrorCode('getLeadershipHistoryFailed', async () => {
    const keep = keepAnswers(recordOf(youthId));
    return keep(await requestLeadershipHistory<LeadershipPosition[]>(youthId));
  });

export const loadLeadershipHistory = (youthId: string): Promise<LeadershipPosition[]> =>
  withErrorCode('getLeadershipHistoryFailed', () => storage.loadRecord<LeadershipPosition[]>(recordOf(youthId)), 'storageError');

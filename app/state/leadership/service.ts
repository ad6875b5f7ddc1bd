import { requestLeadershipHistory } from 'app/api/leadership';
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import type { LeadershipPosition } from './types';

const { key } = StorageKey.leadership;
const message = 'getLeadershipHistoryFailed';

export const getLeadershipHistory = async (youthId: string): Promise<LeadershipPosition[]> => {
  try {
    const positions = await requestLeadershipHistory<LeadershipPosition[]>(youthId);
    void storage.saveRecord({ key, id: youthId, data: positions }).catch(() => undefined);
    return positions;
  } catch (apiError) {
    throw { message, apiError };
  }
};

export const loadLeadershipHistory = async (youthId: string): Promise<LeadershipPosition[]> => {
  try {
    return await storage.loadRecord<LeadershipPosition[]>({ key, id: youthId });
  } catch {
    throw { message };
  }
};

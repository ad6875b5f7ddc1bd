import { StorageKey } from 'app/config/storage-keys';
import type { RefetchHandler } from 'app/services/record-store';
import { storage } from 'app/services/storage';
import { getProfile } from '../profiles/thunks';
import { FETCHED_INSTEAD, getCompletedTraining, getSgtTraining } from '../training/thunks';
import type { AppDispatch } from '../types';
import { getMyScouts } from './my-scouts-thunks';
import { getUserRoles } from './roles-thunks';

/** The fetch stores the record and fills the slice itself, so the waiting read resolves without data. */
const refetchWith =
  (fetch: (id: string) => Promise<unknown>): RefetchHandler =>
  (params, resolve, reject) => {
    if (!params?.online) {
      reject?.();
      return;
    }
    fetch(String(params.id ?? '')).then(
      () => resolve?.(),
      (error: unknown) => reject?.(error),
    );
  };

/** The fetch fills the slice with its own action, so the waiting read is rejected and only learns the reason. */
const refetchTraining =
  (fetch: (personGuid: string) => Promise<unknown>): RefetchHandler =>
  (params, _resolve, reject) => {
    if (!params?.online) {
      reject?.();
      return;
    }
    fetch(String(params.personGuid ?? '')).then(
      () => reject?.(FETCHED_INSTEAD),
      (error: unknown) => reject?.(error),
    );
  };

/** Call this once, before any personal data is read from the device. */
export const addPersonRefetchHandlers = (dispatch: AppDispatch): void => {
  Object.assign(storage.refetchHandlers, {
    [StorageKey.profiles.key]: refetchWith((id) => dispatch(getProfile(id))),
    [StorageKey.scouts.key]: refetchWith((id) => dispatch(getMyScouts(id))),
    [StorageKey.userRoles.key]: refetchWith((id) => dispatch(getUserRoles(id))),
    [StorageKey.completedTraining.key]: refetchTraining((guid) => dispatch(getCompletedTraining(guid))),
    [StorageKey.sgtTraining.key]: refetchTraining((guid) => dispatch(getSgtTraining(guid))),
  });
};

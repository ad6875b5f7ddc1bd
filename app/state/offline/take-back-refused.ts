import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { findRank } from '../catalogue/ranks';
import { getUserAdventureRequirements } from '../adventures/thunks';
import { getUserAwardRequirements } from '../awards/thunks';
import { getUserMeritBadgeRequirements } from '../merit-badges/thunks';
import { getUserMoElectiveRequirements } from '../mo-electives/thunks';
import { getUserRankRequirements } from '../ranks/thunks';
import { toAction } from '../read-guard';
import type { AppThunk } from '../types';
import { FORGET_USER_REQUIREMENTS } from '../advancements/actions';
import { kinds } from '../advancements/kinds';
import type { LateWrite } from './late-writes';
import { findEntry } from '../advancements/list-state';
import { advancementLoaders } from '../advancements/loaders';
import { removeStoredRequirements } from '../advancements/stored-records';
import type { AdvancementType } from '../advancements/types';

const readRequirements: Record<AdvancementType, (write: LateWrite) => AppThunk<Promise<void>>> = {
  rank: ({ id, userId }) => getUserRankRequirements(userId, Number(id), findRank(id)?.programId),
  adventure: ({ id, userId }) => getUserAdventureRequirements(Number(id), userId),
  meritBadge: ({ id, userId }) => getUserMeritBadgeRequirements(Number(id), userId),
  elective: ({ id, userId }) => getUserMoElectiveRequirements(Number(id), userId),
  award:
    ({ id, userId, userAwardId }) =>
    async (dispatch, getState) => {
      const record = userAwardId ?? findEntry(getState().awards, userId, id)?.userAwardId;
      // An award that the service doesn't know has no requirements to read. The list of awards will show that.
      if (record) await dispatch(getUserAwardRequirements(Number(id), record, undefined, userId));
    },
};

const unique = <Item>(items: readonly Item[], keyOf: (item: Item) => string): Item[] => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

/**
 * Removes ticks that were made offline and then refused from the screen and the device, whatever the services answer next. Then
 * reads the requirements again, and the lists of scouts who aren't viewed. These reads are skipped while the user acts as
 * another member, because they would be made in that member's name.
 */
export const takeBackRefused =
  (writes: readonly LateWrite[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const takeBack = async (write: LateWrite): Promise<void> => {
      const { type, id, userId } = write;
      await removeStoredRequirements(type, userId, id);
      // A user who has left has no screen to update. Their next visit reads the requirements.
      if (hasIdentityChanged()) return;
      dispatch(toAction(FORGET_USER_REQUIREMENTS, { kind: type, id, userId }));
      if (!getState().user.masquerade) await dispatch(readRequirements[type](write));
    };
    await Promise.all(unique(writes, ({ type, id, userId }) => `${type} ${id} ${userId}`).map(takeBack));
    if (hasIdentityChanged() || getState().user.masquerade) return;
    // The viewed scout is read again with all their lists.
    const { selectedProfile } = exitContext(getState).user;
    const others = writes.filter(({ userId }) => userId !== selectedProfile);
    const reads = unique(others, ({ type, userId }) => `${type} ${userId}`).map(({ type, userId }) =>
      advancementLoaders[kinds[type].inPrograms]?.forceGetOwn?.(userId),
    );
    await Promise.all(reads.map((read) => read && dispatch(read)));
  };

import type { Activity } from '../seed/activities';
import type { ServiceState } from './service-state';

/** The scout's service project for the top rank. The profile stores the id of its activity. */
export const serviceProjectOf = (state: ServiceState, userId: number): Activity | undefined => {
  const id = state.members[userId]?.zenithProjectNumber;
  return id ? state.activities.find((activity) => activity.id === id) : undefined;
};

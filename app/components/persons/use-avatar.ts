import type { ImageSourcePropType } from 'react-native';
import { useAppSelector } from 'app/state/hooks';
import type { OrganizationEntry } from 'app/state/organizations/types';
import type { RootState } from 'app/state/types';
import { createSelector } from 'app/utils/create-selector';
import { avatars, defaultAvatar } from '../library/default-avatars';

/** The details that decide the avatar of a person without a photo. */
interface Looks {
  gender?: string;
  isAdult?: boolean;
  programCode?: string | null;
  rank?: string | null;
}

export interface Pictured extends Looks {
  userId?: string | number | null;
}

const ADULTS: readonly unknown[] = [avatars.defaultParentLeaderFemale, avatars.defaultParentLeaderMale];

/** Never shows a child as a parent, and never guesses the gender of an adult. */
export const avatarOf = ({ gender, isAdult = false, programCode, rank }: Looks): ImageSourcePropType | undefined => {
  if (isAdult && !gender) return avatars.defaultParentLeader;
  const figure = defaultAvatar(gender, !isAdult, programCode, null, rank);
  if (isAdult || !ADULTS.includes(figure)) return figure;
  return gender === 'F' ? avatars.defaultScoutFemale : avatars.defaultScoutMale;
};

/** Details from the lists of invitees and of units, for people whose profile this device hasn't read. */
const getListedLooks = createSelector(
  [({ events }: RootState) => events.attendance, ({ organizations }: RootState) => organizations],
  (attendance = {}, organizations) => {
    const looks = new Map<string, Looks>();
    for (const { data = [] } of Object.values(attendance)) {
      for (const { userId, gender, isAdult } of data) looks.set(String(userId), { gender, isAdult });
    }
    for (const { youthRoster = [] } of Object.values(organizations) as OrganizationEntry[]) {
      for (const { userId, gender, highestRankApproved } of youthRoster) {
        looks.set(String(userId), { gender, isAdult: false, rank: highestRankApproved?.rank });
      }
    }
    return looks;
  },
);

/**
 * A person has the same avatar on every screen: their own profile comes first, then the lists, and only then the screen's
 * details.
 */
export const getAvatar = (state: RootState, { userId, ...given }: Pictured): ImageSourcePropType | undefined => {
  const id = String(userId ?? '');
  const { profile, isAdult, programs } = state.profiles[id] ?? {};
  const listed = getListedLooks(state).get(id);
  const program = programs?.[0];
  return avatarOf({
    gender: profile?.gender || listed?.gender || given.gender,
    isAdult: isAdult ?? listed?.isAdult ?? given.isAdult,
    programCode: program?.programCode ?? given.programCode,
    rank: program ? program.rank : (listed?.rank ?? given.rank),
  });
};

export const useAvatar = (person: Pictured): ImageSourcePropType | undefined => useAppSelector((state) => getAvatar(state, person));

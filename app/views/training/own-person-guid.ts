import type { RootState } from 'app/state/types';

/** Some sign-ins come without it; the profile knows it then. */
export const getOwnPersonGuid = ({ user, profiles }: RootState): string | undefined =>
  user.personGuid ?? profiles[user.id ?? '']?.profile?.personGuid;

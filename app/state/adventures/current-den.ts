import { createSelector } from 'app/utils/create-selector';
import type { RootState } from '../types';

interface OrganizationPositions {
  positions?: { name?: string | null }[] | null;
}

const DEN = /wren|siskin|finch|heron|osprey|fennick|lantern[^a-z]*crest/i;

/** The den that a position's name contains, always as the same key: services spell it in several ways. */
const findDen = (name: string): string | undefined => {
  const den = DEN.exec(name)?.[0].toLowerCase();
  return den?.startsWith('lantern') ? 'lanternCrest' : den;
};

const getOrganizationPositions = ({ user, profiles }: RootState) =>
  profiles[user.selectedProfile ?? '']?.organizationPositions as OrganizationPositions[] | null | undefined;

/** The junior den of the viewed scout, from the last position that names one; null without a den. */
export const getCurrentAdventure = createSelector([getOrganizationPositions], (organizations): string | null =>
  (organizations ?? [])
    .flatMap(({ positions }) => positions ?? [])
    .reduce<string | null>((den, { name }) => findDen(name ?? '') ?? den, null),
);

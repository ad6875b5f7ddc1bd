import { createSelector } from 'app/utils/create-selector';
import type { RootState } from '../types';

interface OrganizationPositions {
  positions?: { name?: string | null }[] | null;
}

const DEN = /wren|siskin|finch|heron|osprey|fennick|lantern[^a-z]*crest/i;

/** Finds the den in a position's name. Services spell the dens in several ways, so this always returns the same key. */
const findDen = (name: string): string | undefined => {
  const den = DEN.exec(name)?.[0].toLowerCase();
  return den?.startsWith('lantern') ? 'lanternCrest' : den;
};

const getOrganizationPositions = ({ user, profiles }: RootState) =>
  profiles[user.selectedProfile ?? '']?.organizationPositions as OrganizationPositions[] | null | undefined;

/** The viewed scout's den in the junior programme, from the last position that names one, or null. */
export const getCurrentAdventure = createSelector([getOrganizationPositions], (organizations): string | null =>
  (organizations ?? [])
    .flatMap(({ positions }) => positions ?? [])
    .reduce<string | null>((den, { name }) => findDen(name ?? '') ?? den, null),
);

import { createSelector } from 'app/utils/create-selector';
import { camelCase } from 'kit/utils/text';
import type { RootState } from '../types';

interface OrganizationPositions {
  positions?: { name?: string | null }[] | null;
}

const DEN = /wren|siskin|finch|heron|osprey|fennick|lanternCrest/i;

const getOrganizationPositions = ({ user, profiles }: RootState) =>
  profiles[user.selectedProfile ?? '']?.organizationPositions as OrganizationPositions[] | null | undefined;

/** The junior den of the viewed scout, as the last position that names one writes it; null without a den. */
export const getCurrentAdventure = createSelector([getOrganizationPositions], (organizations): string | null =>
  (organizations ?? [])
    .flatMap(({ positions }) => positions ?? [])
    .reduce<string | null>((den, { name }) => DEN.exec(camelCase(name ?? ''))?.[0] ?? den, null),
);

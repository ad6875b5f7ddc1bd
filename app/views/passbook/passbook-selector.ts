/*
 * Derives the four texts of the membership card from the selected profile and the current unit.
 * Missing data turns into empty strings, except for the position, which stays undefined.
 */
import type { RootState } from 'app/state/types';
import { createSelector } from 'app/utils/create-selector';

/** The position and unit of the viewed person. A unit with an empty name isn't left out. */
const getPositionText = (position?: string | null, unit?: string | null): string | undefined => {
  // 'Chair' and 'Pack 1' give 'Chair, Pack 1', and a missing position gives just 'Pack 1'.
  const parts = [position, unit].filter((part) => part !== undefined && part !== null);
  return parts.length > 0 ? parts.join(', ') : undefined;
};

export const passbookSelector = createSelector(
  [({ user }: RootState) => user, ({ profiles }: RootState) => profiles],
  ({ selectedProfile, unit }, profiles) => {
    // Without a selected profile these defaults apply, and the location becomes ', '.
    const { profile = {}, addresses = [], organizationPositions = [] } = profiles[selectedProfile ?? ''] ?? {};
    const [address] = addresses;
    const inUnit = organizationPositions.find(({ organizationName }) => organizationName === unit);
    return {
      fullName: profile.fullName ?? '',
      memberId: String(profile.memberId ?? ''),
      position: getPositionText(inUnit?.positions?.[0]?.name, unit),
      location: `${address?.city ?? ''}, ${address?.state ?? ''}`,
    };
  },
);

import { createSelector } from 'app/utils/create-selector';
import { getUnitLabel } from '../profiles/unit-label';
import type { RootState } from '../types';

/** Screens about the user himself, not about the scout being viewed. */
const SCREENS_WITHOUT_SCOUT = new Set(
  [
    'CheckAccessPin',
    'ChangeAccessPin',
    'ForgotAccessPin',
    'Issue',
    'Accessibility',
    'Feature',
    'Feedback',
    'Review',
    'Other',
    'Safety',
  ].map((route) => route.toLowerCase()),
);

/** The header line that names the viewed scout and unit: "Ada - Troop 12". */
export const getSelectedScoutName = createSelector(
  [({ user }: RootState) => user, ({ profiles }: RootState) => profiles, ({ nativeNav }: RootState) => nativeNav?.screen],
  (user, profiles, screen) => {
    if (SCREENS_WITHOUT_SCOUT.has((screen ?? '').toLowerCase())) return '';
    if (user.isYouth || (user.isParent && user.selectedProfile === user.id)) return '';

    const { profile, programs = [] } = profiles?.[user.selectedProfile ?? ''] ?? {};
    // Nobody is viewed yet: a lone " - " would tell the reader nothing.
    if (!profile?.firstName) return '';

    const entry = user.unitId
      ? programs.find(({ unitId }) => unitId === user.unitId)
      : programs.find(({ programCode }) => programCode === user.program?.code);
    return `${profile.firstName} - ${getUnitLabel(entry ?? {})}`;
  },
);

import { accessPinRoutes, feedbackRoutes } from 'app/config/routes';
import { createSelector } from 'app/utils/create-selector';
import { getUnitLabel } from '../profiles/unit-label';
import type { RootState } from '../types';
import { findViewedProgram } from './selectors';

/** These screens are about the user, not about the viewed scout. */
const SCREENS_WITHOUT_SCOUT = new Set([...accessPinRoutes, ...feedbackRoutes].map((route) => route.toLowerCase()));

/** The header line that names the viewed scout and unit: "Ada - Troop 12". */
export const getSelectedScoutName = createSelector(
  [({ user }: RootState) => user, ({ profiles }: RootState) => profiles, ({ nativeNav }: RootState) => nativeNav?.screen],
  (user, profiles, screen) => {
    if (SCREENS_WITHOUT_SCOUT.has((screen ?? '').toLowerCase())) return '';
    if (user.isYouth || (user.isParent && user.selectedProfile === user.id)) return '';

    const firstName = profiles?.[user.selectedProfile ?? '']?.profile?.firstName;
    // No scout is viewed yet, and " - " alone would tell the user nothing.
    return firstName ? `${firstName} - ${getUnitLabel(findViewedProgram(user, profiles) ?? {})}` : '';
  },
);

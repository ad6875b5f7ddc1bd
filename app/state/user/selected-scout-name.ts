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

const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** The header line that names the viewed scout and unit: "Ada - Troop 12". */
export const getSelectedScoutName = ({ user, profiles, nativeNav }: RootState): string => {
  if (SCREENS_WITHOUT_SCOUT.has(text(nativeNav?.screen).toLowerCase())) return '';
  if (user.isYouth || (user.isParent && user.selectedProfile === user.id)) return '';

  const viewed = user.selectedProfile ? profiles[user.selectedProfile] : undefined;
  const { firstName } = (viewed?.profile ?? {}) as { firstName?: string };
  // Nobody is viewed yet: a lone " - " would tell the reader nothing.
  if (!viewed || !firstName) return '';

  const programs = viewed.programs ?? [];
  const entry = user.unitId
    ? programs.find(({ unitId }) => text(unitId) === text(user.unitId))
    : programs.find(({ programCode }) => programCode === user.program?.code);
  const unitType = text(entry?.unitType);
  const unitNumber = text(entry?.unitNumber);
  const label = unitType && unitNumber ? `${unitType} ${unitNumber}` : text(entry?.program);
  return `${firstName} - ${label}`;
};

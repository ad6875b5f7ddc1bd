import type { Address } from 'app/state/organizations/types';
import type { UserRole } from 'app/state/user/role-types';

export const addressText = ({ addressLine1, city, state, zip5 }: Address = {}): string =>
  [addressLine1, city, state, zip5].filter(Boolean).join(' ');

const EDITORS: ReadonlySet<string> = new Set(['web recorder', 'unit trio delegate', 'unit trio']);

/** Whether the user may change a unit's website. A suitable role at any organisation is enough. */
export const isAllowedToEdit = (roles: readonly UserRole[] = []): boolean =>
  roles.some(({ roleTypes = [] }) => roleTypes.some(({ roleType }) => EDITORS.has(roleType?.toLowerCase() ?? '')));

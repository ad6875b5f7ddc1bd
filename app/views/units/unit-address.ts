import type { Address } from 'app/state/organizations/types';
import type { UserRole } from 'app/state/user/role-types';

export const addressText = ({ addressLine1, city, state, zip5 }: Address = {}): string =>
  [addressLine1, city, state, zip5].filter(Boolean).join(' ');

/** Leaders type "troop45.org". Anything that is no web page is not opened at all. */
export const toWebAddress = (text: string): string | undefined => {
  const address = text.trim();
  if (/^https?:\/\//i.test(address)) return address;
  return /^[a-z][a-z\d+.-]*:(?!\d)/i.test(address) ? undefined : `https://${address}`;
};

const EDITORS: ReadonlySet<string> = new Set(['web recorder', 'unit trio delegate', 'unit trio']);

/** Who may change a unit's website, by the role types held at any organisation. */
export const isAllowedToEdit = (roles: readonly UserRole[] = []): boolean =>
  roles.some(({ roleTypes = [] }) => roleTypes.some(({ roleType }) => EDITORS.has(roleType?.toLowerCase() ?? '')));

import { initials } from 'kit/utils/text';

/** Whoever searches must not learn more of a child than is needed to recognise it. */
export const hideFirstName = (name: string): string => initials(name);

/** "robin.vale@example.org" shows as "r•••@example.org". */
export const hideEmail = (address: string): string => {
  const at = address.lastIndexOf('@');
  return at > 0 ? `${address.charAt(0)}•••${address.slice(at)}` : '•••';
};

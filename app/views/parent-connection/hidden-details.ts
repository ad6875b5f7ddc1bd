import { initials } from 'kit/utils/text';

/** Users who search must not learn more about a child than they need to recognise them. */
export const hideFirstName = (name: string): string => initials(name);

/** Turns "robin.vale@example.org" into "r•••@example.org". */
export const hideEmail = (address: string): string => {
  const at = address.lastIndexOf('@');
  return at > 0 ? `${address.charAt(0)}•••${address.slice(at)}` : '•••';
};

import { filter, getDefaultSort } from 'app/state/advancements/list-helpers';
import type { Invitee } from 'app/state/events/types';
import { compare } from 'app/utils/compare';
import type { SelectedSort } from 'app/components/inputs/sort-order-list';

export type InviteeGroup = 'scouts' | 'adults';

export const attendanceSortOptions = [{ type: 'alphabetically', orderBy: 'lastName', isDefault: true }];
export const defaultAttendanceSort = getDefaultSort(attendanceSortOptions) as SelectedSort;

const LAST_NAME = ['lastName'];
const keyOf = ({ lastName }: Invitee): string => (lastName ?? '').toLowerCase();

interface Arrangement {
  query: string;
  direction: SelectedSort['direction'];
  group: InviteeGroup;
}

/** The invitees of a group by last name. "Z - A" reverses the whole list, including people with the same last name. */
export const arrangeInvitees = (invitees: readonly Invitee[], { query, direction, group }: Arrangement): Invitee[] => {
  const sorted = [...invitees].sort((one, other) => compare(keyOf(one), keyOf(other)));
  if (direction === 'desc') sorted.reverse();
  return filter(sorted, query, [], LAST_NAME).filter(({ isAdult }) => (isAdult === true) === (group === 'adults'));
};

export const fullNameOf = ({ firstName = '', lastName = '' }: Invitee): string => `${firstName} ${lastName}`.trim();

/** The changed marks, as they are sent to the service. */
export const changedMarks = (stored: readonly Invitee[], marked: readonly Invitee[]) =>
  marked.flatMap(({ userId, attended }, place) => (stored[place]?.attended === attended ? [] : [{ userId, attended }]));

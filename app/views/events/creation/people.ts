/*
 * Builds a list of sample people once, when the module loads. Apart from the picture, which
 * `getRandomItem` picks at that moment, a person's data follows from their place in `NAMES`.
 */
import type { ImageSourcePropType } from 'react-native';
import { temporaryAvatarPictures } from 'app/components/pictures/temporary-avatars';
import { getRandomItem } from 'app/state/advancements/list-helpers';

export interface SamplePerson {
  personId: number;
  name: string;
  about: string;
  posts: number;
  image: ImageSourcePropType;
  rank: string;
  friendState: string;
  program: string;
}

/**
 * The place in this list is the `personId`, starting at 0. A name inserted in the middle shifts
 * the ids and derived values of those after it, so add new ones at the end.
 */
const NAMES = [
  'Ada Finch',
  'Ben Alder',
  'Clara Moss',
  'Dario Reyes',
  'Edie Brook',
  'Farid Nasser',
  'Greta Holm',
  'Hugo Lane',
  'Iris Vance',
  'Jonah Peck',
  'Kira Osei',
  'Liam Thorne',
  'Maya Soto',
  'Nico Bauer',
  'Olive Hart',
  'Pablo Cruz',
  'Quincy Rowe',
  'Rosa Lind',
  'Seth Marlow',
  'Tara Quill',
  'Ugo Ferri',
  'Vera Stone',
  'Wes Garland',
  'Xenia Popov',
  'Yusuf Demir',
  'Zara Flint',
  'Anna Wells',
  'Bruno Costa',
  'Hanna Berg',
  'Joanna Reed',
];
const RANKS = ['Trail', 'Ridge', 'Beacon'];
const FRIEND_STATES = ['friend', 'requested', 'none'];
const PROGRAMS = ['senior', 'junior'];

/**
 * Starts over at the end of the list: place 4 in a list of three gives index 1. An empty list
 * gives ''.
 */
const pick = (list: readonly string[], place: number): string => list[place % list.length] ?? '';

/** Sample people, until real invitations can be sent. */
export const people: readonly SamplePerson[] = NAMES.map((name, personId) => ({
  personId,
  name,
  about: `${name.split(' ')[0]} likes to be outdoors.`,
  posts: personId % 7,
  image: getRandomItem(Object.values(temporaryAvatarPictures)) as ImageSourcePropType,
  rank: pick(RANKS, personId),
  friendState: pick(FRIEND_STATES, personId),
  program: pick(PROGRAMS, personId),
}));

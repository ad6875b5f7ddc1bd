/*
 * Checks which source wins when several know the same person: the stored profile, the lists of
 * invitees and units, or the details passed by the screen.
 */
import type { RootState } from 'app/state/types';
import { getAvatar } from './use-avatar';
import type { Pictured } from './use-avatar';

// Each picture lookup returns its own key, so the expected values can be plain names instead of
// bundled images.
jest.mock('../pictures/avatars', () => ({ avatarPictures: new Proxy({}, { get: (_table, name) => name }) }));

/**
 * User 3 has an entry without a profile, and event 8 and two of the organizations entries have no
 * list, so the defaults for absent data are exercised too.
 */
const state = {
  profiles: {
    1: {
      profile: { gender: 'F' },
      isAdult: false,
      programs: [{ programCode: 'sprigTrevana', rank: 'Heron' }, { programCode: 'scoutsTRV' }],
    },
    2: { profile: { gender: 'F' }, isAdult: true, programs: [{ programCode: 'scoutsTRV' }] },
    3: { loading: true },
  },
  events: { attendance: { 7: { data: [{ userId: 4, gender: 'F', isAdult: true }] }, 8: { error: 'unread' } } },
  organizations: {
    council: {},
    unitLeaders: { byOrganization: {} },
    'ORG-1': { youthRoster: [{ userId: 5, gender: 'F', highestRankApproved: { rank: 'Finch' } }] },
  },
} as unknown as RootState;

// User 1 is passed as number and as string because both must find the same profile, whose F also
// outranks the given M.
test.each<[string, Pictured, string]>([
  ['a scout with only a user id', { userId: 1 }, 'heronScoutsF'],
  ['a scout on a screen about another programme', { userId: '1', gender: 'M', programCode: 'scoutsTRV' }, 'heronScoutsF'],
  ['a leader', { userId: 2, isAdult: true }, 'parentLeaderF'],
  ['a scout whose profile is still loading', { userId: 3, gender: 'M', isAdult: false, programCode: 'scoutsTRV' }, 'scoutsTrvM'],
  ['a leader who is only known from an event', { userId: 4, isAdult: true }, 'parentLeaderF'],
  ['a leader of unknown gender', { userId: 9, isAdult: true }, 'defaultAvatarParentLeader'],
  ['a scout who is only known from the roster', { userId: 5, gender: 'F', programCode: 'sprigTrevana' }, 'finchScoutsF'],
  ['a child without a programme', { userId: 9, gender: 'F', isAdult: false }, 'defaultAvatarScoutFemale'],
])('chooses the avatar of %s', (_, person, picture) => expect(getAvatar(state, person)).toBe(picture));

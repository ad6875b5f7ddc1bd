/*
 * Provides the sample people, the parent links between them and the provider tokens that point at
 * them. Two factories turn short descriptions into full member records, and one private list of
 * people feeds both the record map and the short sign-in list. Links and tokens refer to people by
 * numeric user id, and memberships refer to organisations by guid, so an id changed in one place
 * must be changed in the others. Dates are given as offsets or ages and turned into strings by the
 * date helpers.
 */
import { bornYearsAgo, day } from './dates';

/** A position held in a unit or a council. */
export interface Membership {
  /**
   * Must equal the guid of a seeded organisation, such as 'ORG-45', because nothing here checks
   * that the organisation exists.
   */
  organizationGuid: string;
  positionId: number;
  position: string;
  since: string;
  /**
   * The den fields are set together, and just for the youth of the pack. The denId matches a
   * subUnitId of that organisation: 31 is the Heron den.
   */
  den?: string;
  denNumber?: string;
  denId?: number;
  patrol?: string;
  /**
   * Matches a subUnitId of the troop, so Foxes is 7 and Otters is 8.
   */
  patrolId?: number;
}

export interface Member {
  userId: number;
  memberId: number;
  personGuid: string;
  login: string;
  password: string;
  about: string;
  firstName: string;
  lastName: string;
  nickName: string;
  gender: 'F' | 'M';
  dateOfBirth: string;
  /**
   * Set by the adult factory and not worked out from dateOfBirth. Someone created through member
   * directly stays a youth whatever the birth date says, so keep the two in step.
   */
  isAdult: boolean;
  hasMasqueradeRole: boolean;
  /** Signing in reports that the account is locked. */
  isLocked: boolean;
  /** The sign-in response has no user id, as sometimes happens. The application must reject it. */
  lacksUserId: boolean;
  isDeleted: boolean;
  isChurchUnit: boolean;
  /**
   * One organisation can occur more than once, as a person may hold several positions there: Rowan
   * has positions 300 and 5 in ORG-45. The list is empty for people without a position.
   */
  memberships: Membership[];
  /** Position ids for the age checks, if they differ from the memberships. */
  positionIds: number[] | null;
  address1: string;
  address2: string;
  city: string;
  state: string;
  zip: string;
  email: string;
  homePhone: string;
  mobilePhone: string;
  workPhone: string;
  /** Path of the uploaded picture in the file store. */
  picture: string;
  /**
   * Null for everyone except Nell, whose record holds 509.
   */
  zenithProjectNumber: number | null;
}

/**
 * Names the fields that have no sensible default and must be given. Any other member field may be
 * added to replace what the factory would fill in.
 */
type Given = Pick<Member, 'userId' | 'firstName' | 'lastName' | 'gender' | 'dateOfBirth' | 'about'> & Partial<Member>;

/**
 * Derives the ids, login, password and contact data from the user id and the names, then spreads
 * the given fields last so that they win. User id 202 gets memberId 1200202 and personGuid
 * 'GUID-202', and its mobile number ends in 10202. The slice keeps that ending at five digits even
 * for large ids. The login is just the first name in lower case, so two people with the same first
 * name would collide unless one is given a login of their own.
 */
const member = (given: Given): Member => ({
  memberId: 1200000 + given.userId,
  personGuid: `GUID-${given.userId}`,
  login: given.firstName.toLowerCase(),
  password: `${given.firstName.toLowerCase()}-trail`,
  nickName: '',
  isAdult: false,
  hasMasqueradeRole: false,
  isLocked: false,
  lacksUserId: false,
  isDeleted: false,
  isChurchUnit: false,
  memberships: [],
  positionIds: null,
  address1: '14 Orchard Road',
  address2: '',
  city: 'Fernhill',
  state: 'CA',
  zip: '90001',
  email: `${given.firstName.toLowerCase()}.${given.lastName.toLowerCase()}@example.org`,
  homePhone: '5550100000',
  mobilePhone: `55501${String(10000 + given.userId).slice(-5)}`,
  workPhone: '',
  picture: '',
  zenithProjectNumber: null,
  ...given,
});

/**
 * Takes an age in place of a birth date, so the person stays the same age whenever the seed is
 * built. Adults made here share the birthday 03-14.
 */
const adult = (given: Omit<Given, 'dateOfBirth'> & { years: number }): Member => {
  // Member has no years field, so it is taken out before the spread; otherwise it would end up in
  // the finished record.
  const { years, ...fields } = given;
  return member({ isAdult: true, dateOfBirth: bornYearsAgo(years, '03-14'), ...fields });
};

/**
 * Builds a youth membership of ORG-45 only, so a place in another troop has to be written out, as
 * for Quinn in ORG-7. To give a patrol leader's position, spread the result and replace positionId
 * and position; the patrol fields then carry over.
 */
const inTroop = (patrol: 'Foxes' | 'Otters', since: number): Membership => ({
  organizationGuid: 'ORG-45',
  positionId: 300,
  position: 'Youth Member',
  patrol,
  patrolId: patrol === 'Foxes' ? 7 : 8,
  since: day(since),
});

/**
 * A function and not a constant, so each caller gets its own records and freshly calculated dates.
 * Adults have ids from 100 and youths from 201. Connections, notifications and payments use these
 * ids as well, so renumbering a person here would detach their other data. Morgan shows why
 * positionIds exists: the age checks get 730 and 12, while the membership holds position 27.
 */
const people = (): Member[] => [
  adult({
    userId: 100,
    firstName: 'Robin',
    lastName: 'Vale',
    gender: 'F',
    years: 41,
    about: 'leads a pack and a troop, parent of Juniper and Rowan',
    memberships: [
      { organizationGuid: 'ORG-12', positionId: 314, position: 'Sprigmaster', since: day(-900) },
      { organizationGuid: 'ORG-45', positionId: 479, position: 'Scoutmaster', since: day(-700) },
    ],
  }),
  adult({
    userId: 101,
    firstName: 'Jamie',
    lastName: 'Vale',
    gender: 'M',
    years: 43,
    about: 'second parent of Juniper and Rowan',
    positionIds: [730],
  }),
  adult({
    userId: 102,
    firstName: 'Morgan',
    lastName: 'Reed',
    gender: 'M',
    years: 47,
    positionIds: [730, 12],
    about: 'parent of Avery and Quinn (senior), Ivy (no programme) and Finley (Mossel)',
    memberships: [{ organizationGuid: 'ORG-45', positionId: 27, position: 'Committee Member', since: day(-500) }],
  }),
  adult({
    userId: 103,
    firstName: 'Sam',
    lastName: 'Okafor',
    gender: 'M',
    years: 38,
    hasMasqueradeRole: true,
    about: 'council administrator who may act as another member',
    memberships: [{ organizationGuid: 'ORG-C1', positionId: 900, position: 'Council Admin', since: day(-1500) }],
  }),
  adult({
    userId: 104,
    firstName: 'Kai',
    lastName: 'Lindqvist',
    gender: 'F',
    years: 55,
    about: 'merit badge counsellor without a unit',
    memberships: [{ organizationGuid: 'ORG-C1', positionId: 648, position: 'Merit Badge Counselor', since: day(-800) }],
  }),
  adult({ userId: 105, firstName: 'Noor', lastName: 'Haddad', gender: 'F', years: 36, about: 'adult without any role' }),
  adult({
    userId: 106,
    firstName: 'Dana',
    lastName: 'Brook',
    gender: 'F',
    years: 44,
    about: 'advisor of the crew, helps in Troop 7, parent of Skye',
    memberships: [
      { organizationGuid: 'ORG-8', positionId: 474, position: 'Ascenda Crew Advisor', since: day(-600) },
      // Troop 7 has no forum yet, and this leader may create it.
      { organizationGuid: 'ORG-7', positionId: 27, position: 'Committee Member', since: day(-350) },
      { organizationGuid: 'ORG-7', positionId: 154, position: 'Troop Admin', since: day(-350) },
    ],
  }),
  adult({
    userId: 107,
    firstName: 'Eli',
    lastName: 'Marsh',
    gender: 'M',
    years: 50,
    about: 'skipper of the ship, parent of Finley',
    memberships: [{ organizationGuid: 'ORG-3', positionId: 473, position: 'Skipper', since: day(-1000) }],
  }),
  adult({
    userId: 110,
    firstName: 'Uma',
    lastName: 'Castell',
    gender: 'F',
    years: 49,
    about: 'leads the three career units',
    memberships: ['ORG-21', 'ORG-22', 'ORG-23'].map((organizationGuid) => ({
      organizationGuid,
      positionId: 472,
      position: 'Committee Chairman',
      since: day(-700),
    })),
  }),
  adult({
    userId: 108,
    firstName: 'Lee',
    lastName: 'Winter',
    gender: 'M',
    years: 33,
    lacksUserId: true,
    about: 'cannot sign in: the answer lacks the user id',
  }),
  adult({
    userId: 109,
    firstName: 'Pat',
    lastName: 'Stone',
    gender: 'F',
    years: 60,
    isLocked: true,
    about: 'cannot sign in: the account is locked',
  }),
  member({
    userId: 201,
    firstName: 'Juniper',
    lastName: 'Vale',
    gender: 'F',
    dateOfBirth: bornYearsAgo(9, '05-20'),
    about: 'junior programme, Heron den',
    memberships: [
      { organizationGuid: 'ORG-12', positionId: 301, position: 'Heron', den: 'Heron', denNumber: '1', denId: 31, since: day(-800) },
    ],
  }),
  member({
    userId: 202,
    firstName: 'Rowan',
    lastName: 'Vale',
    gender: 'M',
    dateOfBirth: bornYearsAgo(14, '02-03'),
    about: 'senior programme, patrol leader',
    memberships: [inTroop('Foxes', -1100), { ...inTroop('Foxes', -200), positionId: 5, position: 'Patrol Leader' }],
  }),
  member({
    userId: 203,
    firstName: 'Avery',
    lastName: 'Reed',
    gender: 'F',
    dateOfBirth: bornYearsAgo(17, '09-12'),
    about: 'senior programme, top rank within reach',
    memberships: [inTroop('Otters', -2200), { ...inTroop('Otters', -300), positionId: 3, position: 'Senior Patrol Leader' }],
  }),
  member({
    userId: 204,
    firstName: 'Quinn',
    lastName: 'Reed',
    gender: 'F',
    dateOfBirth: bornYearsAgo(12, '11-30'),
    about: 'senior programme, in two troops',
    memberships: [inTroop('Otters', -400), { organizationGuid: 'ORG-7', positionId: 300, position: 'Youth Member', since: day(-90) }],
  }),
  member({
    userId: 205,
    firstName: 'Skye',
    lastName: 'Brook',
    gender: 'F',
    dateOfBirth: bornYearsAgo(16, '07-08'),
    about: 'young-adult programme',
    memberships: [{ organizationGuid: 'ORG-8', positionId: 300, position: 'Youth Member', since: day(-500) }],
  }),
  member({
    userId: 206,
    firstName: 'Finley',
    lastName: 'Marsh',
    gender: 'M',
    dateOfBirth: bornYearsAgo(15, '04-25'),
    about: 'Mossel Trevana',
    memberships: [{ organizationGuid: 'ORG-3', positionId: 300, position: 'Youth Member', since: day(-450) }],
  }),
  member({
    userId: 207,
    firstName: 'Toby',
    lastName: 'Lark',
    gender: 'M',
    dateOfBirth: bornYearsAgo(17, '01-17'),
    about: 'career programme, post',
    memberships: [{ organizationGuid: 'ORG-21', positionId: 300, position: 'Youth Member', since: day(-300) }],
  }),
  member({
    userId: 208,
    firstName: 'Ines',
    lastName: 'Lark',
    gender: 'F',
    dateOfBirth: bornYearsAgo(13, '06-06'),
    about: 'career programme, club',
    memberships: [{ organizationGuid: 'ORG-22', positionId: 300, position: 'Youth Member', since: day(-200) }],
  }),
  member({
    userId: 209,
    firstName: 'Mika',
    lastName: 'Frost',
    gender: 'M',
    dateOfBirth: bornYearsAgo(15, '10-02'),
    about: 'career programme, lab',
    memberships: [{ organizationGuid: 'ORG-23', positionId: 300, position: 'Youth Member', since: day(-100) }],
  }),
  member({
    userId: 210,
    firstName: 'Ivy',
    lastName: 'Reed',
    gender: 'F',
    dateOfBirth: bornYearsAgo(8, '08-19'),
    about: 'youth without a programme',
  }),
  member({
    userId: 211,
    firstName: 'Milo',
    lastName: 'Santos',
    gender: 'M',
    dateOfBirth: bornYearsAgo(8, '12-01'),
    about: 'junior programme, Finch den',
    memberships: [
      { organizationGuid: 'ORG-12', positionId: 301, position: 'Finch', den: 'Finch', denNumber: '2', denId: 32, since: day(-300) },
    ],
  }),
  member({
    userId: 212,
    firstName: 'Zoe',
    lastName: 'Tanaka',
    gender: 'F',
    dateOfBirth: bornYearsAgo(13, '03-28'),
    about: 'senior programme, starting out',
    memberships: [inTroop('Foxes', -120)],
  }),
  member({
    userId: 213,
    firstName: 'Nell',
    lastName: 'Ferrer',
    gender: 'F',
    dateOfBirth: bornYearsAgo(17, '05-11'),
    about: 'senior programme, holds the top rank and badges for a second palm',
    zenithProjectNumber: 509,
    memberships: [{ organizationGuid: 'ORG-7', positionId: 300, position: 'Youth Member', since: day(-2400) }],
  }),
];

/**
 * Keys the records by user id, which becomes a string key. A repeated id would silently replace
 * the earlier person. Integer-like keys are iterated in ascending order, so 110 comes after 109
 * here although the list has it before 108.
 */
export const memberSeed = (): Record<string, Member> => Object.fromEntries(people().map((person) => [person.userId, person]));

export interface SeedPerson {
  name: string;
  login: string;
  password: string;
  about: string;
}

/**
 * Calculated once when the module loads, from its own call of people, so later changes to records
 * from memberSeed do not show up here. It keeps the order of the list and includes the people who
 * cannot sign in.
 */
export const seedPeople: readonly SeedPerson[] = people().map(({ firstName, lastName, login, password, about }) => ({
  name: `${firstName} ${lastName}`,
  login,
  password,
  about,
}));

/**
 * Both ids are user ids of seeded members, the adult first.
 */
export interface Connection {
  adultUserId: number;
  userId: number;
  relationship: string;
  /** A parent sees the scout only after the request has been approved. */
  isApproved: boolean;
}

/**
 * Each pair is the adult's id followed by the child's, and as const lets the map read it as a
 * pair. A child can have several parents: 206 is linked to both 102 and 107. The pair 101 and 202
 * is listed twice and yields two equal connections, so readers cannot count on unique pairs.
 */
export const connectionSeed = (): Connection[] =>
  (
    [
      [100, 201],
      [100, 202],
      [101, 201],
      [101, 202],
      [101, 202],
      [102, 203],
      [102, 204],
      [102, 210],
      [102, 206],
      [106, 205],
      [107, 206],
    ] as const
  ).map(([adultUserId, userId]) => ({ adultUserId, userId, relationship: 'Parent', isApproved: true }));

/** Tokens of external identity providers, each with its linked member. */
export const providerTokenSeed = (): Record<string, number | null> => ({
  'google:adult': 106,
  'google:unlinked': null,
  'apple:adult': 107,
  'apple:unlinked': null,
});

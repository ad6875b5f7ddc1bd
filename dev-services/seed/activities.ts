import { day, instant } from './dates';

export interface ActivityValue {
  id: number;
  activityValueTypeId: number;
  activityValue: number;
  note: string;
}

export interface Participant {
  userId: number;
  isApproved: boolean;
  isDeclined: boolean;
  activityValues: ActivityValue[];
}

export interface Activity {
  id: number;
  name: string;
  /** 1 service, 2 camping, 3 hiking, 4 long cruise, 5 service project for the top rank. */
  activityTypeId: number;
  categoryId: number | null;
  isPersonalActivity: boolean;
  isEveryChildOrg: boolean;
  description: string;
  startDateTime: string;
  endDateTime: string;
  campId: number | null;
  location: string | null;
  addressLine1: string | null;
  addressLine2: string | null;
  city: string | null;
  state: string | null;
  zip5: string | null;
  zip4: string | null;
  benefitGroup: string | null;
  hostOrganizationGuid: string;
  registeredYouths: Participant[];
}

type Values = readonly (readonly [type: number, value: number])[];
interface Given {
  id: number;
  name: string;
  type: number;
  category: number;
  from: number;
  until: number;
  userIds: readonly number[];
  values: Values;
  isUnit?: boolean;
  verdict?: 'approved' | 'declined';
  organization?: string;
}

const activity = ({
  id,
  name,
  type,
  category,
  from,
  until,
  userIds,
  values,
  isUnit = false,
  verdict,
  organization = 'ORG-45',
}: Given): Activity => ({
  id,
  name,
  activityTypeId: type,
  categoryId: category,
  isPersonalActivity: !isUnit,
  isEveryChildOrg: false,
  description: '',
  startDateTime: instant(-from),
  endDateTime: instant(-until, '20:00:00'),
  campId: null,
  location: 'North shore',
  addressLine1: '1 Lake Road',
  addressLine2: null,
  city: 'Lakeside',
  state: 'CA-CALIFORNIA',
  zip5: '90002',
  zip4: null,
  benefitGroup: null,
  hostOrganizationGuid: organization,
  registeredYouths: userIds.map((userId, place) => ({
    userId,
    isApproved: verdict === 'approved',
    isDeclined: verdict === 'declined',
    activityValues: values.map(([activityValueTypeId, activityValue], index) => ({
      id: id * 100 + place * 10 + index,
      activityValueTypeId,
      activityValue,
      note: verdict === 'declined' && index === 0 ? 'Please add the name of the leader who was there.' : '',
    })),
  })),
});

export const activitySeed = (): Activity[] => [
  activity({
    id: 501,
    name: 'Lake weekend',
    type: 2,
    category: 8,
    from: 40,
    until: 38,
    userIds: [202],
    values: [
      [2, 2],
      [3, 2],
      [4, 0],
    ],
    verdict: 'approved',
  }),
  activity({
    id: 502,
    name: 'Ridge trail',
    type: 3,
    category: 9,
    from: 20,
    until: 20,
    userIds: [202],
    values: [
      [5, 8],
      [6, 300],
      [7, 900],
    ],
    verdict: 'declined',
  }),
  activity({ id: 503, name: 'Library book sale', type: 1, category: 1, from: 9, until: 9, userIds: [202], values: [[1, 3]] }),
  activity({
    id: 504,
    name: 'Summer camp',
    type: 2,
    category: 8,
    from: 170,
    until: 164,
    userIds: [202, 203, 204],
    values: [
      [2, 7],
      [3, 6],
      [4, 0],
    ],
    isUnit: true,
    verdict: 'approved',
  }),
  activity({
    id: 505,
    name: 'River walk',
    type: 3,
    category: 9,
    from: 70,
    until: 70,
    userIds: [202, 203, 212],
    values: [
      [5, 6],
      [6, 100],
      [7, 240],
    ],
    isUnit: true,
    verdict: 'approved',
  }),
  activity({
    id: 506,
    name: 'Park clean-up',
    type: 1,
    category: 1,
    from: 30,
    until: 30,
    userIds: [201, 211],
    values: [[1, 2]],
    isUnit: true,
    verdict: 'approved',
    organization: 'ORG-12',
  }),
  activity({
    id: 507,
    name: 'Coast passage',
    type: 4,
    category: 12,
    from: 100,
    until: 95,
    userIds: [206],
    values: [[9, 6]],
    verdict: 'approved',
    organization: 'ORG-3',
  }),
  activity({
    id: 508,
    name: 'Backyard camp',
    type: 2,
    category: 8,
    from: 15,
    until: 14,
    userIds: [201],
    values: [
      [2, 1],
      [3, 1],
      [4, 0],
    ],
    organization: 'ORG-12',
  }),
  activity({
    id: 509,
    name: 'Benches for the lake shore',
    type: 5,
    category: 24,
    from: 200,
    until: 140,
    userIds: [213],
    values: [[10, 96]],
    verdict: 'approved',
    organization: 'ORG-7',
  }),
];

export const campSeed = () =>
  [
    { id: 77, campName: 'Aldermoor', addressLine1: '9 Wood Lane', city: 'Lakeside', zip5: '7501', latitude: 34.1, longitude: -118.3 },
    { id: 78, campName: 'ALDERMOOR', addressLine1: '40 Hill Road', city: 'Stillwater', zip5: '90003', latitude: 34.4, longitude: -118.9 },
    { id: 79, campName: 'Birch Hollow', addressLine1: '3 Creek Road', city: 'Fernhill', zip5: '90001', latitude: 34, longitude: -118.2 },
    { id: 80, campName: 'Cedar Point', addressLine1: '1 Point Way', city: 'Stillwater', zip5: '90003', latitude: 34.5, longitude: -119 },
  ].map((camp, index) => ({ orgType: 'Camp', state: 'CA', zip4: '12', distance: 4.2 + index * 6, email: '', phone: '', ...camp }));

export type Camp = ReturnType<typeof campSeed>[number];

export const LOG_TYPES = ['hikingLogs', 'serviceLogs', 'campingLogs', 'longCruiseLogs'] as const;
export type LogType = (typeof LOG_TYPES)[number];

export interface LogEntry {
  id: number;
  location: string;
  completedDate: string;
  comments: string;
  /** Days, nights, miles or hours by name, as strings. */
  amounts: Record<string, string>;
}

export type ScoutLogs = Partial<Record<LogType, LogEntry[]>>;

const log = (id: number, location: string, daysAgo: number, amounts: Record<string, string>, comments = ''): LogEntry => ({
  id,
  location,
  completedDate: day(-daysAgo),
  comments,
  amounts,
});

export const scoutLogSeed = (): Record<string, ScoutLogs> => ({
  201: { hikingLogs: [log(11, 'Orchard loop', 25, { miles: '2' })], serviceLogs: [log(12, 'Town park', 30, { hours: '2' })] },
  202: {
    campingLogs: [
      log(7, 'North shore', 38, { days: '2', nights: '2', frostPoints: '0' }, 'Windy'),
      log(8, 'Summer camp', 164, { days: '7', nights: '6', frostPoints: '0' }),
    ],
    hikingLogs: [log(9, 'Ridge trail', 20, { miles: '8' }), log(13, 'River walk', 70, { miles: '6' })],
    serviceLogs: [log(10, 'Library', 9, { hours: '3' })],
  },
  206: { longCruiseLogs: [log(14, 'Coast passage', 95, { days: '6' })] },
});

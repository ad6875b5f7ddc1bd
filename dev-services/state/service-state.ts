import { version as packageVersion } from '../../package.json';

import { isFields, type Fields } from '../http/fields';
import { activitySeed, campSeed, scoutLogSeed, type Activity, type Camp, type ScoutLogs } from '../seed/activities';
import { advancementSeed, type MemberAdvancements } from '../seed/advancements';
import { applicationSeed } from '../seed/applications';
import { commentSeed, type Comment } from '../seed/comments';
import { eventSeed, leadershipSeed, meetingPlanSeed, type Event, type LeadershipTerm } from '../seed/events';
import { fundraiserSeed, type Fundraiser } from '../seed/fundraisers';
import { connectionSeed, memberSeed, providerTokenSeed, type Connection, type Member } from '../seed/members';
import { notificationSeed, type Notification, type Subscription } from '../seed/notifications';
import { organizationSeed, type Organization } from '../seed/organizations';
import { paymentSeed, type PaymentLog } from '../seed/payments';
import { trainingSeed, type Trainings } from '../seed/trainings';
import type { Push } from './push';

export interface StoredFile {
  type: string;
  /** Base64, so that the whole state can be read as JSON. */
  content: string;
}

/** A signed URL for one upload. */
export interface UploadPermit {
  path: string;
  signature: string;
  type: string;
  tagging: string;
  expiresAt: number;
}

/** All data of the services, as plain JSON: tests can read it, and merge their own records into it. */
export interface ServiceState {
  sessionsPerMember: number;
  /** Start times of the valid sessions by user id, the oldest first. */
  sessions: Record<string, number[]>;
  signInCounts: Record<string, number>;
  nextId: number;
  members: Record<string, Member>;
  providerTokens: Record<string, number | null>;
  connections: Connection[];
  organizations: Record<string, Organization>;
  trainings: Record<string, Trainings>;
  passes: Record<string, Record<string, string>>;
  comments: Comment[];
  advancements: Record<string, MemberAdvancements>;
  applications: Record<string, Fields>;
  activities: Activity[];
  camps: Camp[];
  scoutLogs: Record<string, ScoutLogs>;
  payments: PaymentLog[];
  events: Event[];
  meetingPlans: Record<string, unknown>;
  leadership: LeadershipTerm[];
  subscriptions: Subscription[];
  notifications: Notification[];
  /** Messages for devices that aren't connected yet. */
  pushes: Push[];
  /** Ids of the notifications that each member has read. */
  readNotifications: Record<string, string[]>;
  fundraisers: Fundraiser[];
  /** Tokens of authorised card readers. */
  paymentsTokens: string[];
  sales: { id: string; sale: Fields }[];
  /** The versions listed by the app store. Only the first one counts. */
  storeVersions: { version: string; releaseNotes: string }[];
  uploads: UploadPermit[];
  files: Record<string, StoredFile>;
}

/** Merges records key by key. Lists and single values from the overlay replace those in the seed data. */
const overlaid = (seed: unknown, overlay: unknown): unknown => {
  if (overlay === undefined) return seed;
  if (!isFields(seed) || !isFields(overlay)) return overlay;
  const keys = new Set([...Object.keys(seed), ...Object.keys(overlay)]);
  return Object.fromEntries([...keys].map((key) => [key, overlaid(seed[key], overlay[key])]));
};

export const createState = ({ sessionsPerMember, overlay }: { sessionsPerMember: number; overlay?: unknown }): ServiceState => {
  const seed: ServiceState = {
    sessionsPerMember,
    sessions: {},
    signInCounts: {},
    nextId: 50_000,
    members: memberSeed(),
    providerTokens: providerTokenSeed(),
    connections: connectionSeed(),
    organizations: organizationSeed(),
    trainings: trainingSeed(),
    passes: {},
    comments: commentSeed(),
    advancements: advancementSeed(),
    applications: applicationSeed(),
    activities: activitySeed(),
    camps: campSeed(),
    scoutLogs: scoutLogSeed(),
    payments: paymentSeed(),
    events: eventSeed(),
    meetingPlans: meetingPlanSeed(),
    leadership: leadershipSeed(),
    subscriptions: [],
    notifications: notificationSeed(),
    pushes: [],
    readNotifications: {},
    fundraisers: fundraiserSeed(),
    paymentsTokens: ['pay-token-1'],
    sales: [],
    storeVersions: [{ version: packageVersion, releaseNotes: '* Faster start\n* Fixes' }],
    uploads: [],
    files: {},
  };
  return overlaid(seed, overlay) as ServiceState;
};

export const newId = (state: ServiceState): number => {
  state.nextId += 1;
  return state.nextId;
};

import type { ActionError } from 'app/services/http-errors';
import type { ProfileProgram } from '../profiles/types';

export type EventId = number | string;

/** The code that a member sends. Members who haven't answered have none. */
export type AnswerCode = 'accepted' | 'rejected' | 'maybe';
/** Null also stands for "maybe". */
export type Answer = boolean | null;

export interface InvitedUser {
  userId: number;
  fullName: string;
  profileImage: string;
  isAdult: boolean;
  rsvpCode: string;
  isAdvancementUpdated: boolean;
}

export interface LinkedAdvancement {
  advancementId?: number | string;
  advancementType?: string;
}

/** Dates are wall-clock times without a zone, "2024-06-14T19:30:00", or empty. */
export interface CalendarEvent {
  id: EventId;
  name: string;
  eventType: string;
  startDate: string;
  endDate: string;
  location: string;
  mapUrl: string;
  description: string;
  /** The name of the member who created the event. */
  firstName: string;
  lastName: string;
  /** Whether the invitees are asked for an answer. */
  rsvp: boolean;
  units: EventId[];
  dens: EventId[];
  showDLEventsDens: number[];
  den: string;
  denNumber: string;
  isAdvancementMeeting: boolean;
  wordPressMeetingId: string;
  linkedAdvancements: LinkedAdvancement[];
}

/** An event with the answer and attendance of one invited member. */
export interface EventRow extends CalendarEvent {
  /** Absent for an event made on this device. */
  invitedUser?: InvitedUser;
  userRsvp: Answer;
  rsvpCode: string;
  isAttended: boolean;
  isAdvancementUpdated: boolean;
}

/** An event made on this device, as entered in its form. */
export interface LocalEvent {
  id: string;
  createdBy: string;
  attendance: { id: number; name: string }[];
  name?: string;
  details?: string;
  location?: string;
  startDate?: Date | string | number | null;
  endDate?: Date | string | number | null;
  type?: string | number | null;
}

/** An event row with its unit and den from the profiles. */
export interface ListedEvent extends EventRow {
  unit?: ProfileProgram & { organizationGuid?: string };
  userEventDen: { denId: string | number; denNumber?: string } | null;
  program?: string;
}

export interface Invitee {
  userId: number;
  firstName?: string;
  lastName?: string;
  profileImage?: string | null;
  gender?: string;
  isAdult?: boolean;
  /** Null until somebody has taken attendance. */
  attended?: boolean | null;
  rsvp?: Answer | '';
  rsvpCode?: string;
  canTakeAttendance?: boolean;
}

interface Progress {
  loading?: boolean;
  error?: string | null;
}

export interface AttendanceRecord extends Progress {
  data?: Invitee[];
  loaded?: boolean;
}

export interface AnswerRecord extends Progress {
  eventId?: EventId;
}

export interface EventStatistics {
  percentageOfEventsAttended?: number;
  percentageOfEventsMissedDeclined?: number;
}

export interface StatisticsRecord extends Progress {
  data?: EventStatistics;
  userId?: string | null;
}

/** One block of a text from the block editor. Markup between blocks has no name. */
export interface ContentBlock {
  blockName: string | null;
  attrs: Record<string, unknown>;
  innerBlocks: ContentBlock[];
  innerHTML: string;
  innerContent: (string | null)[];
  skipCleanHtml?: boolean;
}

export interface ContentItem {
  id?: EventId;
  name: string;
  content: ContentBlock[];
}

export interface MeetingContent {
  name?: string;
  adventure?: { name?: string; description?: string }[];
  denMeetingNumber?: number | string;
  requirements?: ContentItem;
  makeUpContent?: ContentItem;
}

export interface MeetingRecord extends MeetingContent, Progress {
  loaded?: boolean;
}

export interface CompletionRecord {
  loading?: boolean;
  success?: boolean;
  /** The whole error. False once the user has dismissed it. */
  error?: ActionError | false | null;
}

/** Signing out leaves an empty object, so all fields are optional. */
export interface EventsState extends Progress {
  data?: (EventRow | LocalEvent)[];
  /** The member whose events are in `data`. Null while they are being fetched. */
  userId?: string | null;
  attendance?: Record<EventId, AttendanceRecord>;
  rsvp?: AnswerRecord;
  statistics?: StatisticsRecord;
  meeting?: Record<EventId, MeetingRecord>;
  advancement?: Record<EventId, CompletionRecord>;
}

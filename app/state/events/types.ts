import type { ActionError } from 'app/services/http-errors';
import type { ProfileProgram } from '../profiles/types';

export type EventId = number | string;

/** What a member sends; one who hasn't answered has none. */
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
  /** Of the member who made it. */
  firstName: string;
  lastName: string;
  /** Its invitees are asked for an answer. */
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

/** One event as one invited member has it. */
export interface EventRow extends CalendarEvent {
  /** An event made on this device has none. */
  invitedUser?: InvitedUser;
  userRsvp: Answer;
  rsvpCode: string;
  isAttended: boolean;
  isAdvancementUpdated: boolean;
}

/** An event composed on this device, as its form left it. */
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

/** An event row with what the profiles know of its unit and den. */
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

/** One piece of a text written in the block editor; free markup between blocks has no name. */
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
  /** The whole failure record; false once the user has put it aside. */
  error?: ActionError | false | null;
}

/** Signing out leaves an empty record, so nothing here is sure to be there. */
export interface EventsState extends Progress {
  data?: (EventRow | LocalEvent)[];
  /** Whose events `data` holds; null while they are fetched. */
  userId?: string | null;
  attendance?: Record<EventId, AttendanceRecord>;
  rsvp?: AnswerRecord;
  statistics?: StatisticsRecord;
  meeting?: Record<EventId, MeetingRecord>;
  advancement?: Record<EventId, CompletionRecord>;
}

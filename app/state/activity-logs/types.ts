import type { ActionError } from 'app/services/http-errors';

export type ActivityType = 'serviceLogs' | 'campingLogs' | 'hikingLogs' | 'longCruiseLogs';
/** The service project of the top rank is also an activity, but kept apart from the scout's other service. */
export type SavedActivityType = ActivityType | 'zenithServiceProject';
export type ActivityUnit = 'hours' | 'days' | 'nights' | 'frostPoints' | 'miles' | 'lowestPoints' | 'highestPoints' | 'daysForLongCruise';
export type ApprovalStatus = 'approved' | 'denied' | 'waiting';

export type Id = string | number;
/** A point in time: text from the service, or a date from a date field. */
export type Moment = string | Date;

export interface ActivityValue {
  /** Absent or null until the service has confirmed the value. */
  id?: number | null;
  activityValueTypeId: number;
  activityValueType?: string;
  activityValue: number;
  note?: string | null;
  key?: string;
}

export interface RegisteredYouth {
  userId: Id;
  isApproved?: boolean;
  isDeclined?: boolean;
  activityValues?: ActivityValue[];
  isNew?: boolean;
}

interface SharedFields {
  activityTypeId: number;
  categoryId?: number | null;
  /** False for an activity of the unit, which several youths join. */
  isPersonalActivity: boolean;
  startDateTime: Moment;
  /** Some records have none. */
  endDateTime: Moment | null;
  description?: string | null;
  addressLine1?: string | null;
  addressLine2?: string | null;
  city?: string | null;
  state?: string | null;
  benefitGroup?: string | null;
}

/** An activity as the service sends it. */
export interface ServiceActivity extends SharedFields {
  id: number;
  name: string;
  campId?: number | null;
  location?: string | null;
  zip5?: string | null;
  zip4?: string | null;
  registeredYouths?: RegisteredYouth[] | null;
}

/** An option from a list, or typed text. Typed text has the value `NEW_OPTION`. */
export interface Choice {
  value?: Id;
  label?: string | null;
}

export interface YouthStatus {
  status: ApprovalStatus;
  note?: string;
}

/** An activity as screens hold and edit it. */
export interface Activity extends SharedFields {
  id?: number;
  name?: string;
  type?: ActivityType;
  zip?: { code?: string | null; ext?: string | null };
  location: Choice;
  activityIdentifier: Choice;
  registeredYouths: Record<Id, RegisteredYouth>;
  statusForYouths: Record<Id, YouthStatus>;
  /** True until the activity is saved for the first time. */
  isNew?: boolean;
  /** The answer to the question whether this service helped another scout's top-rank project. */
  isPartOfZenith?: 'yes' | 'no';
}

/** The fields of a unit's activity that a scout sees before joining it. */
export type UnitActivity = Pick<
  Activity,
  | 'id'
  | 'name'
  | 'categoryId'
  | 'isPersonalActivity'
  | 'startDateTime'
  | 'endDateTime'
  | 'activityTypeId'
  | 'statusForYouths'
  | 'location'
  | 'addressLine1'
  | 'city'
  | 'state'
  | 'zip'
>;

/** One value of one youth, as it is sent to the service. */
export interface SentValue {
  id?: number;
  isYouth: true;
  activityValue: number;
  activityValueTypeId: number;
  organizationGuid: string | null;
  personGuid?: string;
  userId: number;
  memberId: number;
}

export interface SentActivity extends SharedFields {
  id?: Id;
  name?: string | null;
  campId?: Id;
  location?: string | null;
  zip5?: string | null;
  zip4?: string;
  registeredYouths: SentValue[];
}

export interface Measure {
  unit: ActivityUnit;
  key: ActivityUnit;
  order: number;
  unitId: number;
  amount: number;
  recordId?: number | null;
}

/** The youth whose activity is saved. */
export interface UserInfo {
  userId?: Id;
  memberId?: Id;
  personGuid?: string;
  userGuid?: string;
}

/** Ids of a youth's values after a save, in their order; null where the service did not confirm one. */
export type Metrics = Record<Id, (number | null)[]>;

export interface SavedActivity {
  id: number;
  metrics: Metrics;
}

export interface ActivityListState {
  data?: Activity[];
  loading?: boolean;
  isSuccess?: boolean;
  error?: Partial<ActionError>;
}

/** Under a user's id, the activities by type. Under an activity's id, its record. */
export type ActivityLogsEntry = Partial<Record<SavedActivityType, ActivityListState>> & {
  loading?: boolean;
  error?: ActionError | null;
  details?: ServiceActivity;
};

export interface ActivityDetailsState {
  /** Changes to known activities that are being saved, by id. A form that is opened meanwhile continues from them. */
  unsaved?: Readonly<Record<string, Activity | undefined>>;
  loading?: boolean;
  error?: Partial<ActionError>;
  /** The last save succeeded. */
  success?: boolean;
  /** The activity that is being saved or deleted, or was just saved. */
  details: { id?: Id };
  serviceName?: string;
}

export interface ActivityLogsState {
  activityDetails: ActivityDetailsState;
  [id: number]: ActivityLogsEntry | undefined;
}

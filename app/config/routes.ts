import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { StatusVariant } from 'kit/constants/variants';

type Id = number | string;

type ScoutLog = 'hiking' | 'service' | 'camping' | 'longCruise';
/** The kinds of activity that a scout logs. */
type ActivityLog = 'serviceLogs' | 'campingLogs' | 'hikingLogs' | 'longCruiseLogs';

/** Moves to a screen inside a stack or a tab. */
interface Nested {
  screen: Route;
  params?: object;
  /** False keeps the stack's first screen beneath. */
  initial?: boolean;
}

/** Whom the scout screens shall show; the state has it already, so nothing reads this back. */
interface SelectedScout {
  selectedUserId?: Id;
  program?: object | null;
  programCode?: string;
  unitId?: Id | null;
}

/** One invited member of an event with his or her present answer. */
export interface EventAttendee {
  userId: number;
  fullName: string;
  profileImage: string;
  isAdult: boolean;
  isAdvancementUpdated: boolean;
  isAttended: boolean;
  rsvpCode: string;
  /** Null also stands for "maybe". */
  userRsvp: boolean | null;
}

/** What each screen is opened with: `undefined` is nothing, a field with `?` may be left out. */
export interface ScreenParams {
  Landing: undefined;
  UpdateApp: undefined;
  LoginBlocked: undefined;

  Security: { firstTime?: boolean } | undefined;
  SetPin: { firstTime?: boolean } | undefined;

  FirstTimeSettingsMain: undefined;
  OnBoardingMain: undefined;
  Tutorial: undefined;

  ScoutsMain: undefined;
  SearchScout: undefined;
  ConnectScout: undefined;
  Unit: { organizationGuid?: string };

  ScoutMain: undefined;
  Passbook: undefined;
  ManageFundraisers: undefined;
  StoreFront: undefined;
  /** The screen reads the fundraiser from the state. */
  StoreFrontProducts: { fundraiser: object };
  StoreFrontCheckout: undefined;
  StoreFrontCheckoutInfo: undefined;
  Leadership: undefined;
  MyUnit: undefined;
  UpdateProfile: { parent?: boolean } | undefined;
  RosterContact: undefined;
  MyLeaders: undefined;
  /** `screen` is opened after going back. */
  MeritBadgesList: { filters?: readonly string[]; screen?: 'RankDetails' | 'ZenithSteps' } | undefined;
  MeritBadgeDetails: { id?: Id; name?: string; status?: string; screen?: 'RankDetails' | 'ZenithSteps' };
  Awards: { filters?: readonly string[] } | undefined;
  AwardDetails: { id?: Id; name?: string; status?: string; screenName?: 'awards' | 'palms' };
  RanksList: undefined;
  RankDetails: { id?: Id };
  AdventuresList: { rankName?: string; filters?: readonly string[] } | undefined;
  AdventureDetails: { id?: Id; name?: string; rankName?: string; status?: string };
  Counselor: { counselorId: Id; meritBadgeId: number };
  PalmList: undefined;
  PathToZenith: undefined;
  ZenithSteps: { initialIndex?: number } | undefined;
  /** The place of the reference among the six; `tab` is its key. */
  Recommendation: { index?: number; tab?: string } | undefined;
  WriteStatement: undefined;
  ZenithApplication: undefined;
  PdfScreen: { url: string; title?: string };
  AddLeadership: { positionId?: Id } | undefined;
  ViewLeadership: undefined;
  MoElectives: { filters?: readonly string[] } | undefined;
  /** The history knows the number alone. */
  MoElectiveDetails: { moElective?: { id: number }; id?: Id };
  ZenithApplicationReview: undefined;
  VocataCareerList: undefined;
  VocataCareerDetails: { careerId: number };
  VocataAwardsList: { selectedUserId?: string } | undefined;
  TrevanaHistory: undefined;
  MeritBadgeHelpful: { title: string; meritBadgeFileName: string };
  Logs: { type: ScoutLog };
  /** Without an entry the form makes a new one. */
  LogsAdd: { type: ScoutLog; entryId?: Id };
  LogsHistory: { type: ScoutLog };
  /** The charge to pay, with its payments and what is left of it. */
  PaypalView: { entry: object; isParent: boolean };
  ActivityLogList: { type: ActivityLog };
  ActivityLogDetails: { type: ActivityLog; activityId: number | null; isNew?: boolean };

  AccountMain: undefined;
  MyPaymentLogs: undefined;
  NotificationsCenter: undefined;
  Safeguarding: undefined;
  CompletedTraining: undefined;
  ScoutForums: undefined;

  SettingsMain: undefined;
  NotificationsSettings: undefined;
  TextSizeSettings: undefined;
  AccountMasquerade: undefined;
  SquareSettings: undefined;

  CheckAccessPin: undefined;
  ChangeAccessPin: undefined;
  ForgotAccessPin: undefined;

  Feedback: undefined;
  Issue: undefined;
  Accessibility: undefined;
  Feature: undefined;
  Review: undefined;
  Other: undefined;
  Safety: undefined;

  EventsMain: undefined;
  EventDetails: { eventId: Id; pending?: boolean; invitedUserId?: number };
  EventAttendance: { eventId: Id };
  TakeAttendance: { eventId: Id };
  LeaderViewAttendance: { eventId: Id };
  EventCreation: undefined;
  /** `requireComplete` asks for the work of a missed meeting. */
  MeetingDetails: { meetingId?: Id; eventId: Id; requireComplete?: boolean; attendees: readonly EventAttendee[] };
}

/** The ending of something, told in the middle of the screen. */
export interface StateDialogProps {
  variant: StatusVariant;
  /** Without one the variant's own title is shown. */
  title?: string;
  subtitle?: string;
  image?: ImageSourcePropType;
  message?: ReactNode;
  /** An element here takes the place of the message. */
  children?: ReactNode;
  actionLabel?: string;
  onAction?: () => void;
  secondaryActionLabel?: string;
  onSecondaryAction?: () => void;
}

/** What each global dialog is opened with. */
export interface ModalProps {
  ScoutList: undefined;
  RosterList: { unitOrganizationGuid: string };
  UnitRoleList: { openUnitRoleList: () => void; closeUnitRoleList: () => void; selectedOrganizationGuid?: string | null };
  Loader: { title?: string; subtitle?: string; children?: ReactNode } | undefined;
  StateDialog: StateDialogProps;
  Summary2022: { program?: string };
  Error: { errorCode: string; extraData?: Readonly<Record<string, string | number | null | undefined>>; fatalError?: boolean };
  ImagePreview: undefined;
  OfflineLoad: undefined;
  UpdateApp: undefined;
}

export interface ModalParams {
  type?: keyof ModalProps;
  modalProps?: object;
  imageUrl?: string;
}

/** Every name that can be moved to: the screens, and the stacks, tabs and roots that hold them. */
export interface RouteParams extends ScreenParams {
  TvAppModal: ModalParams;
  MainNavigatorAdult: Nested;
  MainNavigatorScout: Nested;
  Scouts: Nested | undefined;
  Profile: Nested | undefined;
  Scout: SelectedScout | Nested;
  Settings: Nested | undefined;
  AccessPin: Nested | undefined;
  /** Inside EventCreation. */
  AddEvent: undefined;
  AddInvitees: undefined;
}

export type Route = keyof RouteParams;

export const accessPinRoutes: readonly Route[] = ['CheckAccessPin', 'ChangeAccessPin', 'ForgotAccessPin'];
export const feedbackRoutes: readonly Route[] = ['Issue', 'Accessibility', 'Feature', 'Feedback', 'Review', 'Other', 'Safety'];

/** The rest of a call that names a route or a dialog: what may be empty may be left out. */
export type ArgumentsFor<Params> = undefined extends Params ? [params?: Params] : [params: Params];

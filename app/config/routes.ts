import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { StatusVariant } from 'kit/constants/variants';

type Id = number | string;

type ScoutLog = 'hiking' | 'service' | 'camping' | 'longCruise';
/** The kinds of activities that scouts log. */
type ActivityLog = 'serviceLogs' | 'campingLogs' | 'hikingLogs' | 'longCruiseLogs';

/** Opens a screen inside a stack or a tab. */
interface Nested {
  screen: Route;
  params?: object;
  /** `false` keeps the first screen of the stack below this one. */
  initial?: boolean;
}

/** The scout whose screens are opened. Nothing reads these parameters, because the state already contains them. */
interface SelectedScout {
  selectedUserId?: Id;
  program?: object | null;
  programCode?: string;
  unitId?: Id | null;
}

/** An invited member of an event with their current answer. */
export interface EventAttendee {
  userId: number;
  fullName: string;
  profileImage: string;
  isAdult: boolean;
  isAdvancementUpdated: boolean;
  isAttended: boolean;
  rsvpCode: string;
  /** `null` can also mean "maybe". */
  userRsvp: boolean | null;
}

/** The parameters of each screen. `undefined` means that it has none. */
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
  /** The screen reads the fundraiser from the state instead. */
  StoreFrontProducts: { fundraiser: object };
  StoreFrontCheckout: undefined;
  StoreFrontCheckoutInfo: undefined;
  Leadership: undefined;
  MyUnit: undefined;
  UpdateProfile: { parent?: boolean } | undefined;
  RosterContact: undefined;
  MyLeaders: undefined;
  /** `screen` is opened after the user goes back. */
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
  /** The position of the reference among the six. `tab` is its key. */
  Recommendation: { index?: number; tab?: string } | undefined;
  WriteStatement: undefined;
  ZenithApplication: undefined;
  PdfScreen: { url: string; title?: string };
  AddLeadership: { positionId?: Id } | undefined;
  ViewLeadership: undefined;
  MoElectives: { filters?: readonly string[] } | undefined;
  /** The history only contains the id. */
  MoElectiveDetails: { moElective?: { id: number }; id?: Id };
  ZenithApplicationReview: undefined;
  VocataCareerList: undefined;
  VocataCareerDetails: { careerId: number };
  VocataAwardsList: { selectedUserId?: string } | undefined;
  TrevanaHistory: undefined;
  MeritBadgeHelpful: { title: string; meritBadgeFileName: string };
  Logs: { type: ScoutLog };
  /** Without an entry, the form creates a new one. */
  LogsAdd: { type: ScoutLog; entryId?: Id };
  LogsHistory: { type: ScoutLog };
  /** The charge to pay, with its payments and the remaining amount. */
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

/** A dialog in the middle of the screen that reports a result. */
export interface StateDialogProps {
  variant: StatusVariant;
  /** Defaults to the variant's own title. */
  title?: string;
  subtitle?: string;
  image?: ImageSourcePropType;
  /** A text for the user, never the code of an error. */
  message?: ReactNode;
  /** Replaces the message. */
  children?: ReactNode;
  actionLabel?: string;
  onAction?: () => void;
  secondaryActionLabel?: string;
  onSecondaryAction?: () => void;
}

/** The parameters of each global dialog. */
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

/** All names that can be opened: the screens, and the stacks, tabs and roots that contain them. */
export interface RouteParams extends ScreenParams {
  TvAppModal: ModalParams;
  MainNavigatorAdult: Nested;
  MainNavigatorScout: Nested;
  Scouts: Nested | undefined;
  Profile: Nested | undefined;
  Scout: SelectedScout | Nested;
  Settings: Nested | undefined;
  AccessPin: Nested | undefined;
  /** These two screens are inside EventCreation. */
  AddEvent: undefined;
  AddInvitees: undefined;
}

export type Route = keyof RouteParams;

export const accessPinRoutes: readonly Route[] = ['CheckAccessPin', 'ChangeAccessPin', 'ForgotAccessPin'];
export const feedbackRoutes: readonly Route[] = ['Issue', 'Accessibility', 'Feature', 'Feedback', 'Review', 'Other', 'Safety'];

/**
 * The remaining arguments of a call that names a route or a dialog. They may be left out if the parameters may be
 * undefined.
 */
export type ArgumentsFor<Params> = undefined extends Params ? [params?: Params] : [params: Params];

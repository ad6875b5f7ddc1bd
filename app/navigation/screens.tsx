import type { FunctionComponent } from 'react';
import type { ScreenParams } from 'app/config/routes';
import { lazyScreen } from './lazy-screen';

/** The screen of each route, for all stacks. A screen's code is loaded when it first opens. */
export const screens = {
  // Login root
  Landing: lazyScreen(() => import('app/views/login/screens').then((module) => module.Landing)),
  UpdateApp: lazyScreen(() => import('app/views/login/screens').then((module) => module.UpdateApp)),
  LoginBlocked: lazyScreen(() => import('app/views/login/screens').then((module) => module.LoginBlocked)),

  // Security root
  Security: lazyScreen(() => import('app/views/security/security').then((module) => module.Security)),
  SetPin: lazyScreen(() => import('app/views/security/set-pin').then((module) => module.SetPin)),

  // First-time settings and onboarding roots
  FirstTimeSettingsMain: lazyScreen(() =>
    import('app/views/first-time-settings/first-time-settings').then((module) => module.FirstTimeSettings),
  ),
  OnBoardingMain: lazyScreen(() => import('app/views/onboarding/onboarding').then((module) => module.Onboarding)),
  Tutorial: lazyScreen(() => import('app/views/onboarding/tutorial').then((module) => module.Tutorial)),

  // The adult's Scouts tab
  ScoutsMain: lazyScreen(() => import('app/views/scouts/scouts-main').then((module) => module.ScoutsMain)),
  SearchScout: lazyScreen(() => import('app/views/parent-connection/search-scout').then((module) => module.SearchScout)),
  ConnectScout: lazyScreen(() => import('app/views/parent-connection/connect-scout').then((module) => module.ConnectScout)),
  Unit: lazyScreen(() => import('app/views/units/unit').then((module) => module.Unit)),

  // One scout
  ScoutMain: lazyScreen(() => import('app/views/scout/scout-main').then((module) => module.ScoutMain)),
  Passbook: lazyScreen(() => import('app/views/passbook/passbook').then((module) => module.Passbook)),
  ManageFundraisers: lazyScreen(() => import('app/views/storefront/manage-fundraiser').then((module) => module.ManageFundraiser)),
  StoreFront: lazyScreen(() => import('app/views/storefront/on-site-sell').then((module) => module.OnSiteSell)),
  StoreFrontProducts: lazyScreen(() => import('app/views/storefront/products').then((module) => module.StoreFrontProducts)),
  StoreFrontCheckout: lazyScreen(() => import('app/views/storefront/checkout').then((module) => module.StoreFrontCheckout)),
  StoreFrontCheckoutInfo: lazyScreen(() => import('app/views/storefront/checkout-info').then((module) => module.CheckoutInfo)),
  Leadership: lazyScreen(() => import('app/views/leadership/leadership').then((module) => module.Leadership)),
  MyUnit: lazyScreen(() => import('app/views/units/my-unit').then((module) => module.MyUnit)),
  UpdateProfile: lazyScreen(() => import('app/views/profile/update-profile').then((module) => module.UpdateProfile)),
  RosterContact: lazyScreen(() => import('app/views/units/roster-contact').then((module) => module.RosterContact)),
  MyLeaders: lazyScreen(() => import('app/views/units/my-leaders').then((module) => module.MyLeaders)),
  MeritBadgesList: lazyScreen(() => import('app/views/merit-badges/merit-badges-list').then((module) => module.MeritBadgesList)),
  MeritBadgeDetails: lazyScreen(() => import('app/views/merit-badges/merit-badge-details').then((module) => module.MeritBadgeDetails)),
  Awards: lazyScreen(() => import('app/views/awards/awards-list').then((module) => module.AwardsList)),
  AwardDetails: lazyScreen(() => import('app/views/awards/award-details').then((module) => module.AwardDetails)),
  RanksList: lazyScreen(() => import('app/views/ranks/ranks-list').then((module) => module.RanksList)),
  RankDetails: lazyScreen(() => import('app/views/ranks/rank-details').then((module) => module.RankDetails)),
  AdventuresList: lazyScreen(() => import('app/views/adventures/adventures-list').then((module) => module.AdventuresList)),
  AdventureDetails: lazyScreen(() => import('app/views/adventures/adventure-details').then((module) => module.AdventureDetails)),
  Counselor: lazyScreen(() => import('app/views/merit-badges/counselor').then((module) => module.Counselor)),
  PalmList: lazyScreen(() => import('app/views/awards/palm-list').then((module) => module.PalmList)),
  PathToZenith: lazyScreen(() => import('app/views/zenith/path-to-zenith').then((module) => module.PathToZenith)),
  ZenithSteps: lazyScreen(() => import('app/views/zenith/steps/zenith-steps').then((module) => module.ZenithSteps)),
  Recommendation: lazyScreen(() => import('app/views/zenith/references').then((module) => module.Recommendation)),
  WriteStatement: lazyScreen(() => import('app/views/zenith/statement').then((module) => module.WriteStatement)),
  ZenithApplication: lazyScreen(() => import('app/views/zenith/application').then((module) => module.ZenithApplication)),
  PdfScreen: lazyScreen(() => import('app/views/zenith/pdf-screen').then((module) => module.PdfScreen)),
  AddLeadership: lazyScreen(() => import('app/views/zenith/steps/add-leadership').then((module) => module.AddLeadership)),
  ViewLeadership: lazyScreen(() => import('app/views/zenith/steps/view-leadership').then((module) => module.ViewLeadership)),
  MoElectives: lazyScreen(() => import('app/views/electives/mo-electives-list').then((module) => module.MoElectivesList)),
  MoElectiveDetails: lazyScreen(() => import('app/views/electives/mo-elective-details').then((module) => module.MoElectiveDetails)),
  ZenithApplicationReview: lazyScreen(() => import('app/views/zenith/review').then((module) => module.ZenithApplicationReview)),
  VocataCareerList: lazyScreen(() => import('app/views/careers/career-list').then((module) => module.CareerList)),
  VocataCareerDetails: lazyScreen(() => import('app/views/careers/career-details').then((module) => module.CareerDetails)),
  VocataAwardsList: lazyScreen(() => import('app/views/careers/vocata-awards-list').then((module) => module.VocataAwards)),
  TrevanaHistory: lazyScreen(() => import('app/views/advancement/trevana-history').then((module) => module.TrevanaHistory)),
  MeritBadgeHelpful: lazyScreen(() => import('app/views/merit-badges/merit-badge-helpful').then((module) => module.MeritBadgeHelpful)),
  ActivityLogList: lazyScreen(() => import('app/views/activities/activity-log-list').then((module) => module.ActivityLogList)),
  ActivityLogDetails: lazyScreen(() => import('app/views/activities/activity-details').then((module) => module.ActivityDetails)),
  Logs: lazyScreen(() => import('app/views/logs/scout-logs').then((module) => module.ScoutLogs)),
  LogsAdd: lazyScreen(() => import('app/views/logs/scout-logs-add').then((module) => module.ScoutLogsAdd)),
  LogsHistory: lazyScreen(() => import('app/views/logs/logs-history').then((module) => module.LogsHistory)),
  PaypalView: lazyScreen(() => import('app/views/payments/payment-page').then((module) => module.PaypalView)),

  // The adult's Account tab
  AccountMain: lazyScreen(() => import('app/views/account/account-main').then((module) => module.AccountMain)),
  MyPaymentLogs: lazyScreen(() => import('app/views/payments/my-payment-logs').then((module) => module.MyPaymentLogs)),
  NotificationsCenter: lazyScreen(() =>
    import('app/views/notifications/notifications-center').then((module) => module.NotificationsCenter),
  ),
  Safeguarding: lazyScreen(() => import('app/views/training/safeguarding').then((module) => module.Safeguarding)),
  CompletedTraining: lazyScreen(() => import('app/views/training/completed-training').then((module) => module.CompletedTraining)),
  ScoutForums: lazyScreen(() => import('app/views/units/scout-forums').then((module) => module.ScoutForums)),

  // Settings
  SettingsMain: lazyScreen(() => import('app/views/settings/settings-main').then((module) => module.SettingsMain)),
  NotificationsSettings: lazyScreen(() =>
    import('app/views/settings/notifications-settings').then((module) => module.NotificationsSettings),
  ),
  TextSizeSettings: lazyScreen(() => import('app/views/settings/text-size-settings').then((module) => module.TextSizeSettings)),
  AccountMasquerade: lazyScreen(() => import('app/views/masquerade/masquerade-settings').then((module) => module.MasqueradeSettings)),
  SquareSettings: lazyScreen(() => import('app/views/storefront/square-settings').then((module) => module.SquareSettings)),

  // Access PIN
  CheckAccessPin: lazyScreen(() => import('app/views/access-pin/check').then((module) => module.Check)),
  ChangeAccessPin: lazyScreen(() => import('app/views/access-pin/change').then((module) => module.Change)),
  ForgotAccessPin: lazyScreen(() => import('app/views/access-pin/forgot').then((module) => module.Forgot)),

  // Feedback
  Feedback: lazyScreen(() => import('app/views/feedback/feedback').then((module) => module.Feedback)),
  Issue: lazyScreen(() => import('app/views/feedback/forms').then((module) => module.Issue)),
  Accessibility: lazyScreen(() => import('app/views/feedback/forms').then((module) => module.Accessibility)),
  Feature: lazyScreen(() => import('app/views/feedback/forms').then((module) => module.Feature)),
  Review: lazyScreen(() => import('app/views/feedback/forms').then((module) => module.Review)),
  Other: lazyScreen(() => import('app/views/feedback/forms').then((module) => module.More)),
  Safety: lazyScreen(() => import('app/views/feedback/forms').then((module) => module.Safety)),

  // Events
  EventsMain: lazyScreen(() => import('app/views/events/events').then((module) => module.Events)),
  EventDetails: lazyScreen(() => import('app/views/events/event-details').then((module) => module.EventDetails)),
  EventAttendance: lazyScreen(() => import('app/views/events/event-attendance').then((module) => module.EventAttendance)),
  TakeAttendance: lazyScreen(() => import('app/views/events/take-attendance').then((module) => module.TakeAttendance)),
  LeaderViewAttendance: lazyScreen(() => import('app/views/events/leader-view-attendance').then((module) => module.LeaderViewAttendance)),
  EventCreation: lazyScreen(() => import('app/views/events/creation/event-creation').then((module) => module.EventCreation)),
  MeetingDetails: lazyScreen(() => import('app/views/events/meeting-details').then((module) => module.MeetingDetails)),
} satisfies Record<keyof ScreenParams, FunctionComponent<object>>;

/*
 * Builds the stack behind the adult's Account tab, starting at `AccountMain`. Its `Settings` route
 * is a navigator of its own, which in turn nests the feedback and access PIN stacks.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';
import { TvAppSettings } from './settings';

export const TvAppAccountAdult = featureStack('TvAppAccountAdult', 'AccountMain', {
  AccountMain: screens.AccountMain,
  UpdateProfile: screens.UpdateProfile,
  MyPaymentLogs: screens.MyPaymentLogs,
  PaypalView: screens.PaypalView,
  Passbook: screens.Passbook,
  NotificationsCenter: screens.NotificationsCenter,
  Safeguarding: screens.Safeguarding,
  CompletedTraining: screens.CompletedTraining,
  ScoutForums: screens.ScoutForums,
  Settings: TvAppSettings,
});

/*
 * Builds the settings stack, which is both a tab of its own for scouts and a route inside the
 * adult's account stack. Feedback and the access PIN are nested navigators.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';
import { AccessPin } from './access-pin';
import { TvAppFeedback } from './feedback';

export const TvAppSettings = featureStack('TvAppSettings', 'SettingsMain', {
  SettingsMain: screens.SettingsMain,
  NotificationsSettings: screens.NotificationsSettings,
  TextSizeSettings: screens.TextSizeSettings,
  AccountMasquerade: screens.AccountMasquerade,
  Feedback: TvAppFeedback,
  AccessPin,
  SquareSettings: screens.SquareSettings,
});

/*
 * Builds a stack whose single screen is the first-time settings page.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';

export const TvAppFirstTimeSettings = featureStack('TvAppFirstTimeSettings', 'FirstTimeSettingsMain', {
  FirstTimeSettingsMain: screens.FirstTimeSettingsMain,
});

/*
 * Builds the onboarding stack, starting at its main screen, with the tutorial alongside.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';

export const TvAppOnBoarding = featureStack('TvAppOnBoarding', 'OnBoardingMain', {
  OnBoardingMain: screens.OnBoardingMain,
  Tutorial: screens.Tutorial,
});

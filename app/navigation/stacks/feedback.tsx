/*
 * Builds the feedback stack, with a start screen and the individual forms, which settings nests as
 * one route.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';

export const TvAppFeedback = featureStack('TvAppFeedback', 'Feedback', {
  Feedback: screens.Feedback,
  Issue: screens.Issue,
  Accessibility: screens.Accessibility,
  Feature: screens.Feature,
  Review: screens.Review,
  Other: screens.Other,
  Safety: screens.Safety,
});

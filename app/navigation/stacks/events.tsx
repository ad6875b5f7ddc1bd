/*
 * Builds the events stack, starting at `EventsMain`. The tab bars of adults and scouts share this
 * one component, so a change here reaches both.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';

export const TvAppEvents = featureStack('TvAppEvents', 'EventsMain', {
  EventsMain: screens.EventsMain,
  EventDetails: screens.EventDetails,
  EventAttendance: screens.EventAttendance,
  TakeAttendance: screens.TakeAttendance,
  LeaderViewAttendance: screens.LeaderViewAttendance,
  EventCreation: screens.EventCreation,
  MeetingDetails: screens.MeetingDetails,
});

/*
 * Draws an event as a card that can be pressed: a status header, the content and, while the
 * details are open, a footer with further actions. The navigation is decided here, and the parts
 * receive it as callbacks. Whether the details are open is up to the parent, which is told the
 * card's `index` when the user toggles them.
 */
import { memo, useCallback } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useNavigate } from 'app/services/navigation-ref';
import { denColorKey } from 'app/utils/theme/get-app-theme';
import { EventContent } from './event-content';
import { Footer } from './event-footer';
import type { EventGroup } from './event-groups';
import { StatusHeader } from './status-header';
import type { Viewer } from './viewer';

interface EventProps {
  event: EventGroup;
  /**
   * The place in the parent's list, given back unchanged by `onToggleDetails`.
   */
  index: number;
  showDetails: boolean;
  viewer: Viewer;
  onToggleDetails: (index: number) => void;
}

/** One event with all invited members of the family. */
export const Event = memo(function Event({ event, index, showDetails, viewer, onToggleDetails }: EventProps) {
  const theme = useAppTheme();
  const { navigate } = useNavigate();
  const { id: eventId, attendees, den, eventParticipation, invitedUser, wordPressMeetingId } = event;
  // One key looks up both the den's colour and the text colour on it, so the two stay a pair.
  const denKey = denColorKey(den);
  const denColor = theme.RANK_COLORS[denKey];

  // This callback and the next two are memoized because `EventContent` is wrapped in `memo`; a new
  // function on each render would make it draw again every time. Without an `invitedUser`, the
  // screen gets `undefined` as `invitedUserId`.
  const showEvent = useCallback(
    () => navigate('EventDetails', { eventId, pending: false, invitedUserId: invitedUser?.userId }),
    [eventId, invitedUser, navigate],
  );
  // Used by the content and the footer alike. `requireComplete` is true only for 'missedOut', so a
  // meeting that was 'doneAtHome' opens without it.
  const showMeeting = useCallback(
    () =>
      navigate('MeetingDetails', {
        meetingId: wordPressMeetingId,
        eventId,
        requireComplete: eventParticipation === 'missedOut',
        attendees,
      }),
    [attendees, eventId, eventParticipation, navigate, wordPressMeetingId],
  );
  // Adds the index here so that the parent can give the same function to all its cards. Cards
  // whose props stay the same then needn't render again when another one is opened.
  const toggleDetails = useCallback(() => onToggleDetails(index), [index, onToggleDetails]);
  return (
    // Not accessible as a button: screen readers couldn't reach the buttons inside it.
    <Pressable
      accessible={false}
      onPress={showEvent}
      style={[styles.card, { backgroundColor: theme.BACKGROUND }]}
      tabIndex={-1}
      testID={`event-${eventId}`}
    >
      <StatusHeader
        denColor={denColor}
        isAdvancementMeeting={event.isAdvancementMeeting}
        label={eventParticipation}
        linkedAdvancements={event.linkedAdvancements}
      />
      <EventContent
        denColor={denColor}
        denTextColor={theme.RANK_FONT_COLORS[denKey]}
        event={event}
        onPress={showEvent}
        onShowMeeting={showMeeting}
        onToggleDetails={toggleDetails}
        showDetails={showDetails}
      />
      {showDetails ? (
        <Footer
          event={event}
          onShowMeeting={showMeeting}
          onTakeAttendance={() => navigate('TakeAttendance', { eventId })}
          onViewAttendance={() => navigate('LeaderViewAttendance', { eventId })}
          viewer={viewer}
        />
      ) : null}
    </Pressable>
  );
});

/**
 * `overflow: 'hidden'` cuts the header off at the rounded corners, which it would otherwise cover.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginVertical: 8,
    borderRadius: 12,
    overflow: 'hidden',
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.16)',
  },
});

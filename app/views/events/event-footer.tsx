/*
 * Draws the lower part of an event card: one row for each invited member, followed by the buttons
 * that suit the event and the viewer. Footer works out once whether the event is over and hands
 * that to each AttendeeRow, which passes it on to the answer control. The buttons only call the
 * callbacks from the props, so navigation stays with the parent. The "take" and "view" attendance
 * buttons exclude each other.
 */
import { StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useWholeWords } from 'kit/utils/use-whole-words';
import { Button } from 'app/components/library/button';
import { CircleImage } from 'app/components/library/circle-image';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useAvatar } from 'app/components/persons/use-avatar';
import { PROGRAM_CODES } from 'app/config/programs';
import type { EventAttendee } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { wallClockNow } from 'app/state/events/event-times';
import { AnswerControl } from './answer-control';
import { CaughtUpIndicator } from './caught-up-indicator';
import type { EventGroup } from './event-groups';
import type { Viewer } from './viewer';

/**
 * A component of its own because the avatar and the font size come from hooks, which can't be
 * called inside the map in Footer.
 */
const AttendeeRow = ({ event, attendee, isOver }: { event: EventGroup; attendee: EventAttendee; isOver: boolean }) => {
  // These fields come from the member's invitedUser record, which groupEvents copies into the
  // attendee, and not from the event.
  const { userId, fullName, isAdult, profileImage, isAdvancementUpdated } = attendee;
  const avatar = useAvatar({ userId, isAdult, programCode: event.unit?.programCode });
  // The box around the name reports its layout to the hook through onLayout, and the hook returns
  // the font size for the name, given the theme's large size.
  const [fontSize, measure] = useWholeWords(fullName, useTvThemeMode().fontSizes.large);
  return (
    <View style={styles.attendee}>
      <CircleImage borderWidth={2} defaultImage={avatar} height={40} uri={profileImage} width={40} />
      <View onLayout={measure} style={styles.person}>
        <TvText style={{ fontSize }}>{fullName}</TvText>
        {isAdvancementUpdated ? <CaughtUpIndicator /> : null}
      </View>
      {event.rsvp ? <AnswerControl attendee={attendee} eventId={event.id} isOver={isOver} /> : null}
    </View>
  );
};

interface FooterProps {
  event: EventGroup;
  viewer: Viewer;
  onShowMeeting: () => void;
  onTakeAttendance: () => void;
  onViewAttendance: () => void;
}

/** The invited members of the family, and the actions for the event. */
export const Footer = ({ event, viewer, onShowMeeting, onTakeAttendance, onViewAttendance }: FooterProps) => {
  const translate = useTranslate();
  const { BLUE, CARD_SEPARATOR, WHITE, nightMode } = useAppTheme();
  // Apart from attendees, these are the values of the group's first row. For an advancement
  // meeting, eventParticipation is instead worked out from all rows of the group.
  const { attendees, den, endDate, isAdvancementMeeting, eventParticipation, units } = event;
  // Compares date texts, which works because year, month, day and time stand in order of size:
  // "2024-06-14T20:00:00" sorts before "2024-06-14T21:00:00". An empty end date would sort before
  // any time, so it is excluded first and such an event isn't over.
  const isOver = endDate !== '' && endDate < wallClockNow();
  // Applies to both attendance buttons: an event with a den, or a viewer with isSprigScout, gets
  // neither.
  const hasAttendance = !viewer.isSprigScout && den === '';
  // The ids are turned into strings because a Set doesn't match the number 12 with the text "12".
  // Viewers who pass this test get the "take" button before and after the event ends; others get
  // the "view" button once it is over.
  const takesAttendance = viewer.canTakeAttendance || units.some((id) => viewer.ledUnits.has(String(id)));
  return (
    <View style={[styles.footer, { borderTopColor: CARD_SEPARATOR }]}>
      {viewer.userIsParent && attendees.length > 0 ? <TvText style={styles.title}>{`${translate('events.invitees')}:`}</TvText> : null}
      {attendees.map((attendee) => (
        <AttendeeRow attendee={attendee} event={event} isOver={isOver} key={attendee.userId} />
      ))}
      {isAdvancementMeeting && eventParticipation === 'missedOut' ? (
        <Button
          color="program"
          label={translate('events.seeRequirements')}
          onPress={onShowMeeting}
          program={PROGRAM_CODES.SPRIG_TREVANA}
          uppercase={false}
        />
      ) : null}
      {hasAttendance && takesAttendance ? (
        <Button
          color="borderBlue"
          label={translate('events.takeAttendanceBtn')}
          onPress={onTakeAttendance}
          style={styles.button}
          uppercase={false}
        />
      ) : null}
      {hasAttendance && !takesAttendance && isOver ? (
        <Button
          {...(nightMode ? { color: 'custom', backgroundColor: WHITE, bold: true, labelColor: BLUE } : { color: 'borderBlue' })}
          label={translate('events.viewAttendanceBtn')}
          onPress={onViewAttendance}
          style={styles.button}
          uppercase={false}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, paddingHorizontal: 16, paddingVertical: 12, gap: 12 },
  title: { ...fonts.bold, fontWeight: 'bold' },
  attendee: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  person: { flex: 1 },
  button: { alignSelf: 'flex-start' },
});

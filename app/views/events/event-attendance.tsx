/*
 * Lists the invitees of one event under three tabs, by their answer. The event's id comes from the
 * route, `useInvitees` supplies the people along with the loading and error state, and `statusOf`
 * puts each person under exactly one tab. If the people couldn't be read, a message with a retry
 * replaces the list; other errors appear above the tabs and leave the list in place.
 */
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { readableColor } from 'kit/utils/colors';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { CircleImage } from 'app/components/library/circle-image';
import { contentColumn } from 'app/components/library/content-column';
import { ErrorMessage } from 'app/components/library/error-message';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { ReadFailure } from 'app/components/library/read-failure';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useAvatar } from 'app/components/persons/use-avatar';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import type { Invitee, ListedEvent } from 'app/state/events/types';
import { fullNameOf } from './attendance-order';
import { useEventUnit } from './invitee-picture';
import { useInvitees } from './use-invitees';

/**
 * Sets the order of the tabs. The names also end the text keys, as in `events.attendance.pending`,
 * and `as const` is what lets `Status` be these three words and not just any string.
 */
const STATUSES = ['accepted', 'pending', 'rejected'] as const;
type Status = (typeof STATUSES)[number];

/** "Maybe" is stored as `null`, so it counts as pending. */
export const statusOf = ({ rsvp }: Pick<Invitee, 'rsvp'>): Status => {
  // Compares with `true` and `false` themselves, so a missing `rsvp` ends up as 'pending' just
  // like `null`.
  if (rsvp === true) return 'accepted';
  return rsvp === false ? 'rejected' : 'pending';
};

const InvitationRequest = ({ selected, onSelect }: { selected: Status; onSelect: (status: Status) => void }) => {
  const translate = useTranslate();
  const { BACKGROUND, PRIMARY } = useAppTheme();
  // Only the colour of the line depends on the selection. `styles.tab` gives the tabs a
  // transparent border of the same width, so the text doesn't move when another tab is selected.
  const line = { borderBottomColor: readableColor(PRIMARY, BACKGROUND, 3) };
  return (
    <View role="tablist" style={[styles.tabs, { backgroundColor: BACKGROUND }]}>
      {STATUSES.map((status) => (
        <Pressable
          accessibilityRole="tab"
          aria-selected={status === selected}
          key={status}
          onPress={() => onSelect(status)}
          style={[styles.tab, status === selected && line]}
        >
          <TvText>{translate(`events.attendance.${status}`)}</TvText>
        </Pressable>
      ))}
    </View>
  );
};

/**
 * Passes the avatar as the default image beside the person's own `profileImage`. The star marks
 * those with `canTakeAttendance`. `unit` may be missing, and the avatar is then chosen without a
 * program code.
 */
const Attendant = ({ invitee, unit }: { invitee: Invitee; unit: ListedEvent['unit'] }) => {
  const { gender, isAdult, userId } = invitee;
  const avatar = useAvatar({ userId, gender, isAdult, programCode: unit?.programCode });
  const { BACKGROUND, CARD_SEPARATOR } = useAppTheme();
  return (
    <View style={[styles.person, { backgroundColor: BACKGROUND, borderBottomColor: CARD_SEPARATOR }]}>
      <CircleImage
        defaultImage={avatar}
        height={28}
        icon={invitee.canTakeAttendance ? 'star' : undefined}
        uri={invitee.profileImage}
        width={28}
      />
      <TvText style={styles.name}>{fullNameOf(invitee)}</TvText>
    </View>
  );
};

/** The invitees of an event, by their answer. */
export const EventAttendance = () => {
  const { eventId } = useRouteParams('EventAttendance');
  const translate = useTranslate();
  const { invitees, loading, error, retry, isUnread } = useInvitees(eventId);
  // The unit belongs to the event and is the same for all rows, so it is looked up once here and
  // handed down.
  const unit = useEventUnit(eventId);
  const [selected, setSelected] = useState<Status>('accepted');
  // The error line is held back while `isUnread` is set, because `ReadFailure` already reports
  // that failure. The text for an empty tab waits until loading is over; otherwise it would say
  // that nobody had responded before the answers are there.
  return (
    <Layout id="eventAttendance" leftAction={<GoBackBtn />} loading={loading} title={translate('events.attendanceResponse')}>
      <ErrorMessage inline message={error && !isUnread ? translate(`events.error.${error}`) : null} />
      <InvitationRequest onSelect={setSelected} selected={selected} />
      {isUnread ? (
        <ReadFailure message={translate('events.error.unableToRetrieveInvitees')} onRetry={retry} />
      ) : (
        <FlatList
          ListEmptyComponent={loading ? null : <ListEmptyItem label={translate('events.attendance.noResponse', { status: selected })} />}
          contentContainerStyle={contentColumn}
          data={invitees.filter((invitee) => statusOf(invitee) === selected)}
          keyExtractor={({ userId }) => String(userId)}
          renderItem={({ item }) => <Attendant invitee={item} unit={unit} />}
        />
      )}
    </Layout>
  );
};

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 3, borderBottomColor: 'transparent' },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52, paddingHorizontal: 20, borderBottomWidth: 1 },
  name: { flex: 1 },
});

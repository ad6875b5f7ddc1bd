/*
 * Lets a leader mark who attended an event and then save the marks. The invitees from the store
 * are copied into local state, and presses change that copy until it is saved. Any change shows
 * the save button in the header. Saving compares the copy with the stored list and sends the
 * difference, together with the full list. If the store delivers other rows in the meantime, they
 * replace the local marks.
 */
import { memo, useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TvAlert, TvButton, TvIcon, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { isEqual } from 'kit/utils/is-equal';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import { contentColumn } from 'app/components/library/content-column';
import { ReadFailure } from 'app/components/library/read-failure';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { updateEventInvitees } from 'app/state/events/thunks';
import type { Invitee, ListedEvent } from 'app/state/events/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { AttendanceGrid } from './attendance-grid';
import { changedMarks, fullNameOf } from './attendance-order';
import { InviteePicture, useEventUnit } from './invitee-picture';
import { useInvitees } from './use-invitees';

interface AttendantProps {
  invitee: Invitee;
  unit: ListedEvent['unit'];
  /**
   * Has to stay the same function between renders. Otherwise the memo has no effect and one press
   * draws all attendants again.
   */
  onToggle: (userId: number) => void;
}

/** Pressing an invitee changes their mark. */
const Attendant = memo(function Attendant({ invitee, unit, onToggle }: AttendantProps) {
  const { BUTTON_RED, GREEN, WHITE } = useAppTheme();
  const { userId } = invitee;
  // An invitee who has no mark yet looks the same as one marked absent: faded picture and red
  // icon.
  const isThere = invitee.attended === true;
  const name = fullNameOf(invitee);
  return (
    <Pressable
      accessibilityLabel={name}
      accessibilityRole="checkbox"
      aria-checked={isThere}
      onPress={() => onToggle(userId)}
      style={styles.tile}
      testID={`attendant-${userId}`}
    >
      <View>
        <InviteePicture invitee={invitee} radius={42} size={140} style={!isThere && styles.absent} unit={unit} />
        <View style={[styles.mark, { backgroundColor: WHITE }]}>
          <TvIcon color={isThere ? GREEN : BUTTON_RED} name={isThere ? 'check-circle' : 'cancel'} size={32} />
        </View>
      </View>
      <TvText style={styles.name}>{name}</TvText>
    </Pressable>
  );
});

/** The screen where a leader marks who attended. */
export const TakeAttendance = () => {
  const { eventId = '' } = useRouteParams('TakeAttendance');
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { openModal } = useNavigate();
  const { fontSizes } = useTvThemeMode();
  const isOnline = useAppSelector(({ app }) => app.online);
  const { invitees: stored, loading, error, retry, isUnread } = useInvitees(eventId);
  const unit = useEventUnit(eventId);
  const alertKey = useAlertKey(error);

  // `stored` is the list that the marks were based on, and `marked` is that list with the leader's
  // changes. They are in one state so that both are replaced in the same step.
  const [copy, setCopy] = useState({ stored, marked: stored });
  // The state below is set during render, so React renders again before it shows outdated marks.
  // The condition is false the second time, because `copy.stored` is then the current list, and
  // this ends the repetition.
  const [allowSave, setAllowSave] = useState(false);
  // Keep the leader's marks when the same rows are read again.
  if (copy.stored !== stored) setCopy({ stored, marked: isEqual(copy.stored, stored) ? copy.marked : stored });
  const { marked } = copy;

  // `change` runs on each invitee and should return the same object when nothing changes, so that
  // the memoised attendants can skip rendering. Working from the latest state lets several quick
  // presses add up.
  const mark = useCallback((change: (invitee: Invitee) => Invitee) => {
    setCopy((last) => ({ ...last, marked: last.marked.map(change) }));
    setAllowSave(true);
  }, []);
  // A missing mark and false both become true, and true becomes false. The first press on an
  // unmarked invitee therefore marks them as present.
  const toggle = useCallback(
    (userId: number) => mark((invitee) => (invitee.userId === userId ? { ...invitee, attended: invitee.attended !== true } : invitee)),
    [mark],
  );
  // The button is hidden before the request starts, so a second press can't send the same marks
  // twice. A truthy result means success and leaves it hidden. On failure the marks are still in
  // local state and can be sent again.
  const save = async () => {
    setAllowSave(false);
    // The difference is taken from the list as it was rendered when the button was pressed. The
    // spread below passes a separate array, as `marked` is readonly.
    const users = changedMarks(stored, marked);
    if (await dispatch(updateEventInvitees(eventId, { users }, [...marked]))) return;
    // Show the save button again, because the marks aren't saved.
    setAllowSave(true);
    if (!isOnline) openModal('StateDialog', { variant: 'error', message: translate('events.error.unableToUpdateInvitees') });
  };
  // `toggle` is stable, so in practice this changes with the unit alone.
  const renderInvitee = useCallback((invitee: Invitee) => <Attendant invitee={invitee} onToggle={toggle} unit={unit} />, [toggle, unit]);
  // Counts exact true values, in line with the icons. With marks true, false and undefined the
  // head shows 1 of 3.
  const count = marked.filter(({ attended }) => attended === true).length;
  return (
    <Layout
      id="takeAttendance"
      leftAction={<GoBackBtn />}
      loading={loading}
      rightAction={allowSave ? <HeaderButton icon="save" label={translate('global.save')} onPress={() => void save()} /> : undefined}
      title={translate('events.takeAttendance.sceneTitle')}
    >
      {error && !isUnread ? <TvAlert key={alertKey} message={translate(`events.error.${error}`)} /> : null}
      <View style={[contentColumn, styles.head]}>
        <TvText aria-live="polite" style={[styles.count, { fontSize: fontSizes.big }]}>
          {translate('events.attending', { count, total: marked.length })}
        </TvText>
        <TvButton
          capitalize={false}
          label={translate('events.allAttended')}
          mode="text"
          onPress={() => mark((invitee) => ({ ...invitee, attended: true }))}
          size="small"
        />
      </View>
      <AttendanceGrid
        columns={2}
        invitees={marked}
        renderInvitee={renderInvitee}
        unread={isUnread ? <ReadFailure message={translate('events.error.unableToRetrieveInvitees')} onRetry={retry} /> : undefined}
      />
    </Layout>
  );
};

/**
 * The mark is a circle because its radius is half its width: an icon of 32 plus a padding of 2 on
 * both sides makes 36. The fading applies to the picture and leaves the mark and the name clear.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 20, paddingRight: 8, paddingTop: 8 },
  count: { ...fonts.bold, fontWeight: 'bold' },
  tile: { alignItems: 'center', paddingVertical: 12, gap: 8 },
  absent: { opacity: 0.5 },
  mark: { position: 'absolute', top: -4, left: -4, borderRadius: 18, padding: 2 },
  name: { ...fonts.bold, fontWeight: 'bold', textAlign: 'center' },
});

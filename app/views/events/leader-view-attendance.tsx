/*
 * Shows the invitees of one event on two tabs, without a way to change them. The route gives the
 * event id, the hook supplies the invitees, and the selected tab filters them before the grid
 * draws them in three columns. When a fetch has ended and there is still no loaded list, the grid
 * gets a message with a retry button. Other errors appear as an alert above the tabs, and the list
 * stays in place.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAlert, TvTabs, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import { ReadFailure } from 'app/components/library/read-failure';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import type { Invitee } from 'app/state/events/types';
import { AttendanceGrid } from './attendance-grid';
import { fullNameOf } from './attendance-order';
import { InviteePicture, useEventUnit } from './invitee-picture';
import { useInvitees } from './use-invitees';

/** Shows who attended an event and who didn't. */
export const LeaderViewAttendance = () => {
  const { eventId } = useRouteParams('LeaderViewAttendance');
  const translate = useTranslate();
  const { invitees, loading, error, retry, isUnread } = useInvitees(eventId);
  const unit = useEventUnit(eventId);
  const alertKey = useAlertKey(error);
  // Index into the titles below: 0 is attended, 1 is missed out. The filter compares with 0, so
  // the two titles can't change places without it. An invitee without a mark counts as missed out,
  // because `attended` must be exactly true for tab 0.
  const [tab, setTab] = useState(0);
  // Stays the same function until the unit changes, so a switch of tabs doesn't give the grid a
  // new renderer.
  const renderInvitee = useCallback(
    (invitee: Invitee) => (
      <View style={styles.tile}>
        <InviteePicture invitee={invitee} radius={24} size={100} unit={unit} />
        <TvText style={styles.name}>{fullNameOf(invitee)}</TvText>
      </View>
    ),
    [unit],
  );
  return (
    <Layout id="attendance" leftAction={<GoBackBtn />} loading={loading} title={translate('events.attendance.sceneTitle')}>
      {error && !isUnread ? <TvAlert key={alertKey} message={translate(`events.error.${error}`)} /> : null}
      <TvTabs
        onSelection={setTab}
        titles={[
          { ref: 'attended', label: translate('events.attended') },
          { ref: 'missedOut', label: translate('events.missedOut') },
        ]}
      >
        <AttendanceGrid
          columns={3}
          invitees={invitees.filter(({ attended }) => (attended === true) === (tab === 0))}
          renderInvitee={renderInvitee}
          unread={isUnread ? <ReadFailure message={translate('events.error.unableToRetrieveInvitees')} onRetry={retry} /> : undefined}
        />
      </TvTabs>
    </Layout>
  );
};

const styles = StyleSheet.create({
  tile: { alignItems: 'center', paddingVertical: 12, gap: 8 },
  name: { ...fonts.bold, fontWeight: 'bold', textAlign: 'center', paddingHorizontal: 4 },
});

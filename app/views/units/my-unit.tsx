/*
 * Shows a unit's profile with its council's address, and lets the website be edited. Mounting
 * reads the unit's profile; once that brings a councilGuid, a second effect reads the council
 * through the same thunk into an entry of its own. The unit entry's loading, error and data decide
 * whether the banner, the details and the editor appear. Local state holds only whether the editor
 * and the copy notice are open.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAccordion, TvBannerAlert, TvIcon, TvText } from 'kit';
import { capitalize } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { Spinner } from 'app/components/library/spinner';
import { useTranslate } from 'app/i18n/utils-provider';
import { copyText } from 'app/platform/clipboard';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry } from 'app/state/organizations/selectors';
import { getOrganizationProfile } from 'app/state/organizations/thunks';
import type { OrganizationProfile } from 'app/state/organizations/types';
import { getUserUnit } from 'app/state/user/selectors';
import { addressText } from './unit-address';
import { UnitInformation } from './unit-information';
import { EditWebsite } from './website-editor';

/**
 * One shared object, so that the profile prop keeps its identity between renders while there is no
 * data.
 */
const NO_PROFILE: OrganizationProfile = {};
/**
 * In milliseconds, as setTimeout takes it.
 */
const NOTICE_TIME = 2000;

const CouncilAddress = ({ councilGuid }: { councilGuid?: string }) => {
  const translate = useTranslate();
  const { data, loading } = useAppSelector((state) => getOrganizationEntry(state, councilGuid));
  const address = data?.primaryAddress;
  // Comes before the fallback text, so that an address still being read isn't reported as
  // unavailable. After that, an address without addressLine1 counts as missing, even if its other
  // parts are filled in.
  if (loading) return <Spinner />;
  return <TvText style={styles.address}>{address?.addressLine1 ? addressText(address) : translate('myUnit.locationNotAvailable')}</TvText>;
};

const CouncilInformation = ({ councilGuid, councilName = '' }: { councilGuid?: string; councilName?: string }) => (
  <TvAccordion
    headerLeft={<TvIcon containerStyle={styles.councilIcon} name="location-city" size={16} />}
    style={styles.council}
    title={councilName}
  >
    <CouncilAddress councilGuid={councilGuid} />
  </TvAccordion>
);

const Notification = () => {
  const translate = useTranslate();
  return (
    <View role="status" style={styles.notice}>
      <TvText style={styles.noticeText}>{translate('myUnit.copiedToClipboard')}</TvText>
    </View>
  );
};

/** The profile of the viewed scout's unit. */
export const MyUnit = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const unitGuid = useAppSelector((state) => getUserUnit(state)?.organizationGuid);
  const organizationFullName = useAppSelector(({ user }) => user.unit);
  const entry = useAppSelector((state) => getOrganizationEntry(state, unitGuid));
  // The defaults cover an entry that doesn't have these fields yet. They apply to undefined only,
  // not to null.
  const { data: profile = NO_PROFILE, loading = false, updating = false, error } = entry;
  const { councilGuid, councilName, tinyUrl = '' } = profile;
  const online = useAppSelector(({ app }) => app.online);
  // Don't say that the unit has no address or contact when this device just hasn't read them.
  const isUnread = Boolean(unitGuid) && !entry.data && !loading && (Boolean(error) || !online);
  // Looks for the address and not just for an entry, because the address is what CouncilAddress
  // shows. A council that has none leaves this false, but the effect below runs again only when a
  // dependency changes, so that result alone doesn't cause repeated reads.
  const hasCouncil = useAppSelector((state) => Boolean(getOrganizationEntry(state, councilGuid).data?.primaryAddress));
  const [showNotification, setShowNotification] = useState(false);
  // Also reset during rendering, a few lines below. The check of isEditing there is required: once
  // the value is false the condition fails, which stops React from rendering in a loop.
  const [isEditing, setIsEditing] = useState(false);
  // The profile is read again after a save, so close the editor then.
  if (loading && isEditing) setIsEditing(false);

  useEffect(() => {
    // Runs on mount and whenever unitGuid changes. Unlike the council's read it has no guard, so
    // the thunk is also called with an undefined guid.
    void dispatch(getOrganizationProfile(unitGuid));
  }, [dispatch, unitGuid]);
  useEffect(() => {
    if (councilGuid && !hasCouncil) void dispatch(getOrganizationProfile(councilGuid));
  }, [councilGuid, dispatch, hasCouncil]);

  // Holds the timer of each copy. It is a ref because adding a timer needs no redraw.
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    // This is the same Set that copy adds to, so the cleanup also reaches timers started long
    // after mounting. Clearing them prevents a state update on a screen that is gone.
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);
  const copy = async () => {
    // The notice waits for the copy to succeed. If it rejects, the two steps below are skipped and
    // the caller's catch swallows the error, so the user sees no notice.
    await copyText(tinyUrl);
    setShowNotification(true);
    timers.current.add(setTimeout(() => setShowNotification(false), NOTICE_TIME));
  };
  // The banner's key changes whenever loading flips, so each new read mounts a fresh banner
  // without the state of the earlier one. An unread profile without an error borrows the
  // getOrganizationProfileFailed text. The editor is mounted only while nothing is loading, so it
  // starts again from the website just read.
  return (
    <Layout id="myUnit" isScoutScreen leftAction={<GoBackBtn />} loading={loading} title={capitalize(translate('myUnit.sceneTitle'))}>
      {error || isUnread ? (
        <TvBannerAlert
          actionLabel={translate('global.tryAgain')}
          key={String(loading)}
          message={translate(`myUnit.error.${error ? String(error) : 'getOrganizationProfileFailed'}`)}
          onAction={() => void dispatch(getOrganizationProfile(unitGuid))}
          secondaryActionLabel={translate('global.dismiss')}
        />
      ) : null}
      <ScrollViewRefresh contentContainerStyle={styles.content} enableRefresh={false}>
        {isUnread ? null : (
          <UnitInformation
            loading={loading}
            onCopy={() => void copy().catch(() => undefined)}
            onEditWebsite={() => setIsEditing(true)}
            organizationFullName={organizationFullName}
            profile={profile}
          />
        )}
        {isUnread ? null : <CouncilInformation councilGuid={councilGuid} councilName={councilName} />}
      </ScrollViewRefresh>
      {unitGuid && !loading ? (
        <EditWebsite
          onClose={() => setIsEditing(false)}
          unitGuid={unitGuid}
          updating={updating}
          visible={isEditing}
          website={profile.webContact?.[0]?.contact ?? ''}
        />
      ) : null}
      {showNotification ? <Notification /> : null}
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  council: { marginHorizontal: 16, marginTop: 16 },
  councilIcon: { marginRight: 8 },
  address: { padding: 16 },
  notice: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: '#323232', padding: 20 },
  noticeText: { color: '#FFFFFF', textAlign: 'center' },
});

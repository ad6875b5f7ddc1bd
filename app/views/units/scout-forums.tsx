/*
 * Shows the scouts of an adult and, when one is pressed, opens the forum of the unit behind that
 * row. The units come from the store as a map looked up by unit id. Their profiles are requested
 * on mount and again on pull to refresh, and `useForum` decides from a unit's profile what to
 * open.
 */
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvH1 } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import type { SelectPerson } from 'app/components/persons/scout-card';
import { ScoutsList } from 'app/components/persons/scouts-list';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { fetch_organization_profiles } from 'app/state/organizations/sagas';
import { getOrganizationEntry } from 'app/state/organizations/selectors';
import { getMyScoutsUnits } from 'app/state/user/selectors';
import { useForum } from './use-forum';

/** The forums of the units that an adult's scouts belong to. */
export const ScoutForums = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const openForum = useForum();
  const units = useAppSelector(getMyScoutsUnits);
  // One unit that is loading is enough to keep the refresh indicator on. With no units `some`
  // gives false, so an empty list doesn't show as refreshing.
  const loading = useAppSelector((state) =>
    Object.values(units).some(({ organizationGuid }) => getOrganizationEntry(state, organizationGuid).loading),
  );
  const load = useCallback(() => void dispatch(fetch_organization_profiles()), [dispatch]);
  useEffect(load, [load]);
  // An id that isn't in the map gives undefined, and `useForum` then skips the profile request.
  // `canCreate` is left at false, so nobody is offered to create a forum from here.
  const open: SelectPerson = (_program, _userId, unitId) => void openForum(units[String(unitId)]?.organizationGuid);
  return (
    <Layout id="scoutForums" leftAction={<GoBackBtn />} title={capitalizeFirstLetter(translate('scoutForums.sceneTitle'))}>
      <View style={[contentColumn, styles.head]}>
        <TvH1 style={styles.heading}>{translate('scoutForums.heading')}</TvH1>
        <TvBodyText>{translate('scoutForums.subHeading')}</TvBodyText>
      </View>
      <ScoutsList enableRefresh onRefresh={load} onSelect={open} refreshing={loading} selectedProfile="" />
    </Layout>
  );
};

const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingTop: 16 },
  heading: { fontFamily: 'RobotoSlab-Bold', marginBottom: 4 },
});

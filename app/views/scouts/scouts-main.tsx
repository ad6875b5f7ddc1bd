/*
 * Shows an adult's connected scouts, a failure card, an invitation to connect a scout, and the
 * units section, each under its own condition. The conditions are derived on each render from the
 * user and profiles state, so the thunks dispatched here report back through the store and not
 * through return values. Choosing a scout switches the user first and then opens the Scout route.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCard, TvLoaderIndicator, TvSubtitle2 } from 'kit';
import { useFlag } from 'app/components/flags';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { ScoutsList } from 'app/components/persons/scouts-list';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { getMyScoutsEvents } from 'app/state/events/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getLeaderRoles } from 'app/state/user/selectors';
import { getMyScouts, getUserRoles, switchUser } from 'app/state/user/thunks';
import type { SelectPerson } from 'app/components/persons/scout-card';
import { useRefresh } from 'app/components/frame/use-refresh';
import { ConnectionPrompt } from './connection-prompt';
import { UnitsSection } from './units-section';

/**
 * One shared array, so that the fallback keeps the same identity between renders.
 */
const NO_SCOUTS: readonly string[] = [];
const ADD_CONNECTION = ['scouts', 'addConnection'] as const;
const UNITS = ['unitLeader', 'feature'] as const;

/** The adult's scouts, and the units that they lead. */
export const ScoutsMain = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const scouts = useAppSelector(({ user }) => user.scouts) ?? NO_SCOUTS;
  const loading = useAppSelector(({ user }) => user.loadingScouts) ?? false;
  const error = useAppSelector(({ user }) => (user.errorScouts as { message?: string } | null | undefined)?.message);
  const isRequested = useAppSelector(({ user }) => user.myScoutsRequested) ?? false;
  // This is the adult's own profile, not that of a scout.
  const hasProfile = useAppSelector(({ user, profiles }) => Boolean(profiles[user.id ?? '']?.profile));
  // Also true for an empty list, because every() accepts one. That is why the conditions below
  // combine it with hasScouts.
  const hasNoScoutProfile = useAppSelector(({ profiles }) => scouts.every((id) => !profiles[id]?.profile));
  const isReadingScouts = useAppSelector(({ profiles }) => scouts.some((id) => profiles[id]?.loading));
  const { unitRoles } = useAppSelector(getLeaderRoles);
  const canAddConnection = Boolean(useFlag(ADD_CONNECTION));
  const hasUnits = Boolean(useFlag(UNITS));

  const goToAddConnection = () => navigate('SearchScout');
  // The switch is dispatched before navigating but not awaited, so the Scout route can open while
  // it is still in progress.
  const openScout: SelectPerson = (program, selectedUserId, unitId) => {
    dispatch(switchUser(selectedUserId, program, unitId));
    navigate('Scout', { selectedUserId, program, unitId });
  };
  const loadEvents = () => void dispatch(getMyScoutsEvents());
  // Events are requested only after the scouts were read. A rejection is swallowed here, because
  // the failure card takes its state from the store.
  const retry = () => {
    dispatch(getMyScouts()).then(loadEvents, () => undefined);
  };
  // Unlike retry, this asks for the events even if a request fails, because allSettled never
  // rejects. The events aren't awaited, so they don't prolong the refresh.
  const { refreshing, refresh } = useRefresh(() =>
    Promise.allSettled([dispatch(getMyScouts()), dispatch(getUserRoles())]).then(loadEvents),
  );

  // For example, with two known scouts of whom one has a profile, the error 'fetchCanceled' shows
  // the list without the failure card. With no known scouts, the same error shows the card.
  const hasScouts = scouts.length > 0;
  // Known scouts can be opened offline from their stored data, so only wait for profiles when none is known.
  const isWaiting = loading || (hasScouts && hasNoScoutProfile && isReadingScouts);
  // If no profile of the connected scouts could be read, that is also a failure and not an empty list.
  const hasFailed = (Boolean(error) && !(hasScouts && error === 'fetchCanceled')) || (hasScouts && hasNoScoutProfile && !isWaiting);
  // Known scouts stay usable, with the error and a retry above them.
  const isListShown = hasScouts && !hasNoScoutProfile;
  // An empty list proves nothing until the scouts have been requested and loading has ended.
  // Without these checks, the invitation could flash up for a parent whose scouts are still on
  // their way.
  const isPromptDue = !hasScouts && hasProfile && !loading && isRequested && canAddConnection;
  return (
    <Layout id="scouts" title={translate('scouts.sceneTitle')}>
      <ScrollViewRefresh contentContainerStyle={styles.content} onRefresh={refresh} refreshing={refreshing}>
        <View>
          {hasScouts ? <TvSubtitle2 style={styles.title}>{translate('scouts.myScouts')}</TvSubtitle2> : null}
          {isWaiting && !refreshing ? (
            // Beside the title, the loader doesn't move the cards while the user is about to press one.
            <TvLoaderIndicator containerStyle={isListShown ? styles.loaderBeside : styles.loader} />
          ) : null}
        </View>
        {hasFailed ? (
          <TvCard style={styles.card}>
            <View style={styles.cardContent}>
              <TvBodyText style={styles.centered}>{translate('scouts.errors.parentConnection')}</TvBodyText>
              <TvButton label={translate('global.refresh')} mode="outlined" onPress={retry} />
            </View>
          </TvCard>
        ) : null}
        {isListShown ? (
          <ScoutsList disableOffline onGoToAddConnection={goToAddConnection} onSelect={openScout} scrollEnabled={false} />
        ) : null}
        {!hasFailed && isPromptDue ? <ConnectionPrompt isLeader={unitRoles.length > 0} onPress={goToAddConnection} /> : null}
        {hasUnits ? <UnitsSection roles={unitRoles} /> : null}
      </ScrollViewRefresh>
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  title: { marginTop: 24, marginHorizontal: 24 },
  loader: { alignSelf: 'center', marginVertical: 16 },
  loaderBeside: { position: 'absolute', right: 16, bottom: -4 },
  card: { margin: 16 },
  cardContent: { padding: 24, gap: 16, alignItems: 'center' },
  centered: { textAlign: 'center' },
});

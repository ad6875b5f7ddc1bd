/*
 * Shows an adult's scouts as cards, with the adult's own card above them on request and a button
 * for new connections below. `ScoutsList` reads the people, the viewed scout and the connection
 * state from the store, builds a `Scouts` card for each entry and leaves scrolling and refreshing
 * to `ListRefresh`. One selected id marks both the scouts and the adult's card. Choices leave
 * through `onSelect`, and the store isn't changed here.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector, useViewedScoutId } from 'app/state/hooks';
import type { PersonRecord, ProfileEntry } from 'app/state/profiles/types';
import { getMyScoutProfiles } from 'app/state/user/selectors';
import { Flag } from '../flags';
import { ListRefresh } from '../frame/list-refresh';
import type { ListRefreshProps } from '../frame/list-refresh';
import type { RefreshProps } from '../frame/refresh-scroll';
import { PersonCard } from './person-card';
import { getProfileImageUrl } from './profile-image-url';
import { Scouts } from './scout-card';
import type { SelectPerson } from './scout-card';
import { User } from './user-line';

export interface ScoutsListProps
  extends
    Pick<RefreshProps, 'enableRefresh' | 'refreshing' | 'onRefresh'>,
    Pick<ListRefreshProps, 'errorMessage' | 'showRefreshMessage' | 'scrollEnabled'> {
  /**
   * The programme is `null` when the adult's own card was pressed, so a handler has to accept
   * that.
   */
  onSelect?: SelectPerson;
  /** Called by the reload button of scouts whose programmes are missing. */
  refreshProfile?: (userId: string) => void;
  /**
   * Without it, the footer is just a spacer and the button isn't rendered.
   */
  onGoToAddConnection?: () => void;
  /** While offline, marks the scouts whose records this device has never read. */
  disableOffline?: boolean;
  /**
   * Puts the adult's own card at the top of the list; otherwise a spacer of 8 takes its place.
   */
  showParent?: boolean;
  /** The selected person. Defaults to the viewed one. */
  selectedProfile?: string | null;
}

const doNothing = () => undefined;
/**
 * One shared object, so the selector returns the same reference while the profile is missing. A
 * new `{}` on each call would look like a change and cause needless renders.
 */
const NO_PROFILE: PersonRecord = {};
const ADD_CONNECTION = ['scouts', 'addConnection'] as const;

interface ParentProps {
  profile: PersonRecord;
  selectedProfile?: string | null;
  onSelect: SelectPerson;
}

/**
 * Reports the choice directly, without the wait for a frame that `Scouts` has. The person's line
 * ignores touches, so a press on the picture or name reaches the card.
 */
const Parent = ({ profile, selectedProfile, onSelect }: ParentProps) => {
  const translate = useTranslate();
  const userId = String(profile.userId ?? '');
  const name = `${profile.fullName ?? ''} (${translate('global.me')})`;
  // Both sides are strings, so an id stored as the number 7 matches `'7'`.
  const selected = String(selectedProfile ?? '') === userId;
  return (
    <PersonCard label={name} onPress={() => onSelect(null, userId)} selected={selected} style={styles.parent} testID="scouts-list-me">
      <View style={styles.untouchable}>
        <User
          gender={profile.gender}
          image={getProfileImageUrl(profile, 'small')}
          parent
          selected={selected}
          title={name}
          userId={userId}
        />
      </View>
    </PersonCard>
  );
};

const AddConnectionItem = ({ onPress }: { onPress?: () => void }) => {
  const translate = useTranslate();
  if (!onPress) return <View style={styles.spacer} />;
  return (
    <Flag name={ADD_CONNECTION}>
      <TvButton label={translate('scouts.addNewConnection')} onPress={onPress} style={styles.add} />
    </Flag>
  );
};

/** An adult's connected scouts, those with a programme first. Only reports the user's choice. */
export const ScoutsList = ({
  onSelect = doNothing,
  refreshProfile,
  onGoToAddConnection,
  disableOffline = false,
  showParent = false,
  enableRefresh = false,
  selectedProfile,
  refreshing,
  onRefresh,
  errorMessage,
  showRefreshMessage,
  scrollEnabled,
}: ScoutsListProps) => {
  const parentProfile = useAppSelector(({ user, profiles }) => profiles[user.id ?? '']?.profile ?? NO_PROFILE);
  const scoutsProfiles = useAppSelector(getMyScoutProfiles);
  const scoutId = useViewedScoutId();
  const online = useAppSelector(({ app }) => app.online);
  const loaded = useAppSelector(({ usersLoaded }) => usersLoaded);
  // `null` falls back to the viewed scout just like `undefined`, so it doesn't clear the
  // selection. This differs from `selectedProgram` in `ProgramsList`, where `null` selects
  // nothing.
  const selectedId = selectedProfile ?? scoutId;

  // Active scouts come before inactive ones, and either group may be missing. The memo keeps the
  // same array until the profiles change, so other renders don't hand the list new data.
  const scouts = useMemo(() => [...(scoutsProfiles.active ?? []), ...(scoutsProfiles.inactive ?? [])], [scoutsProfiles]);
  // Every value that the cards depend on must be in the dependencies, or they would keep showing
  // an old selection or connection state.
  const renderItem = useCallback(
    (entry: ProfileEntry) => {
      // Serves both the lookup in `loaded` and the comparison with the selected id. With
      // `disableOffline` set and no connection, scout 7 is disabled if `loaded['7']` is missing or
      // false; being online or having been loaded is enough to enable the card.
      const userId = String(entry.profile?.userId ?? '');
      return (
        <Scouts
          disabled={disableOffline && !online && !loaded[userId]}
          entry={entry}
          onSelect={onSelect}
          refreshProfile={refreshProfile}
          selected={String(selectedId ?? '') === userId}
        />
      );
    },
    [disableOffline, loaded, onSelect, online, refreshProfile, selectedId],
  );
  return (
    <ListRefresh
      data={scouts}
      enableRefresh={enableRefresh}
      errorMessage={errorMessage}
      footer={<AddConnectionItem onPress={onGoToAddConnection} />}
      header={
        showParent ? <Parent onSelect={onSelect} profile={parentProfile} selectedProfile={selectedId} /> : <View style={styles.spacer} />
      }
      id="scouts"
      itemStyle={styles.item}
      onRefresh={onRefresh}
      refreshing={refreshing}
      renderItem={renderItem}
      scrollEnabled={scrollEnabled}
      showRefreshMessage={showRefreshMessage}
    />
  );
};

/**
 * The padding of 6 above and below each item makes 12 between two cards. The bottom margin of 6 on
 * the adult's card and the 6 above the first item add up to the same distance.
 */
const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  spacer: { height: 8 },
  parent: { marginHorizontal: 16, marginTop: 16, marginBottom: 6 },
  item: { marginHorizontal: 16, paddingVertical: 6 },
  add: { marginVertical: 24, alignSelf: 'center' },
});

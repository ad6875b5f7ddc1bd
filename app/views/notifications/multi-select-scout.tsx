/*
 * Shows a field with the names of the selected people, which opens into a searchable list with
 * checkboxes. The selection belongs to the parent: it comes in as `selectedItems`, and a press
 * sends back a complete new list of user ids. Only the search text and whether the list is open
 * are kept here. The profiles are turned into people when `profiles` changes, and both the field
 * and the list are filtered from that result.
 */
import { useMemo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { TvIcon, TvInputText, TvText } from 'kit';
import { CircleImage } from 'app/components/library/circle-image';
import { useAvatar } from 'app/components/persons/use-avatar';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ProfilesState } from 'app/state/profiles/types';

interface MultiSelectScoutProps {
  profiles: ProfilesState;
  selectedItems?: readonly string[];
  onSelectedItemsChange: (userIds: string[]) => void;
}

/**
 * A shared default, so that a missing `selectedItems` doesn't create a new array on each render.
 */
const NOBODY: readonly string[] = [];

/** Leaves out people without a name: counsellors, and those whose profile is still loading. */
const toPeople = (profiles: ProfilesState) =>
  Object.entries(profiles).flatMap(([userId, { profile }]) =>
    profile?.fullName ? { userId, fullName: profile.fullName, uri: profile.imagePath || null } : [],
  );

/**
 * A component of its own because `useAvatar` is a hook. It can't be called directly in the `map`
 * below, where the number of people changes with the search.
 */
const Picture = ({ userId, uri }: { userId: string; uri: string | null }) => (
  <CircleImage defaultImage={useAvatar({ userId })} height={32} uri={uri} width={32} />
);

/** Selects people by name. Each selection applies immediately. */
export const MultiSelectScout = ({ profiles, selectedItems = NOBODY, onSelectedItemsChange }: MultiSelectScoutProps) => {
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  // Lives outside the part that is hidden on closing, so the search text is still there when the
  // list is opened again.
  const [query, setQuery] = useState('');
  const people = useMemo(() => toPeople(profiles), [profiles]);
  // The names appear in the order of `profiles`, not in the order of selection. Selected ids
  // without a named profile don't show up here, but they stay in the selection when someone else
  // is pressed.
  const selected = people.filter(({ userId }) => selectedItems.includes(userId));
  // Ignores case and outer spaces and matches any part of a name: ' an' finds both 'Joan' and
  // 'Andy'. An empty search matches everyone.
  const shown = people.filter(({ fullName }) => fullName.toLowerCase().includes(query.trim().toLowerCase()));
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.field}
        testID="pick-scouts"
      >
        <TvText style={styles.name}>
          {selected.map(({ fullName }) => fullName).join(', ') || translate('notificationsCenter.pickScouts')}
        </TvText>
        <TvIcon name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} />
      </Pressable>
      {isOpen ? (
        <>
          <TvInputText
            accessibilityLabel={translate('notificationsCenter.searchScouts')}
            containerStyle={styles.search}
            onChangeText={setQuery}
            placeholder={translate('notificationsCenter.searchScouts')}
            value={query}
          />
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
            {shown.map(({ userId, fullName, uri }) => {
              // A press removes a picked id or appends a new one, in a new array each time, so the
              // parent's array stays untouched. With ['1', '2'], pressing '2' sends ['1'] and
              // pressing '3' sends ['1', '2', '3'].
              const isPicked = selectedItems.includes(userId);
              return (
                <Pressable
                  accessibilityRole="checkbox"
                  accessibilityState={{ checked: isPicked }}
                  aria-checked={isPicked}
                  key={userId}
                  onPress={() => onSelectedItemsChange(isPicked ? selectedItems.filter((id) => id !== userId) : [...selectedItems, userId])}
                  style={styles.person}
                >
                  <Picture uri={uri} userId={userId} />
                  <TvText style={styles.name}>{fullName}</TvText>
                  <TvIcon name={isPicked ? 'check-box' : 'check-box-outline-blank'} />
                </Pressable>
              );
            })}
          </ScrollView>
        </>
      ) : null}
    </View>
  );
};

/**
 * The list scrolls within a height of 200, which is about four rows of 48.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#858787',
    borderRadius: 12,
  },
  search: { marginTop: 8 },
  list: { maxHeight: 200, marginVertical: 8 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  name: { flex: 1 },
});

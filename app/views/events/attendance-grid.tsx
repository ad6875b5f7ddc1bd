/*
 * Renders invitees as a grid below a scouts/adults toggle and a search bar that also sets the sort
 * order. Group, query and sort are kept here as state, and `arrangeInvitees` turns them and the
 * invitees into the rows on each render. How a person looks is left to the caller's
 * `renderInvitee`.
 */
import { useCallback, useState } from 'react';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';
import { SearchBar } from 'app/components/inputs/search-bar';
import { contentColumn } from 'app/components/library/content-column';
import type { Invitee } from 'app/state/events/types';
import { arrangeInvitees, attendanceSortOptions, defaultAttendanceSort } from './attendance-order';
import type { InviteeGroup } from './attendance-order';
import { ChoiceToggle } from './choice-toggle';

const GROUPS = [
  { value: 'scouts', label: 'filters.filter.scouts' },
  { value: 'adults', label: 'filters.filter.adults' },
] as const;

interface AttendanceGridProps {
  invitees: readonly Invitee[];
  /**
   * Must be at least 2, because `FlatList` rejects `columnWrapperStyle` on a single column. It
   * also can't change `numColumns` once mounted, so a caller that varies this has to give the grid
   * a new `key`.
   */
  columns: number;
  renderInvitee: (invitee: Invitee) => ReactElement;
  /** Shown instead of the people when they couldn't be read. */
  unread?: ReactElement;
}

const keyOf = ({ userId }: Invitee): string => String(userId);

/** Pictures of the invitees, below the controls for searching, sorting and filtering. */
export const AttendanceGrid = ({ invitees, columns, renderInvitee, unread }: AttendanceGridProps) => {
  const [group, setGroup] = useState<InviteeGroup>('scouts');
  const [query, setQuery] = useState('');
  const [sort, setSort] = useState(defaultAttendanceSort);
  // The width is a share of the row, so people in an unfilled last row keep their column: with 4
  // columns each takes 25%. Pass a stable `renderInvitee`, or the cells are drawn again with every
  // render of the parent.
  const renderItem: NonNullable<FlatListProps<Invitee>['renderItem']> = useCallback(
    ({ item }) => <View style={{ width: `${100 / columns}%` }}>{renderInvitee(item)}</View>,
    [columns, renderInvitee],
  );
  // `unread` also empties the data, which is what makes the list show it. Without it, a search
  // that finds nobody leaves the space below the controls blank.
  return (
    <FlatList
      ListEmptyComponent={unread}
      ListHeaderComponent={
        <View style={styles.tools}>
          <ChoiceToggle onChange={setGroup} options={GROUPS} value={group} />
          <SearchBar
            onQueryChange={setQuery}
            onSortSelected={setSort}
            query={query}
            selectedSort={sort}
            sortOptions={attendanceSortOptions}
            style={styles.search}
          />
        </View>
      }
      columnWrapperStyle={styles.row}
      contentContainerStyle={[contentColumn, styles.content]}
      data={unread ? [] : arrangeInvitees(invitees, { query, direction: sort.direction, group })}
      initialNumToRender={6}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      numColumns={columns}
      renderItem={renderItem}
      testID="attendance-grid"
      windowSize={7}
    />
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  tools: { paddingHorizontal: 16, paddingTop: 12 },
  search: { paddingHorizontal: 0 },
  row: { paddingHorizontal: 8 },
});
